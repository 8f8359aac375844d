import { useContext } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import type { Contest } from '../contest.ts';
import { contestKey } from '../rules/contestKey.ts';
import { PrivateCode } from './privateCode.ts';

/** Opens the page of a contest. */
export function useOpenContest(contest: Contest): () => void {
  const navigation = useNavigation();
  const privateCode = useContext(PrivateCode);
  return () => {
    navigation.push('tournament', { ...contestKey(contest), privateCode }, { listed: contest });
  };
}
