import { memo, type ReactNode } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { RollingNumberText } from '../../ui/motion/RollingNumberText.tsx';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './RoundScorePanel.module.css';

const MOODS = ['calm', 'proud', 'busy', 'glad', 'keen', 'joy', 'sad', 'shock'] as const;
export type Mood = (typeof MOODS)[number];

const faceOf = (mood: Mood) => `people/ravi_${mood}.svg` as const;
export const faces = MOODS.map(faceOf);

const Face = memo(({ mood, isShown }: { readonly mood: Mood; readonly isShown: boolean }) => (
  <Picture name={faceOf(mood)} className={isShown ? css.face : css.otherFace} />
));

interface RoundScorePanelProps {
  readonly score: number;
  /** The points on the last place that wins. Absent where nothing can be won. */
  readonly lastRewardedScore?: number | undefined;
  readonly mood: Mood;
  /** A sign beside the score. */
  readonly children?: ReactNode;
}

/** The points, how far they are from a prize, and a face for the last answer. */
export function RoundScorePanel({ score, lastRewardedScore = score, mood, children }: RoundScorePanelProps) {
  const say = useText();
  const ahead = score - lastRewardedScore;
  const isAhead = ahead > 0;
  const isPainted = useIsPainted();
  return (
    <div className={css.row}>
      <section
        className={classes(surface.board, css.panel, isAhead && css.ahead, score > 99 && css.long)}
        aria-label={say.plain('round.scoreIs', score)}
      >
        <span className={css.portrait} aria-hidden="true">
          {/* The others wait behind it, so that a new one does not have to be fetched. */}
          {MOODS.map(
            (name) => (isPainted || name === mood) && <Face key={name} mood={name} isShown={name === mood} />,
          )}
        </span>
        <p className={css.score} aria-hidden="true">
          <small>{say('round.score')}</small>
          <RollingNumberText value={score} durationMs={300} className={css.points} />
        </p>
        {ahead !== 0 && (
          <span
            className={classes(surface.cut, css.gap)}
            role="img"
            aria-label={say.plain(isAhead ? 'round.aheadBy' : 'round.behindBy', Math.abs(ahead))}
          >
            <Glyph name="arrow" className={isAhead ? css.up : css.down} />
            <RollingNumberText value={Math.abs(ahead)} durationMs={300} />
          </span>
        )}
      </section>
      {children}
    </div>
  );
}
