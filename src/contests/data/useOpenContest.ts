import { useNavigation } from '../../navigation/navigation.ts';
import type { Contest } from '../contest.ts';
import { contestKey } from '../rules/contestKey.ts';

/** Opens the page of a contest. */
export function useOpenContest(contest: Contest): () => void {
  const navigation = useNavigation();
  return () => {
    navigation.push('tournament', contestKey(contest), { listed: contest });
  };
}
