import { classes } from '../classes.ts';
import { Picture } from '../pictures/Picture.tsx';
import { RankText } from '../text/RankText.tsx';
import { useText } from '../text/useText.tsx';
import css from './RankBadge.module.css';

const MEDALS = ['contest/rank1.svg', 'contest/rank2.svg', 'contest/rank3.svg'] as const;

/** A medal for the first three, a text for everybody else, and a dash for a rank that is not known yet. */
export function RankBadge({ rank, className }: { readonly rank: number; readonly className?: string }) {
  const say = useText();
  const medal = MEDALS[rank - 1];
  return (
    <span className={classes(css.badge, className)}>
      {medal && <Picture name={medal} className={css.medal} label={`${say.plain('rank')} ${rank}`} />}
      {!medal && <RankText rank={rank} />}
    </span>
  );
}
