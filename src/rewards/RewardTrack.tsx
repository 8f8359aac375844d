/*
 * Draws a progress bar with a row of kites on it, one for each station, and reports the number of
 * the kite that is tapped. It keeps no choice of its own: which station is chosen, done or ticked
 * comes in with the props. The one thing it holds is how far the bar is filled, which follows
 * share after a short delay.
 */
import { useEffect, useState } from 'react';
import { AnimatedProgressBar } from '../ui/boards/AnimatedProgressBar.tsx';
import { classes } from '../ui/classes.ts';
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import css from './RewardTrack.module.css';

/**
 * The number is the React key as well as what onChoose receives, so it has to be unique within a
 * track.
 */
interface Station {
  readonly number: number;
  /** For a screen reader. */
  readonly label: string;
  readonly state: 'done' | 'now' | 'next';
  /** Worth more than the others. */
  readonly isMarked: boolean;
  /** A tick stands in place of its number. */
  readonly isTicked?: boolean;
  readonly isChosen: boolean;
}

interface RewardTrackProps {
  readonly stations: readonly Station[];
  /** How much of the whole calendar has been reached, from 0 to 1. */
  readonly share: number;
  readonly label: string;
  readonly onChoose: (number: number) => void;
  readonly className?: string;
}

const FILL_AFTER_MS = 300;
const FILL_MS = 600;

/** The way through the days or weeks, and how far the player has come. */
export function RewardTrack({ stations, share, label, onChoose, className }: RewardTrackProps) {
  // Starts at 0 so that the bar is seen to grow when the track appears.
  const [filled, setFilled] = useState(0);
  useEffect(() => {
    // With a share of 0.5 the bar stands at 0 for 300 ms, then grows to half within 600 ms. A
    // share that changes before the time is up cancels the timer, and only the newest value is
    // drawn.
    const timer = setTimeout(() => setFilled(share), FILL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [share]);
  return (
    <nav aria-label={label} className={classes(css.track, className)}>
      <AnimatedProgressBar
        fraction={filled}
        durationMs={FILL_MS}
        color="var(--amber)"
        className={css.bar}
        label={label}
      />
      {stations.map((station) => (
        <Kite key={station.number} {...station} onTap={() => onChoose(station.number)} />
      ))}
    </nav>
  );
}

function Kite({
  number,
  label,
  state,
  isMarked,
  isTicked,
  isChosen,
  onTap,
}: Station & { onTap: () => void }) {
  // State 'now' with a mark gives rewards/kite_now_marked.svg, and 'done' without one gives
  // rewards/kite_done.svg. Three states with and without a mark make six pictures, so a new state
  // needs two more.
  const picture: PictureName = `rewards/kite_${state}${isMarked ? '_marked' : ''}.svg`;
  return (
    <TrackedTapArea
      label={label}
      isPressed={isChosen}
      event="dailyRewardDayTapped"
      className={classes(css.kite, state === 'now' && css.now)}
      onTap={onTap}
    >
      <Picture name={picture} className={css.picture} />
      <span className={classes(css.sign, text.stroked)}>{isTicked ? <Glyph name="check" /> : number}</span>
    </TrackedTapArea>
  );
}
