import { useContainer } from '../container/react.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { Notice } from './Notice.tsx';
import { RetryButton } from './RetryButton.tsx';

export default function UserLoadFailure() {
  const container = useContainer();
  return (
    <Notice picture="svgs/white_logomark.svg" title="Oops!!">
      <p>
        Something went wrong.
        <br />
        Please try again.
      </p>
      <RetryButton onRetry={() => container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser()} />
    </Notice>
  );
}
