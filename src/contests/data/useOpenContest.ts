import { useContext } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import type { Contest } from '../contest.ts';
import { contestKey } from '../rules/contestKey.ts';
import { PrivateCode } from './privateCode.ts';

/** Opens the page of a contest. Until that has loaded it shows what the list tells, if that is enough. */
export function useOpenContest(contest: Contest, isEnough = true): () => void {
  const navigation = useNavigation();
  const privateCode = useContext(PrivateCode);
  return () => {
    const extra = isEnough ? { listed: contest } : {};
    navigation.push('tournament', { ...contestKey(contest), privateCode }, extra);
  };
}
