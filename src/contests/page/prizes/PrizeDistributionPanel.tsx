/*
 * Shows what each rank of a contest wins, or the rules of a practice, which has no prize table.
 * For a contest that is not guaranteed, two tabs switch between the full prizes and those for the
 * players who have joined. The chosen tab lives in a provider that is kept alive, so the choice
 * holds for every contest opened later. Where no prizes can be listed yet, a line about the
 * missing players takes the table's place.
 */
import type { ReactNode } from 'react';
import { stateProvider } from '../../../container/providers.ts';
import { useNotifier, useProvider } from '../../../container/react.ts';
import { TabBar } from '../../../ui/controls/SkewedTabBar.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { Guaranteed } from '../../card/PrizeSummary.tsx';
import type { Contest } from '../../contest.ts';
import { currentPrizes } from '../../rules/currentPrizes.ts';
import { missingPlayers } from '../../rules/missingPlayers.ts';
import { arePrizesFinal, prizesOf } from '../../rules/prizes.ts';
import { HelpCenterCard } from '../HelpCenterCard.tsx';
import css from './PrizeDistributionPanel.module.css';
import { PrizeDistributionTable } from './PrizeDistributionTable.tsx';

/**
 * These are positions in the tab bar's `labels`, so both must change together.
 */
const MAX = 0;
const CURRENT = 1;

/** The tab that the player has chosen last, on whatever contest. Until they choose, each opens on what will be paid. */
const prizeDistributionTabProvider = stateProvider<number | undefined>(
  'prizeDistributionTabProvider',
  () => undefined,
  { keepAlive: true },
);

/** What each rank wins: when all places are taken, and with the players who are there now. */
export function PrizeDistributionPanel({ contest }: { contest: Contest }) {
  const say = useText();
  // Practices leave here, before anything about prizes or tabs is worked out.
  if (contest.isPractice) return <PracticeView />;
  return (
    <section className={css.panel} aria-label={say.plain('contest.prizeDistribution')}>
      <header className={css.head}>
        <Picture name="contest/prize_pool.svg" className={css.sign} />
        <h2 className={text.head}>{say('contest.prizeDistribution')}</h2>
        {contest.isGuaranteed && <Guaranteed />}
      </header>
      <ContestPrizes contest={contest} />
    </section>
  );
}

/** What there is to win in a practice. */
function PracticeView() {
  const say = useText();
  return (
    <section className={css.panel} aria-label={say.plain('trainingGround')}>
      <header className={css.head}>
        <Picture name="things/aim.svg" className={css.sign} />
        <h2 className={text.head}>{say('trainingGround')}</h2>
      </header>
      <p>{say('contest.practiceRule')}</p>
      <HelpCenterCard offer="contest.practiceHelp" />
    </section>
  );
}

interface ContestPrizesProps {
  readonly contest: Contest;
  /** Stands below the line that tells how many players are missing. */
  readonly audience?: ReactNode;
}

/** What each rank wins, full or now, as the player chooses. */
export function ContestPrizes({ contest, audience }: ContestPrizesProps) {
  const say = useText();
  const chosen = useProvider(prizeDistributionTabProvider);
  const choice = useNotifier(prizeDistributionTabProvider);
  const { isGuaranteed, mode, joined, maxPlayers } = contest;
  const isFinal = arePrizesFinal(contest);
  // A stored choice wins, even over final prizes. `??` is needed because MAX is 0: with `||` a
  // chosen first tab would count as no choice, and a contest with final prizes would jump back to
  // CURRENT.
  const tab = chosen ?? (isFinal ? CURRENT : MAX);
  // A guaranteed contest has no tabs, yet `tab` may still be CURRENT from a choice made elsewhere,
  // so that case is ruled out here.
  const showsCurrent = !isGuaranteed && tab === CURRENT;
  // May come out empty, and then the waiting line and `audience` are drawn instead of the table.
  const prizes = isGuaranteed
    ? prizesOf(contest)
    : showsCurrent
      ? currentPrizes(contest)
      : contest.prizes.max;
  // The hint about more winners needs all its conditions at once: a multiplier that is not final,
  // with 5 of 10 places taken, shows it on the current tab but not on the other.
  return (
    <>
      {!isGuaranteed && (
        <TabBar
          chosen={tab}
          onChoose={(next) => {
            choice.state = next;
          }}
          label={say.plain('contest.prizes')}
          labels={[say('contest.maxPrizes'), say('contest.currentPrizes')]}
        />
      )}
      {prizes ? (
        <PrizeDistributionTable prizes={prizes} winnerTakesAll={contest.winnerTakesAll} />
      ) : (
        <>
          <WaitingForPlayers missing={missingPlayers(contest, 'start')} />
          {audience}
        </>
      )}
      {mode === 'multiplier' && showsCurrent && prizes && !isFinal && joined < maxPlayers && (
        <p className={css.more}>
          {say('contest.moreWinners', <Picture name="images/cash.webp" className={css.cash} />)}
        </p>
      )}
    </>
  );
}

/**
 * With nobody missing, or a number below zero, it says that the search is on instead of naming a
 * count.
 */
function WaitingForPlayers({ missing }: { missing: number }) {
  const say = useText();
  return (
    <p className={css.waiting}>
      {missing < 1
        ? say('contest.looking')
        : say(
            'contest.waitingForPlayers',
            missing,
            <Picture name="svgs/player.svg" className={css.player} />,
          )}
    </p>
  );
}
