/*
 * Shows the state of the app's download and lets the player start it. Taps go to the notifier, and
 * the new phase comes back through the provider and picks the label, the progress bar and the
 * buttons.
 */
import { useNotifier, useProvider } from '../container/react.ts';
import { AnimatedProgressBar } from '../ui/boards/AnimatedProgressBar.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './DownloadSection.module.css';
import { appDownloadProvider } from './data/appDownload.ts';

/**
 * 'busy' has the label of 'free', so the button keeps its text between these two phases.
 */
const LABELS = {
  free: 'download.download',
  busy: 'download.download',
  downloading: 'download.downloading',
  installing: 'download.installing',
} as const;

/** Downloads the app, and then Android asks whether to install it. */
export function DownloadSection() {
  const say = useText();
  const { phase, percent } = useProvider(appDownloadProvider);
  const download = useNotifier(appDownloadProvider);
  // The main button has no action while downloading or installing; only the latter phase offers a
  // way back, through `reset`. The percentage is rounded down, so 99.6 shows as 99% and 100%
  // appears only at the end.
  return (
    <>
      <p className={`${text.small} ${text.soft}`}>{say('updates.stay')}</p>
      {phase === 'downloading' && (
        <div className={css.progress}>
          <AnimatedProgressBar
            fraction={percent / 100}
            durationMs={250}
            color="var(--amber)"
            label={say.plain('download.downloading')}
            className={css.bar}
          />
          <b>{Math.floor(percent)}%</b>
        </div>
      )}
      {phase === 'installing' && (
        <OutlinedButton width="text" kind="plain" onTap={() => download.reset()}>
          {say('restart')}
        </OutlinedButton>
      )}
      <OutlinedButton
        width="wide"
        button="downloadApkUpdate"
        busy={phase === 'busy'}
        onTap={phase === 'free' || phase === 'busy' ? () => download.start() : undefined}
      >
        {say(LABELS[phase])}
      </OutlinedButton>
    </>
  );
}
