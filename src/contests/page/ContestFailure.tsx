/*
 * Sorts a failed load by the class of its error. An error saying that the contest is not found
 * gives an empty view with a key to the home screen, and any other gives a view that can ask
 * again.
 */
import { ResourceNotFoundException } from '../../api/failures.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';

interface ContestFailureProps {
  readonly error: unknown;
  readonly onRetry: () => void;
}

/** In place of a contest that could not be loaded, or that the server does not know any more. */
export function ContestFailure({ error, onRetry }: ContestFailureProps) {
  const say = useText();
  const navigation = useNavigation();
  // `error` may be anything, even `null`, and whatever is not an instance of this class gets the
  // retry key. A contest that is gone gets none.
  if (!(error instanceof ResourceNotFoundException))
    return <ErrorRetryView message={say('contest.pageFailed')} onRetry={onRetry} />;
  return (
    <EmptyView
      figure={<Picture name="people/shrug_bust.svg" width={296} />}
      title={say('kit.tournamentGone')}
    >
      <OutlinedButton width="text" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
        {say('guard.goHome')}
      </OutlinedButton>
    </EmptyView>
  );
}
