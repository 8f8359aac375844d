import { Component, type ReactNode } from 'react';
import { BuildErrorView } from './BuildErrorView.tsx';

interface ErrorGuardProps {
  readonly children: ReactNode;
  readonly instead?: (problem: string) => ReactNode;
  /** When this is another one, the children get another chance. */
  readonly subject?: unknown;
}

/** A part that cannot be drawn is replaced; what stands around it goes on working. The root reports the error. */
export class ErrorGuard extends Component<ErrorGuardProps, { readonly problem?: string | undefined }> {
  override state: { readonly problem?: string | undefined } = {};

  static getDerivedStateFromError = (error: unknown) => ({
    problem: error instanceof Error ? error.message : String(error),
  });

  override componentDidUpdate({ subject }: ErrorGuardProps): void {
    if (subject !== this.props.subject && this.state.problem !== undefined)
      this.setState({ problem: undefined });
  }

  override render(): ReactNode {
    const { children, instead = (problem) => <BuildErrorView problem={problem} /> } = this.props;
    return this.state.problem === undefined ? children : instead(this.state.problem);
  }
}
