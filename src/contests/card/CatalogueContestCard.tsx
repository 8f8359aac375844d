import { memo } from 'react';
import { TapCard } from '../../ui/controls/TapCard.tsx';
import { toRupees } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import { useOpenContest } from '../data/useEntry.ts';
import { useNewest } from '../data/useNewest.ts';
import { type Contest, factsOf, startKind } from '../rules/contestFacts.ts';
import { mapName, mapOf } from '../rules/maps.ts';
import { ContestCard } from './ContestCard.tsx';

/** A contest in a list. The whole card opens its page. */
export const CatalogueContestCard = memo(
  ({ contest: listed }: { contest: Contest }) => {
    const contest = useNewest(listed);
    const open = useOpenContest(contest);
    const { cashBattle, contestConfig } = contest;
    const facts = factsOf(contest);
    const { config, mode, joined } = facts;
    const properties = {
      ...(cashBattle ? { id: cashBattle.id } : { configId: contestConfig?.id ?? '' }),
      entryFee: toRupees(config.entryFee),
      mode,
      type: startKind(facts),
      min_player: config.size.minimumSize,
      current_player: joined,
      total_player: config.size.totalSize,
    };
    return (
      <TapCard
        label={`Open the tournament on ${mapName(mapOf(contest))}`}
        button="contestCard"
        properties={properties}
        onTap={open}
      >
        <ContestCard contest={contest} />
      </TapCard>
    );
  },
  (before, after) => equals(before.contest, after.contest, true),
);
