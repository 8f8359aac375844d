/*
 * Makes a contest's card tappable within a list. The contest handed in is first replaced by its
 * newest form, with a pause applied to that, and the result feeds label, tap, properties and card
 * alike, so they all speak of the same state. `equals` keeps a card from rendering again when its
 * list passes an equal contest.
 */
import { memo } from 'react';
import { TapCard } from '../../ui/controls/TapCard.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { toRupees } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import { useOpenContest } from '../data/useOpenContest.ts';
import { useWithPause } from '../data/useWithPause.ts';
import { contestKey } from '../rules/contestKey.ts';
import { contestName } from '../rules/contestName.ts';
import { startKind } from '../rules/phases.ts';
import { ContestCard } from './ContestCard.tsx';

/** A contest in a list. The whole card opens its page. */
export const CatalogueContestCard = memo(({ contest: listed }: { contest: Contest }) => {
  const contest = useWithPause(useNewest(listed));
  const say = useText();
  const open = useOpenContest(contest);
  // `entryFee` is the full fee in rupees, even where the player would pay a reduced price.
  const properties = {
    ...contestKey(contest),
    entryFee: toRupees(contest.fee.full),
    mode: contest.mode,
    type: startKind(contest),
    min_player: contest.minPlayers,
    current_player: contest.joined,
    total_player: contest.maxPlayers,
    recommended: false,
  };
  return (
    <TapCard
      label={contestName(contest, 'open', say.plain)}
      button="contestCard"
      properties={properties}
      onTap={open}
    >
      <ContestCard contest={contest} />
    </TapCard>
  );
}, equals);
