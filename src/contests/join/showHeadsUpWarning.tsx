/*
 * Shows a popup with the facts of a duel, its map and its length, which the player has to confirm.
 * At first a bar fills in place of the button; once the reading time is over the button takes its
 * place. Confirming closes the popup with true, while any other way of closing gives undefined.
 * `warnBeforeJoining` notes the warning as done only for true, so an unconfirmed one can come
 * again.
 */
import { useEffect, useState } from 'react';
import type { Container } from '../../container/container.ts';
import { useContainer } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { useJoinLayer } from '../../ticket/joinLayers.ts';
import { AnimatedProgressBar } from '../../ui/boards/AnimatedProgressBar.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { contestLength } from '../rules/contestLength.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import css from './showHeadsUpWarning.module.css';

/** What a duel asks of the player. True once they have confirmed. */
export const showHeadsUpWarning = (container: Container, contest: Contest): Promise<true | undefined> =>
  showPopup<true>(container, (popup) => <HeadsUpWarning contest={contest} onClose={popup.close} />, {
    ratio: 1,
    label: mapName(mapOf(contest)),
  });

/** How long the player reads, while a bar fills, before it can be closed. */
const READING_MS = 3000;
/**
 * Stands in when `contestLength` gives null or undefined. A length of 0 would still be shown as 0.
 */
const USUAL_MINUTES = 30;

interface HeadsUpProps {
  readonly contest: Contest;
  /**
   * Called with true by the button alone; called without a value it closes the popup unconfirmed.
   */
  readonly onClose: (isNoted?: true) => void;
}

function HeadsUpWarning({ contest, onClose }: HeadsUpProps) {
  const say = useText();
  const container = useContainer();
  const map = mapOf(contest);
  // The bar's target: 0 for the first drawing, then 1.
  const [filled, setFilled] = useState(0);
  const [isRead, setIsRead] = useState(false);
  // Wrapped so that nothing is passed on: being closed as a join layer must not count as a
  // confirmation.
  useJoinLayer(() => onClose());
  useEffect(() => {
    trackEvent(container, 'sawHeadsUpWarningDialog');
    // The first drawing has to show the bar at 0. If it began at 1 there would be no change to
    // animate, so the target moves a frame later.
    const start = requestAnimationFrame(() => setFilled(1));
    // The bar runs for the same READING_MS, so the button comes about when it is full: after 3000
    // ms, give or take the frame by which the bar starts later.
    const end = setTimeout(() => setIsRead(true), READING_MS);
    // If the popup closes after, say, 1200 ms, the frame and the timer are dropped, so neither
    // sets state on a component that is gone.
    return () => {
      cancelAnimationFrame(start);
      clearTimeout(end);
    };
  }, [container]);
  return (
    <section className={css.warning}>
      <div className={classes(surface.inset, css.shot)}>
        <Picture name={mapArt(map).card} className={css.place} />
      </div>
      <Picture name="contest/ranked.svg" label={say.plain('joinDrawer.rankedOnly')} className={css.ranked} />
      <dl className={css.facts}>
        <div>
          <dt className={text.soft}>{say('contest.tournament')}</dt>
          <dd>{mapName(map)}</dd>
        </div>
        <div>
          <dt className={text.soft}>{say('contest.duration')}</dt>
          <dd>{say('contest.minutes', contestLength(contest) ?? USUAL_MINUTES)}</dd>
        </div>
      </dl>
      <div className={css.foot}>
        {isRead ? (
          <OutlinedButton
            width="wide"
            button="headUpCommitmentWarningGotIt"
            properties={{ type: 'heads_up' }}
            onTap={() => onClose(true)}
          >
            {say('gotIt')}
          </OutlinedButton>
        ) : (
          <AnimatedProgressBar
            fraction={filled}
            durationMs={READING_MS}
            color="var(--amber)"
            className={css.bar ?? ''}
          />
        )}
      </div>
    </section>
  );
}
