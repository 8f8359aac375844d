/*
 * Builds the upright card from two readings of one contest: `contestView` says which parts there
 * are, and `cardFacts` gives the figures and sentences in them. A line of state comes first, then
 * the body that `pageBodies` holds for this state, with time and progress, and at the end the
 * summary strip. The body and the strip share the same `facts`, which lets the strip leave out a
 * number of players that is already told.
 */
import type { ReactNode } from 'react';
import { Board } from '../../../ui/boards/Board.tsx';
import surface from '../../../ui/boards/surfaces.module.css';
import { Tag } from '../../../ui/boards/Tag.tsx';
import { classes } from '../../../ui/classes.ts';
import { Picture, type PictureName } from '../../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../../ui/pictures/UserAvatar.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { CardPlace } from '../../card/ContestCard.tsx';
import { ContestProgressBar } from '../../card/ContestProgressBar.tsx';
import { ContestStateLine } from '../../card/ContestStateLine.tsx';
import { ContestTimeBar } from '../../card/ContestTimeBar.tsx';
import type { CardBodyProps } from '../../card/cardBodies.tsx';
import { FigureText } from '../../card/FigureText.tsx';
import { Sentences } from '../../card/Sentences.tsx';
import type { Contest } from '../../contest.ts';
import { cardFacts, feeOf } from '../../rules/cardFacts.ts';
import { contestView } from '../../rules/contestView.ts';
import { isOver } from '../../rules/phases.ts';
import { firstPrize } from '../../rules/prizes.ts';
import { countsDownToStart } from '../../rules/progress.ts';
import css from './ContestPageCard.module.css';
import { pageBodies } from './pageBodies.tsx';

/** The card on the contest's own page: its state, how the player stands, and a summary. */
export function ContestPageCard({ contest }: { contest: Contest }) {
  // `progress` alone does not bring up the progress bar: it stays away while the contest counts
  // down to its start. The remark about ten minutes belongs to that bar, so a review without
  // progress does not show it.
  const { body, banner, progress, hasInfoStrip } = contestView(contest);
  const say = useText();
  const facts = cardFacts(contest, 'page');
  // May be undefined. Then the whole block is left out, and with it the time bar and the progress.
  // A paused contest gets its sentences outside this block.
  const Body = pageBodies[body];
  // Both kinds of result put the player's place above the body. `isLast` tells that place whether
  // the summary strip still follows.
  const isResult = body === 'done' || body === 'disqualified';
  return (
    <Board aria-label={say.plain('contest.tournament')}>
      <div className={classes(surface.inset, css.state, text.small)}>
        <OwnPlace contest={contest} />
        <ContestStateLine contest={contest} />
      </div>
      {Body && (
        <div className={classes(css.body, isResult && css.result)}>
          {isResult && <CardPlace contest={contest} art="half" isLast={!hasInfoStrip} />}
          <Body contest={contest} facts={facts} />
          {banner === 'live' && <ContestTimeBar contest={contest} />}
          {progress && !countsDownToStart(contest) && (
            <div className={css.progress}>
              <ContestProgressBar contest={contest} />
              {body === 'review' && (
                <span className={classes(text.small, text.soft)}>{say('contest.takesTenMinutes')}</span>
              )}
            </div>
          )}
        </div>
      )}
      {body === 'paused' && <Sentences sentences={facts.sentences} first={css.body} />}
      {hasInfoStrip && <ContestSummaryCard contest={contest} facts={facts} />}
    </Board>
  );
}

/** The player's portrait. Results show it further down. */
function OwnPlace({ contest }: { contest: Contest }) {
  const say = useText();
  const { entry } = contest;
  const { body, banner } = contestView(contest);
  // Nothing for a player without an entry, nor for a contest that is over, so the state line
  // stands alone there. Disqualification is checked on its own, by `body`, and not left to
  // `isOver`.
  if (!entry || isOver(contest) || body === 'disqualified') return null;
  return (
    <>
      <UserAvatar userId={entry.user.id} size={32} />
      {!banner && body !== 'paused' && <Tag kind="green">{say('contest.youAreIn')}</Tag>}
    </>
  );
}

/** What it costs, what the first wins, and how many play, unless that stands above. */
function ContestSummaryCard({ contest, facts }: CardBodyProps) {
  const say = useText();
  // `label[0]` is the key of a text and not its translation, so the comparison holds in every
  // language. If the body's figures include 'contest.players', the strip does not repeat the
  // number.
  const tellsPlayers = facts.standing.some(({ label }) => label[0] === 'contest.players');
  // A practice contest leaves out the first prize. The strip therefore has three facts at most,
  // and the fee alone for a practice contest whose players are told above.
  const { joined, isPractice } = contest;
  return (
    <p className={css.summary}>
      <Fact sign="things/ticket.svg" label={say.plain('joinDrawer.entryFee')}>
        <FigureText contest={contest} figure={feeOf(contest)} />
      </Fact>
      {!isPractice && (
        <Fact sign="things/crown.svg" label={say.plain('contest.firstPrize')}>
          <Money amount={firstPrize(contest)} />
        </Fact>
      )}
      {!tellsPlayers && (
        <Fact sign="things/friends.svg" label={say.plain('contest.players')}>
          {joined}
        </Fact>
      )}
    </p>
  );
}

/**
 * The sign stands in for the words: `label` goes to the picture and is not written beside the
 * value. It has to be a plain string, which is why the callers use `say.plain`.
 */
const Fact = ({ sign, label, children }: { sign: PictureName; label: string; children: ReactNode }) => (
  <span>
    <Picture name={sign} label={label} className={css.sign} />
    {children}
  </span>
);
