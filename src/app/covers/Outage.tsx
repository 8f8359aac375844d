/*
 * Tells the player that the server is closed, and works out the hour of its return from the outage
 * that `outageProvider` holds. The retry key asks through the same notifier, so a new answer
 * reaches this page as a new outage, and a null one makes `OutageGuard` take the page away.
 */
import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { classes } from '../../ui/classes.ts';
import { TerracePage } from '../../ui/layers/TerracePage.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { backText } from './backText.ts';
import css from './Outage.module.css';
import { outageProvider } from './outage.ts';
import { RetryButton } from './RetryButton.tsx';

/** Says that the server is closed and when it opens again, with a key to try again. */
export default function Outage() {
  const say = useText();
  const container = useContainer();
  const outage = useProvider(outageProvider);
  // The moment is kept with the outage it belongs to, so that drawing again later does not move
  // the promised hour. With 5400 seconds announced at 10:10 the text says 12:00 PM; counted from a
  // redraw at 10:40 it would say 1:00 PM.
  const [{ since, from }, setSince] = useState({ since: outage, from: readServerNow(container) });
  // `retryAfter` counts from the answer that has brought it.
  if (since !== outage && outage) setSince({ since: outage, from: readServerNow(container) });
  // Without a value the sentence about the return is left out. Zero still shows it, as only
  // undefined is checked.
  const retryAfter = outage?.retryAfter;
  const retry = () => container.notifier(outageProvider).ask();
  return (
    <TerracePage
      title={
        <>
          <h1 className={classes(text.mega, text.inked, css.title)}>{say('outage.title')}</h1>
          <h2 className={classes(text.title, text.inked, text.amber)}>{say('outage.under')}</h2>
        </>
      }
      figure="no_internet/under_maintaince.svg"
    >
      <p>
        {say('outage.text')}
        {retryAfter !== undefined && (
          <b className={classes(text.head, css.back)}>{say(...backText(retryAfter, from, say.plain))}</b>
        )}
      </p>
      <RetryButton waiting="outage.retryAfter" isReadyAtFirst onRetry={retry} />
    </TerracePage>
  );
}
