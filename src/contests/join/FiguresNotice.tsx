/*
 * Shows an error line with a retry link when the figures could not be loaded, and calls onReload
 * when the link is tapped.
 */
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './JoinDrawer.module.css';
import type { EntryViewProps } from './JoinDrawer.tsx';

/** Says that nobody knows what the player would pay now. */
export function FiguresNotice({ figures, onReload }: Pick<EntryViewProps, 'figures' | 'onReload'>) {
  const say = useText();
  // Loading needs no words here, because the buttons of both views turn busy for it.
  if (figures !== 'failed') return null;
  return (
    <p className={classes(text.small, text.red, css.trouble)} role="alert">
      {say('joinDrawer.splitFailed')}
      <TrackedTapArea hasText button="retry" onTap={onReload} className={css.link}>
        {say('walletScreen.Retry')}
      </TrackedTapArea>
    </p>
  );
}
