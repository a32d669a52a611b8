import { applyMiddleware, combineReducers, compose, legacy_createStore, type Reducer, type UnknownAction } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { SIGNED_OUT } from '../app/routines';
import { appSlice } from '../app/slice';
import appWorker from '../app/worker';
import type { Slice } from './slice';

interface Features {
  slices?: Slice[];
  workers?: Saga[];
}

/** The one store of the app: its own slice and worker, and those of the features, which may come later. */
export function createAppStore(first: Features = {}) {
  const devTools = __DEV__ && (globalThis as any).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__;
  const composeEnhancers: typeof compose = devTools ? devTools({ trace: true, traceLimit: 25 }) : compose;
  const runner = createSagaMiddleware();
  const known = [appSlice as Slice];
  const store = legacy_createStore(rootReducer(known), composeEnhancers(applyMiddleware(runner)));

  function add({ slices = [], workers = [] }: Features) {
    known.push(...slices);
    store.replaceReducer(rootReducer(known));
    for (const worker of workers) runner.run(worker);
  }
  add({ workers: [appWorker] });
  add(first);
  return { ...store, add };
}

/** Whoever signs in next meets nothing of the user before: every feature starts anew. */
function rootReducer(slices: Slice[]): Reducer<any, UnknownAction> {
  const combined = combineReducers(Object.fromEntries(slices.map(({ key, reducer }) => [key, reducer])));
  return (state, action) =>
    combined(SIGNED_OUT.includes(action.type) ? { [appSlice.key]: state?.[appSlice.key] } : state, action);
}
