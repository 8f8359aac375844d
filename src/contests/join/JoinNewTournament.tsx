import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';

/** Leads from a contest that nobody can join any more to those that are open. */
export function JoinNewTournament() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <OutlinedButton width="wide" button="joinAnotherContestTapped" onTap={() => navigation.go('home')}>
      {say('contest.joinNew')}
    </OutlinedButton>
  );
}
