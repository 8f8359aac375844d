import { Component, type ReactNode } from 'react';
import { LostPage } from './LostPage.tsx';
import type { OpenPage } from './stack.ts';

interface PageGuardProps {
  readonly page: OpenPage;
  readonly children: ReactNode;
}

/** A page that cannot be drawn is replaced by a way home. Given something else, it gets another chance. */
export class PageGuard extends Component<PageGuardProps, { readonly problem?: string | undefined }> {
  override state: { readonly problem?: string | undefined } = {};

  static getDerivedStateFromError = (error: unknown) => ({
    problem: error instanceof Error ? error.message : String(error),
  });

  override componentDidUpdate({ page }: PageGuardProps): void {
    if (page !== this.props.page && this.state.problem !== undefined) this.setState({ problem: undefined });
  }

  override render(): ReactNode {
    return this.state.problem === undefined ? this.props.children : <LostPage problem={this.state.problem} />;
  }
}
