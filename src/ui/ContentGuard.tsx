/*
 * Catches what is thrown while the children render and draws a fixed sentence in their place. The
 * function around the class exists because the container comes from a hook, which a class
 * component cannot call; it hands the class a callback that reports the failure.
 */
import { Component, type ReactNode } from 'react';
import { useContainer } from '../container/react.ts';
import { errorReporterProvider } from '../services/errorReporter.ts';

/** A part that cannot be drawn is replaced by a sentence; what stands around it goes on working. */
export function ContentGuard({ children }: { children: ReactNode }) {
  const container = useContainer();
  // The reporter is looked up only when something fails, not at each render.
  const report = (error: unknown) =>
    container.read(errorReporterProvider).reportFailure('showing a popup', error);
  return <Guard onError={report}>{children}</Guard>;
}

class Guard extends Component<{ children: ReactNode; onError: (error: unknown) => void }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
  }

  override render(): ReactNode {
    // Nothing sets this back, so the sentence stays until the guard is mounted anew.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <p role="alert" style={{ padding: 'calc(24 * var(--px))' }}>
        Uh oh! Something has gone wrong. Please restart the app and try again.
      </p>
    );
  }
}
