import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';

/** Leads from a contest that nobody can join any more to those that are open. */
export function JoinNewTournament() {
  const navigation = useNavigation();
  return (
    <OutlinedButton width="wide" button="joinAnotherContestTapped" onTap={() => navigation.go('home')}>
      Join New Tournament
    </OutlinedButton>
  );
}
