import type { Reader } from '../../container/ref.ts';
import { keptLines } from '../../services/log/log.ts';
import { showPopup } from '../../ui/layers/popups.tsx';
import css from './tool.module.css';

/** The app's latest log lines, newest first. */
export const showLogs = (ref: Reader): Promise<void> =>
  showPopup(ref, () => <pre className={css.logs}>{keptLines().toReversed().join('\n')}</pre>, {
    label: 'Logs',
  });
