/*
 * Sets the host's share for the players who have joined beside the share for a full tournament,
 * and asks for more players while some are missing. Both amounts come from hostShare, so they are
 * worked out on the spot with no request. Nothing is drawn once the contest is over.
 */
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { isOver } from '../rules/phases.ts';
import css from './earnings.module.css';
import { hostShare } from './hostEarnings.ts';

/** Under the card of a host's own tournament: what they get now, and what a full one brings them. */
export function CreatorEarningsCard({ contest: listed }: { readonly contest: Contest }) {
  const say = useText();
  const contest = useNewest(listed);
  const { joined, maxPlayers } = contest;
  // Stands after the hooks, which React needs to be called in the same order on each render.
  if (isOver(contest)) return null;
  const missing = missingPlayers(contest, 'full');
  // Nobody else can come once it runs.
  const canFillUp = missing <= 0 || whyNotJoin(contest) === undefined;
  // With a fee of ₹30, 100 places and a cut of 0.2, seven players bring ₹21 and a full tournament
  // ₹300, so both amounts show with a slash between them. With nobody joined the first amount and
  // the slash go. When places are missing and nobody can join any more, the full amount goes.
  const full = hostShare(contest, maxPlayers);
  return (
    <Board className={css.card}>
      <Tag kind="amber">{say('custom.earnWith')}</Tag>
      <Picture name="people/peek_joy.svg" className={css.keeper} />
      <p className={classes(text.head, css.get)}>
        <span>{say('custom.youGet')}</span>
        <span className={classes(surface.well, text.green, css.amounts)}>
          {joined > 0 && <Money amount={hostShare(contest, joined)} />}
          {joined > 0 && canFillUp && <i>/</i>}
          {canFillUp && <Money amount={full} />}
        </span>
      </p>
      {joined === 0 ? (
        <p>
          <MarkupText text={['custom.ifFull']} highlight={text.amber} />
        </p>
      ) : (
        missing > 0 &&
        canFillUp && <p>{say('custom.inviteMore', missing, <Money key="full" amount={full} />)}</p>
      )}
    </Board>
  );
}
