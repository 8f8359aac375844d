import { useSwitch } from '../../../services/config/config.ts';
import type { Contest } from '../../contest.ts';
import type { ContestSlotTypeEnum } from '../../contestSlots.ts';
import { ContestPageCard } from './ContestPageCard.tsx';
import { WideContestCard } from './WideContestCard.tsx';

interface CardSwitchProps {
  readonly contest: Contest;
  /** The special time or offer under which the contest was opened. */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** A contest's card as its own page shows it, upright or held across. */
export function ContestCardSwitch({ contest, slot }: CardSwitchProps) {
  const isAcross = useSwitch('enable_contest_landscape_screen');
  return isAcross ? <WideContestCard contest={contest} slot={slot} /> : <ContestPageCard contest={contest} />;
}
