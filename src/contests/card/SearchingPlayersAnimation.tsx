import { EASE_IN, type Timeline, type TrackRow } from '../../ui/motion/timeline.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import css from './SearchingPlayersAnimation.module.css';

/** When each begins, in milliseconds. */
const SCENES = [200, 900, 1600, 2300];
const row = <V extends number | readonly number[]>(scene: number, from: V, to: V): TrackRow<V> => {
  const start = SCENES[scene]!;
  return { from, to, start, end: start + 500, curve: EASE_IN };
};

/** Where the glass looks, in `--px`. */
const STOPS = [
  [42, -8],
  [0, 15],
  [46, 34],
  [84, 11],
  [42, -8],
] as const;

const PLAYERS = [1, 2, 3];

/** The glass moves to one player after another, each comes up there, and in the end all fade out. */
const searchTimeline: Timeline = {
  search: SCENES.map((_, scene) => row<readonly number[]>(scene, STOPS[scene]!, STOPS[scene + 1]!)),
  ...Object.fromEntries(
    PLAYERS.flatMap((player) => [
      [
        `scale-${player}`,
        [row(player - 1, 1, 1.5), ...(player < PLAYERS.length ? [row(player, 1.5, 1)] : [])],
      ],
      [`opacity-${player}`, [row(player - 1, 0, 1), row(PLAYERS.length, 1, 0)]],
    ]),
  ),
};

/** Plays while players are looked for, or their games are checked. */
export function SearchingPlayersAnimation() {
  const box = useTimeline<HTMLDivElement>(searchTimeline, { repeats: true });
  return (
    <div ref={box} className={css.box} aria-hidden="true">
      <b className={css.dots}>. . .</b>
      {PLAYERS.toReversed().map((player) => (
        <span key={player} style={{ scale: `var(--scale-${player})`, opacity: `var(--opacity-${player})` }}>
          <UserAvatar userId={`player ${player}`} size={26} />
        </span>
      ))}
      <Picture name="things/lens.svg" className={css.lens} />
    </div>
  );
}
