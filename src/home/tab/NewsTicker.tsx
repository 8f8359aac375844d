/*
 * Draws one line with a horn and the text of `tickerTextProvider`, which prefers the server's
 * message over the notice of a newer version.
 */
import { useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import css from './NewsTicker.module.css';
import { tickerTextProvider } from './notificationTicker.ts';

/** One line of news above everything else. */
export function NewsTicker() {
  const message = useProvider(tickerTextProvider);
  // Without news no element is left behind, so the ticker takes up no room.
  if (!message) return null;
  return (
    <p className={classes(surface.cut, css.ticker)} role="status">
      <Picture name="things/horn.svg" className={css.horn} />
      <span className={css.words}>{markWords(message)}</span>
    </p>
  );
}
