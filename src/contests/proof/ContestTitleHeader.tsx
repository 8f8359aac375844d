/*
 * Draws a plate with the contest's map and either its prize pool or a training label. A timer that
 * runs only while the contest is live flips one boolean, and that boolean picks between this plate
 * and the amber note.
 */
import { useEffect, useState } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import { isRunning } from '../rules/phases.ts';
import { prizePool } from '../rules/prizes.ts';
import css from './ContestTitleHeader.module.css';

/**
 * Both faces stay equally long, so a full turn takes 6 seconds.
 */
const TURN_MS = 3000;

/** The contest's map and prize. While it runs, they alternate with a note that pictures may come late. */
export function ContestTitleHeader({ contest }: { contest: Contest }) {
  const say = useText();
  const [saysLate, setSaysLate] = useState(false);
  const isLive = isRunning(contest);
  useEffect(() => {
    if (!isLive) return;
    // The updater form gets the current value, so the effect need not depend on `saysLate` and a
    // flip does not restart the interval.
    const timer = setInterval(() => setSaysLate((now) => !now), TURN_MS);
    return () => {
      clearInterval(timer);
      // A contest that ends while the note is up would otherwise keep it, since no timer is left
      // to flip it back.
      setSaysLate(false);
    };
  }, [isLive]);
  const map = mapOf(contest);
  if (saysLate) {
    return (
      <p key="late" className={classes(surface.cut, css.plate, text.amber)}>
        {say('contest.proof.late')}
      </p>
    );
  }
  return (
    <p key="title" className={classes(surface.cut, css.plate)}>
      <Picture name={mapArt(map).icon} className={css.map} />
      <span>
        {mapName(map)} -{' '}
        {contest.isPractice ? say('contest.training') : <Money amount={prizePool(contest)} />}
      </span>
    </p>
  );
}
