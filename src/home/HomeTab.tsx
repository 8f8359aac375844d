/*
 * Stacks the welcome header, the contests and the player's own contest section in a list that can
 * be pulled down to refresh. The caller owns the view ref and can scroll the list through it.
 */
import type { RefObject } from 'react';
import { useContainer } from '../container/react.ts';
import { refreshHomeContests } from '../contests/data/refreshHomeContests.ts';
import { HomeContests } from '../contests/home/HomeContests.tsx';
import { ownTournamentsProvider } from '../custom/data/ownTournaments.ts';
import { CustomContestSection } from '../custom/home/CustomContestSection.tsx';
import { trackEvent } from '../services/analytics.ts';
import { PullToRefresh } from '../ui/lists/PullToRefresh.tsx';
import { Place } from '../ui/pictures/Place.tsx';
import css from './HomeTab.module.css';
import { WelcomeHeader } from './WelcomeHeader.tsx';

export function HomeTab({ view }: { view: RefObject<HTMLDivElement | null> }) {
  const container = useContainer();
  const refresh = () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'home' });
    container.invalidate(ownTournamentsProvider);
    // The result is handed on to PullToRefresh, so it must stay returned. The own tournaments are
    // only invalidated above, and nothing here waits for them.
    return refreshHomeContests(container);
  };
  return (
    <PullToRefresh toEdges view={view} onRefresh={refresh}>
      <div className={css.content}>
        <Place name="places/roofs.svg" height={250} className={css.place} />
        <WelcomeHeader />
        <HomeContests />
        <CustomContestSection />
      </div>
    </PullToRefresh>
  );
}
