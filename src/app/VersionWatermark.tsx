import type { ReactNode } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { navigationProvider } from '../navigation/navigation.ts';
import { analyticsServiceProvider } from '../services/analytics/analytics.ts';
import { packageInfoProvider } from '../services/config/appInfo.ts';
import { useSwitch } from '../services/config/config.ts';
import css from './VersionWatermark.module.css';

/** For developers and testers: shows the version and opens their menu. */
export function VersionWatermark({ children }: { children: ReactNode }) {
  const container = useContainer();
  const { version } = useProvider(packageInfoProvider);
  const isShown = useSwitch('enable_dev_menu');
  const openMenu = () => {
    container.read(analyticsServiceProvider).trackButton('developerMenu');
    const navigation = container.read(navigationProvider);
    if (!navigation.isOnTop('developer_menu')) navigation.push('developer_menu');
  };
  return (
    <>
      {children}
      {isShown && (
        <button type="button" className={css.mark} onClick={openMenu}>
          v{version}-Master
        </button>
      )}
    </>
  );
}
