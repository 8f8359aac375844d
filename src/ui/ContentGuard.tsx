import { Component, type ReactNode } from 'react';

interface ContentGuardProps {
  readonly children: ReactNode;
  readonly onError?: (error: unknown) => void;
}

/** A part that cannot be drawn is replaced by a sentence; what stands around it goes on working. */
export class ContentGuard extends Component<ContentGuardProps, { readonly hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    this.props.onError?.(error);
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    return <p role="alert">Uh oh! Something has gone wrong. Please restart the app and try again.</p>;
  }
}
