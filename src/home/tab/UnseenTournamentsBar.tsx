/*
 * Shows a bar while unseen special tournaments lie below the visible part of home, and scrolls to
 * them when tapped. The provider says whether there are any, `useIsBelow` watches where their
 * section is, and `scrollToPlace` does the moving.
 */
import { type RefObject, useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { unseenSpecialTournamentNotifierProvider } from '../../contests/data/specialTournaments.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { scrollToPlace } from './scrollToPlace.ts';
import css from './UnseenTournamentsBar.module.css';

/** A key that scrolls to special tournaments which the player has not seen yet. */
export function UnseenTournamentsBar({ view }: { view: RefObject<HTMLDivElement | null> }) {
  const say = useText();
  const container = useContainer();
  const unseen = useProvider(unseenSpecialTournamentNotifierProvider);
  // Must stay above the early return, since hooks have to run in the same order on each render.
  const isBelow = useIsBelow(view, unseen);
  if (!unseen || !isBelow) return null;
  const go = () => {
    trackEvent(container, 'tapScrollMore');
    if (view.current) scrollToPlace(view.current, 'special');
  };
  return (
    <TrackedTapArea hasText className={classes(surface.cut, css.bar)} onTap={go}>
      <Glyph name="down" className={css.sign} />
      {say('offers.special')}
    </TrackedTapArea>
  );
}

function useIsBelow(view: RefObject<HTMLDivElement | null>, unseen: string | undefined): boolean {
  const [isBelow, setIsBelow] = useState(false);
  useEffect(() => {
    // The section is looked up again when `unseen` changes. Without one no observer is set up and
    // `isBelow` keeps its value, which is why the component tests `unseen` as well.
    const section = unseen && view.current?.querySelector('[data-place="special"]');
    if (!section) return;
    // Several changes may arrive in one call, and the last is the newest. The huge top margin
    // stretches the observed area upwards, so a section scrolled past the top still intersects and
    // only one further down gives `false`.
    const sight = new IntersectionObserver(
      (seen) => setIsBelow(seen.at(-1)?.isIntersecting === false),
      // Anything above the screen counts as seen.
      { root: view.current, rootMargin: '1000000px 0px 0px' },
    );
    sight.observe(section);
    return () => sight.disconnect();
  }, [view, unseen]);
  return isBelow;
}
