import { useSwitch } from '../../../services/config.ts';
import { ContestCard } from '../../card/ContestCard.tsx';
import type { Contest } from '../../contest.ts';
import type { ContestSlotTypeEnum } from '../../contestSlots.ts';
import { ContestPageCard } from './ContestPageCard.tsx';
import { WideContestCard } from './WideContestCard.tsx';

interface CardSwitchProps {
  readonly contest: Contest;
  /** As in a list. */
  readonly isPlain?: boolean;
  /** The special time or offer under which the contest was opened. */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** A contest's card: as in every list, or as its own page shows it, upright or held across. */
export function ContestCardSwitch({ contest, isPlain, slot }: CardSwitchProps) {
  const isAcross = useSwitch('enable_contest_landscape_screen');
  if (isPlain) return <ContestCard contest={contest} />;
  return isAcross ? <WideContestCard contest={contest} slot={slot} /> : <ContestPageCard contest={contest} />;
}
