/*
 * Draws a titled section with one list of contest cards for each group in specialGroupsProvider,
 * and nothing while there are no groups. The outer component watches just whether a group exists,
 * so the inner one, with its ref and its effect, mounts when the first group comes. Once the
 * marker at the top counts as seen, the inner one calls seeAll on the widget's notifier, and does
 * so again when the groups change while it is seen.
 */
import { useEffect, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { classes } from '../../ui/classes.ts';
import { useIsSeen } from '../../ui/lists/useIsSeen.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ContestCardList } from '../card/ContestCardList.tsx';
import {
  specialGroupsProvider,
  specialTournamentWidgetNotifierProvider,
} from '../data/specialTournaments.ts';
import css from './SpecialTournaments.module.css';

/** The tournaments of the promotion that is on. */
export function SpecialTournaments() {
  // The selector gives a boolean, so going from two groups to three leaves this value as it was.
  const hasAny = useProvider(specialGroupsProvider, (groups) => groups.length > 0);
  return hasAny && <Section />;
}

function Section() {
  const say = useText();
  const container = useContainer();
  const groups = useProvider(specialGroupsProvider);
  // Sits on the empty element before the title, so sight of the section is judged by its top edge
  // and not by a card.
  const firstCard = useRef<HTMLElement>(null);
  const isSeen = useIsSeen(firstCard, 1, true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a group that comes later is seen here, too.
  useEffect(() => {
    if (isSeen) container.notifier(specialTournamentWidgetNotifierProvider).seeAll();
  }, [container, groups, isSeen]);
  return (
    <section data-place="special" className={css.special} aria-label={say.plain('offers.special')}>
      <i ref={firstCard} className={css.first} />
      <h2 className={classes(text.title, css.title)}>
        <Glyph name="down" className={css.sign} />
        {say('offers.special')}
      </h2>
      {groups.map((group, order) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one group can have contests on several days.
        <ContestCardList key={`${group.metadata.timeSlot.id} ${order}`} contests={group.joinableContests} />
      ))}
    </section>
  );
}
