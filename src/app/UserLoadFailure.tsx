import { useContainer } from '../container/react.ts';
import { useText } from '../ui/text/useText.tsx';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { Notice } from './Notice.tsx';
import { RetryButton } from './RetryButton.tsx';

export default function UserLoadFailure() {
  const say = useText();
  const container = useContainer();
  return (
    <Notice picture="svgs/white_logomark.svg" title={say('guard.userFailedTitle')}>
      <p>{say('guard.userFailed')}</p>
      <RetryButton onRetry={() => container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser()} />
    </Notice>
  );
}
