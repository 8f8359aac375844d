import type { ComponentType, ReactNode } from 'react';
import type { CashBattle, CashBattleUser } from '../../models/cashBattle.ts';
import { useText } from '../../services/localization.ts';
import { classes } from '../../ui/classes.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { NO_MONEY } from '../../value/paise.ts';
import { type Contest, running } from '../rules/contestFacts.ts';
import type { CardBody } from '../rules/contestView.ts';
import { amountInSight, amountWon, maxPrizePool, sumOf } from '../rules/prizes.ts';
import { ContestEndCountdown } from './ContestEndCountdown.tsx';
import { DisqualifiedAvatar } from './cardPieces.tsx';
import css from './OwnStanding.module.css';
import { PrizeSummary } from './PrizeSummary.tsx';
import { SearchingPlayersAnimation } from './SearchingPlayersAnimation.tsx';

interface BodyProps {
  readonly contest: Contest;
  readonly cashBattle: CashBattle;
}

const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <p className={css.fact}>
    <span className={text.soft}>{markWords(label)}</span>
    <span>{children}</span>
  </p>
);

const Aside = ({ label, children }: { label: string; children: ReactNode }) => (
  <p className={classes(css.aside, text.inked)}>
    <span>{markWords(label)}</span>
    <span>{children}</span>
  </p>
);

/** A rank that is not known yet is a dash. */
export const Rank = ({ rank }: { rank: number }) => (rank > 0 ? <OrdinalText number={rank} /> : '–');

/** The player's place and what it would win now; for who looks on, the prize pool. */
function JoinedRankRow({ cashBattle }: { cashBattle: CashBattle }) {
  const { currentUser, practice } = cashBattle;
  if (!currentUser) return <PrizeSummary contest={running(cashBattle)} />;
  return (
    <div className={css.me}>
      <UserAvatar userId={currentUser.user.id} size={53} />
      <Fact label="Rank">
        <Rank rank={currentUser.rank} />
      </Fact>
      {practice ? (
        <Fact label="Points">{currentUser.battlePoints} Pts</Fact>
      ) : (
        <Fact label="Winning">
          <Money className={text.green} amount={amountInSight(cashBattle)} size="mid" />
        </Fact>
      )}
    </div>
  );
}

const LiveJoinedBody = ({ cashBattle }: { cashBattle: CashBattle }) => (
  <div className={css.row}>
    <JoinedRankRow cashBattle={cashBattle} />
    {/* A list does not tell who looks on when it ends, and a guess would not match the contest's page. */}
    {(cashBattle.endsAt || cashBattle.currentUser) && (
      <Aside label="Time Left">
        <ContestEndCountdown cashBattle={cashBattle} />
      </Aside>
    )}
  </div>
);

const InReviewBody = ({ cashBattle }: { cashBattle: CashBattle }) => (
  <div className={css.row}>
    <JoinedRankRow cashBattle={cashBattle} />
    <SearchingPlayersAnimation />
  </div>
);

const FEATS: readonly (readonly [PictureName, label: string, count: (user: CashBattleUser) => number])[] = [
  ['images/kill_icon.webp', 'Kills', ({ kills }) => kills],
  ['contest/game_rank.svg', 'Top 10', ({ numTopTenPosition }) => numTopTenPosition],
  ['contest/chicken_dinner.svg', 'First places', ({ numTopOnePosition }) => numTopOnePosition],
];

function FinishedBody({ cashBattle }: { cashBattle: CashBattle }) {
  const say = useText();
  const { currentUser, practice, cashRewards } = cashBattle;
  if (!currentUser) return <p className={classes(text.title, text.inked)}>Tournament Over</p>;
  const won = amountWon(cashBattle);
  const hasWon = won > NO_MONEY || practice;
  return (
    <div className={css.row}>
      <div className={css.me}>
        <UserAvatar userId={currentUser.user.id} size={53} />
        <div className={css.fact}>
          <p>
            <span className={classes(text.small, text.soft)}>{markWords(say('rank'))}</span>{' '}
            <Rank rank={currentUser.rank} />
          </p>
          {hasWon ? (
            <p className={css.feats}>
              {FEATS.flatMap(([picture, label, count]) => [
                <Picture key={label} name={picture} label={label} className={css.feat} />,
                count(currentUser),
              ])}
            </p>
          ) : (
            <p className={text.small}>{markWords(say('betterLuck'))}</p>
          )}
        </div>
      </div>
      <Aside label={say(hasWon ? 'youWOn' : 'totalWinnig')}>
        {practice ? (
          <span className={text.green}>50% Off</span>
        ) : (
          <Money
            className={text.green}
            amount={won > NO_MONEY ? won : sumOf(cashRewards.current)}
            size="mid"
          />
        )}
      </Aside>
    </div>
  );
}

const CancelledNotice = ({ cashBattle }: { cashBattle: CashBattle }) => (
  <div className={css.row}>
    <p>
      <span className={text.head}>Tournament Cancelled!</span>
      {cashBattle.currentUser && (
        <>
          <br />
          Your entry fee has been refunded
        </>
      )}
    </p>
  </div>
);

const FairPlayBody = ({ cashBattle }: { cashBattle: CashBattle }) => (
  <div className={css.row}>
    <div className={css.me}>
      <DisqualifiedAvatar user={cashBattle.currentUser!} size={53} />
      <p className={css.notice}>
        Fair play only,
        <br />
        No room for
        <br />
        cheating
      </p>
    </div>
    <Aside label="Missed out">
      <Money amount={maxPrizePool(cashBattle.cashRewards)} size="mid" />
    </Aside>
  </div>
);

/** What the card of a contest says, by the table of states. */
export const cardBodies: Readonly<Record<CardBody, ComponentType<BodyProps>>> = {
  joinable: PrizeSummary,
  filled: PrizeSummary,
  live: LiveJoinedBody,
  inReview: InReviewBody,
  finished: FinishedBody,
  cancelled: CancelledNotice,
  empty: () => null,
  fairPlay: FairPlayBody,
};
