/*
 * Puts one short label beside a player, or nothing. A finished check comes from the caller, while
 * the viewer's own reports are read from a provider kept per contest.
 */
import { useProvider } from '../../../container/react.ts';
import { ownReportsNotifierProvider } from '../../../fairplay/ownReports.ts';
import { classes } from '../../../ui/classes.ts';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import css from './ContestPlayers.module.css';

interface ReviewStatusProps {
  readonly userId: string;
  readonly contestId: string;
  readonly isDone: boolean;
}

/** Whether a player's games were checked, or the viewer has asked for it in this contest. */
export function ReviewStatusLabel({ userId, contestId, isDone }: ReviewStatusProps) {
  const say = useText();
  const isReported = useProvider(ownReportsNotifierProvider({ contestId }), (reports) => userId in reports);
  // Goes before the report, so a player who was both reported and checked gets only the green
  // label.
  if (isDone) return <span className={classes(css.review, text.green)}>{say('contest.playerReviewed')}</span>;
  if (!isReported) return null;
  return <span className={classes(css.review, text.amber)}>{say('contest.youReported')}</span>;
}
