import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react';
import { crashReporterRecordError } from '@/foundation/analytics';
import { crashReporter } from '@/platform/crashReporter';
import { UiErrorHandle } from './UiErrorHandle';

class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReporter.log(componentStack ?? '');
    crashReporterRecordError(error);
  }

  render() {
    return this.state.failed ? <UiErrorHandle /> : this.props.children;
  }
}

/** Keeps an error of one screen away from all others. */
export function catchError<Props extends object>(Wrapped: ComponentType<Props>) {
  const Caught = (props: Props) => (
    <ErrorBoundary>
      <Wrapped {...props} />
    </ErrorBoundary>
  );
  Caught.displayName = `catchError(${Wrapped.displayName ?? Wrapped.name})`;
  return Caught;
}
