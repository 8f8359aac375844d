import { useEffect, useState } from 'react';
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

interface StartCallProps {
  readonly contest: Contest;
  /** When the player has opened the page, in the server's time. */
  readonly openedAt: number;
}

/** Calls a player who waits on the page into his game, once and for a few seconds. */
export function StartCall({ contest, openedAt }: StartCallProps) {
  const container = useContainer();
  const [state, setState] = useState<'due' | 'calling' | 'over'>('due');
  useWhileOnTop(() => {
    if (hasJustBegun(contest, openedAt, readServerNow(container)))
      setState((now) => (now === 'due' ? 'calling' : now));
    return undefined;
  });
  return state === 'calling' && <Call onOver={() => setState('over')} />;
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
    // The foot of the page says the same to a screen reader.
    <div ref={board} className={classes(surface.board, surface.grown, css.board)} aria-hidden="true">
      <Picture name="svgs/headstartdo.svg" className={css.sign} />
      <p className={text.title}>{say('contest.startNow')}</p>
    </div>
  );
}
