import { applyMiddleware, combineReducers, compose, legacy_createStore, type Reducer, type UnknownAction } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import { SIGNED_OUT } from '../app/routines';
import { appSlice } from '../app/slice';
import appWorker from '../app/worker';
import type { Slice } from './slice';

interface Features {
  slices?: Slice[];
  workers?: Saga[];
}

/** The one store of the app: its own slice and worker, and those of the features. */
export function createAppStore({ slices = [], workers = [] }: Features = {}) {
  const devTools = __DEV__ && (globalThis as any).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__;
  const composeEnhancers: typeof compose = devTools ? devTools({ trace: true, traceLimit: 25 }) : compose;
  const runner = createSagaMiddleware();
  const store = legacy_createStore(rootReducer(slices), composeEnhancers(applyMiddleware(runner)));
  runner.run(function* rootWorker() {
    yield all([appWorker, ...workers].map((worker) => fork(worker)));
  });
  return store;
}

/** Whoever signs in next meets nothing of the user before: every feature starts anew. */
function rootReducer(slices: Slice[]): Reducer<any, UnknownAction> {
  const { key } = appSlice;
  const combined = combineReducers(Object.fromEntries([appSlice, ...slices].map(({ key, reducer }) => [key, reducer])));
  return (state, action) => combined(SIGNED_OUT.includes(action.type) ? { [key]: state?.[key] } : state, action);
}
