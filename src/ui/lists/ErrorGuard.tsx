/*
 * Catches what its children throw while rendering and draws a replacement from the error's
 * message. Hooks do not work in classes and an error boundary has to be one, so a function
 * component reads the container and hands the class a reporting callback. An error first becomes
 * state, which switches to the replacement, and is then passed to that callback.
 */
import { Component, type ReactNode } from 'react';
import { useContainer } from '../../container/react.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { rumProvider } from '../../services/log/rum.ts';
import { BuildErrorView } from './BuildErrorView.tsx';

interface ErrorGuardProps {
  readonly children: ReactNode;
  readonly instead?: (problem: string) => ReactNode;
  /** When this is another one, the children get another chance. */
  readonly subject?: unknown;
}

/** Reports and replaces a part that cannot be rendered; the rest of the page keeps working. */
export function ErrorGuard(props: ErrorGuardProps) {
  const container = useContainer();
  const report = (error: unknown) => {
    reportFailure(container, 'drawing a view', error);
    container.read(rumProvider)?.addError(error);
  };
  return <ErrorBoundary {...props} onError={report} />;
}

type BoundaryProps = ErrorGuardProps & { readonly onError: (error: unknown) => void };

class ErrorBoundary extends Component<BoundaryProps, { readonly problem?: string | undefined }> {
  override state: { readonly problem?: string | undefined } = {};

  /**
   * An error with an empty message still counts, since the checks compare with `undefined`.
   */
  static override getDerivedStateFromError = (error: unknown) => ({
    problem: error instanceof Error ? error.message : String(error),
  });

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
  }

  override componentDidUpdate({ subject }: BoundaryProps): void {
    // After the reset the subjects are equal again, so children that fail once more stay replaced
    // until the next change.
    if (subject !== this.props.subject && this.state.problem !== undefined)
      this.setState({ problem: undefined });
  }

  override render(): ReactNode {
    const { children, instead = (problem) => <BuildErrorView problem={problem} /> } = this.props;
    return this.state.problem === undefined ? children : instead(this.state.problem);
  }
}
