import { useEffect, useState } from 'react';
import { provider } from '../../../container/providers.ts';
import { useContainer } from '../../../container/react.ts';
import { useWhileOnTop } from '../../../navigation/navigation.ts';
import { prefersReducedMotion } from '../../../services/phone/prefersReducedMotion.ts';
import { hapticsServiceProvider } from '../../../services/sound/haptics.ts';
import { useOwnSounds } from '../../../services/sound/sound.ts';
import { readServerNow } from '../../../services/time/clock.ts';
import surface from '../../../ui/boards/surfaces.module.css';
import { classes } from '../../../ui/classes.ts';
import type { Timeline } from '../../../ui/motion/timeline.ts';
import { useTimeline } from '../../../ui/motion/useTimeline.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import type { Contest } from '../../contest.ts';
import { hasJustBegun } from '../../rules/hasJustBegun.ts';
import css from './StartCall.module.css';

/** When the sound calls. The phone vibrates and the sign beats with it. */
const CALLS_MS = [0, 350, 700, 1050];
const LASTS_MS = 5000;

/** `below` is the share of its height by which the board still stands below the screen. */
const moving: Timeline = {
  below: [
    { from: 1, to: 0, start: 0, end: 260, curve: [0.2, 0.9, 0.3, 1] },
    { from: 0, to: 1, start: LASTS_MS, end: LASTS_MS + 160, curve: [0.5, 0, 0.9, 0.4] },
  ],
  sign: CALLS_MS.flatMap((start) => [
    { from: 1, to: 1.2, start, end: start + 80 },
    { from: 1.2, to: 1, start: start + 80, end: start + 300 },
  ]),
};
const standing: Timeline = { below: { from: 0, to: 1, start: LASTS_MS, end: LASTS_MS } };

/** The contests into which the player has been called, on whatever page. */
const calledProvider = provider('calledProvider', () => new Set<string>(), { keepAlive: true });

interface StartCallProps {
  /** Those in which the player can play now. */
  readonly contests: readonly Contest[];
  /** Since when the player has waited on this page, in the server's time. */
  readonly waitsSince: number;
}

/** Calls a player who waits on this page into their game, once for each contest and for a few seconds. */
export function StartCall({ contests, waitsSince }: StartCallProps) {
  const container = useContainer();
  const [isCalling, setIsCalling] = useState(false);
  useWhileOnTop(() => {
    const called = container.read(calledProvider);
    const now = readServerNow(container);
    const begun = contests.filter(
      (contest) => !called.has(contest.id) && hasJustBegun(contest, waitsSince, now),
    );
    for (const { id } of begun) called.add(id);
    if (begun.length > 0) setIsCalling(true);
    return undefined;
  }, contests.map(({ id }) => id).join());
  return isCalling && <Call onOver={() => setIsCalling(false)} />;
}

function Call({ onOver }: { readonly onOver: () => void }) {
  const say = useText();
  const container = useContainer();
  const { playWithMusicMuted } = useOwnSounds();
  const board = useTimeline<HTMLDivElement>(prefersReducedMotion() ? standing : moving, {
    onFinished: onOver,
  });
  useEffect(() => {
    playWithMusicMuted('start');
    const { play } = container.read(hapticsServiceProvider);
    const timers = CALLS_MS.map((at) => setTimeout(() => play('heavy'), at));
    return () => timers.forEach(clearTimeout);
  }, [container, playWithMusicMuted]);
  return (
    <div ref={board} className={classes(surface.board, surface.grown, css.board)}>
      <Picture name="svgs/headstartdo.svg" className={css.sign} />
      <p className={text.title}>{say('contest.startNow')}</p>
    </div>
  );
}
