import type { RefObject } from 'react';
import { useContainer } from '../container/react.ts';
import { HomeContests } from '../contests/home/HomeContests.tsx';
import { refreshHomeContests } from '../contests/refreshHomeContests.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import { Picture } from '../ui/Picture.tsx';
import { PullToRefresh } from '../ui/PullToRefresh.tsx';
import css from './HomeTab.module.css';
import { WelcomeHeader } from './WelcomeHeader.tsx';

export function HomeTab({ view }: { view: RefObject<HTMLDivElement | null> }) {
  const container = useContainer();
  const refresh = () => {
    container.read(analyticsServiceProvider).trackEvent('pullDownToRefresh', { page: 'home' });
    return refreshHomeContests(container);
  };
  return (
    <PullToRefresh view={view} onRefresh={refresh}>
      <div className={css.content}>
        <Picture name="places/roofs.svg" className={css.place} />
        <WelcomeHeader />
        <HomeContests />
      </div>
    </PullToRefresh>
  );
}
