import type { Container } from '../../container/container.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { FTUEState } from '../../models/user.ts';
import { appConfigProvider } from '../../services/config/appConfig.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { forgetAllTimes } from '../../services/storage/once.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { clearKyc } from '../accountActions.ts';
import css from './tool.module.css';

/**
 * Everything that the app has stored on this phone. It can be deleted without a question, since no one else is
 * affected.
 */
const STORES: readonly (readonly [label: string, clear: (container: Container) => Promise<void> | void])[] = [
  ['Clear All once', forgetAllTimes],
  ['Clear AppConfig', (container) => container.notifier(appConfigProvider).resetAppConfig()],
  ['Clear FTUE State', (container) => container.notifier(ftueStateNotifierProvider).change(FTUEState({}))],
  ['Clear all data', (container) => container.read(preferencesServiceProvider).forgetAfter('sessionEnd')],
];

export function LocalStoragePage() {
  const container = useContainer();
  const user = useProvider(currentUserStateNotifierProvider);
  const clear = async (label: string, run: (container: Container) => Promise<void> | void) => {
    try {
      await run(container);
      showMessage(container, 'Cleared successfully.');
    } catch (error) {
      reportFailure(container, label, error);
      showMessage(container, 'This could not be cleared', { kind: 'error' });
    }
  };
  return (
    <div className={css.tool}>
      {STORES.map(([label, run]) => (
        <OutlinedButton key={label} kind="plain" width="text" onTap={() => clear(label, run)}>
          {label}
        </OutlinedButton>
      ))}
      <ActionKey action={clearKyc} subject={user ?? undefined} kind="plain" />
    </div>
  );
}
