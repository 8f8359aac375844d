import type { RefObject } from 'react';
import type { CashBattle } from '../../models/cashBattle.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { NO_MONEY } from '../../value/paise.ts';
import { type Contest, isDisqualified } from '../rules/contestFacts.ts';
import { contestView } from '../rules/contestView.ts';
import css from './ContestScreen.module.css';
import { ContestPageCard } from './card/ContestPageCard.tsx';
import { ContestPlayers } from './players/ContestPlayers.tsx';
import { PrizeDistributionPanel } from './prizes/PrizeDistributionPanel.tsx';

interface ContestContentProps {
  readonly contest: Contest;
  readonly view: RefObject<HTMLDivElement | null>;
  readonly isFromLink: boolean;
}

/** The card of the contest, and below it the players or what they play for. */
export function ContestContent({ contest, view, isFromLink }: ContestContentProps) {
  const { below } = contestView(contest);
  const { cashBattle } = contest;
  // Who was sent a link to see how it ended looks at the players.
  const hidesCard = isFromLink && (cashBattle?.state === 'review' || cashBattle?.state === 'done');
  return (
    <>
      <div className={css.own}>
        {!hidesCard && (
          <>
            <Picture name={figureOf(cashBattle)} className={css.player} />
            <ContestPageCard contest={contest} />
          </>
        )}
      </div>
      <div className={css.below}>
        {cashBattle && isChampion(cashBattle) && (
          <p className={css.champion}>
            <Picture name="things/cup.svg" className={css.cup} />
            <span className={text.title}>Hey Champion!</span>
          </p>
        )}
        {cashBattle && <Compensation cashBattle={cashBattle} />}
        {below === 'prizes' && <PrizeDistributionPanel contest={contest} />}
        {below === 'players' && cashBattle && <ContestPlayers cashBattle={cashBattle} view={view} />}
      </div>
    </>
  );
}

const hasPrize = ({ currentUser }: CashBattle): boolean => (currentUser?.cashReward ?? NO_MONEY) > NO_MONEY;

function isChampion(cashBattle: CashBattle): boolean {
  const rank = cashBattle.currentUser?.rank ?? -1;
  return cashBattle.state === 'done' && rank >= 1 && rank <= 3 && hasPrize(cashBattle);
}

/** The player looks over the card's edge, in the mood of the contest. */
function figureOf(cashBattle: CashBattle | null): PictureName {
  if (cashBattle?.state === 'cancelled' || isDisqualified(cashBattle)) return 'people/peek_sad.svg';
  if (cashBattle?.state === 'review') return 'people/peek_keen.svg';
  if (cashBattle?.state !== 'done') return 'people/peek_proud.svg';
  return hasPrize(cashBattle) ? 'people/peek_joy.svg' : 'people/peek_calm.svg';
}

/** Why a contest was cancelled, and what the player got for it beside his fee. */
function Compensation({ cashBattle }: { cashBattle: CashBattle }) {
  const reward = cashBattle.currentUser?.cancellationReward ?? NO_MONEY;
  if (cashBattle.state !== 'cancelled' || reward <= NO_MONEY) return null;
  return (
    <Board roomy className={css.compensation}>
      <p>{cashBattle.cancellationReason}</p>
      <p className={text.bold}>
        You have received <Picture name="svgs/bonus.svg" className={css.bonus} />{' '}
        <span className={text.green}>{formatAmount(reward)}</span> as compensation
      </p>
    </Board>
  );
}
