/*
 * Shows the view for an empty list and the one for content that failed to load, whose retry does
 * nothing here.
 */
import type { Examples } from '../examples.ts';
import { EmptyView } from './EmptyView.tsx';
import { ErrorRetryView } from './ErrorRetryView.tsx';

export default {
  Empty: ({ words }) => <EmptyView title={words('No tournament available right now')} />,
  Failed: () => <ErrorRetryView onRetry={() => {}} />,
} satisfies Examples;
