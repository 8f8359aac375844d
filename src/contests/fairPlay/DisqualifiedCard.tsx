/*
 * Builds the notice that a disqualified player sees on a contest: a card with picture, verdict and
 * a key to get in touch, followed by the board with the reasons. Everything hangs on the entry's
 * `dqData`, whose `banned` flag picks the verdict. The picture and the verdict tag are exported
 * for use on their own.
 */
import { Board } from '../../ui/boards/Board.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { GetInTouchKey } from '../../ui/controls/GetInTouchKey.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { DisqualificationReasonView } from './DisqualificationReasonView.tsx';
import css from './DisqualifiedCard.module.css';

/** Tells a disqualified player so, with the reason and the way to the support. */
export function DisqualifiedCard({ contest }: { readonly contest: Contest }) {
  const say = useText();
  const { entry } = contest;
  // A contest without an entry, or an entry without `dqData`, shows nothing. The hook stays above
  // this return, since React needs the same hooks on every render.
  if (!entry?.dqData) return null;
  return (
    <>
      <Board className={css.card}>
        <WallOfShame className={css.wall} />
        <VerdictTag isBanned={entry.dqData.banned} />
        <h2 className={text.head}>{say('contest.betterLuckBuddy')}</h2>
        <GetInTouchKey width="text" />
      </Board>
      <DisqualificationReasonView contestId={contest.id} entry={entry} />
    </>
  );
}

/** The picture of a player who was thrown out. */
export const WallOfShame = ({ className }: { readonly className: string | undefined }) => (
  <div className={classes(css.shame, className)}>
    <Picture name="hall_of_fame/hos_user_card.webp" />
  </div>
);

export function VerdictTag({ isBanned }: { readonly isBanned: boolean }) {
  const say = useText();
  // Colour, sign and words all follow the one flag, so they cannot contradict each other.
  return (
    <Tag kind={isBanned ? 'red' : 'amber'}>
      <Picture name={isBanned ? 'things/ban.svg' : 'things/warning.svg'} className={css.sign} />
      {say(isBanned ? 'contest.banned' : 'contest.disqualified')}
    </Tag>
  );
}
