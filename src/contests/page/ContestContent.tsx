/*
 * Lays out the body of a contest's page: the card with what belongs to it above, and the lobby,
 * the prizes or the players below. `contestView` decides from the contest and from whether the
 * viewer is its host which of these stands below. The upper part is drawn at once and the lower
 * one after the paint, with a contest that may lag a little behind. The upper part also lends the
 * lower one an element to draw the hints of the players' list in.
 */
import { type ComponentProps, memo, type RefObject, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { tells } from '../../models/kit/partial.ts';
import { useSwitch } from '../../services/config/config.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { useAfterPaint } from '../../ui/motion/useAfterPaint.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { StateTag } from '../card/ContestStatusBanner.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { contestUsersNotifierProvider } from '../data/contestUsers.ts';
import { useIsHost } from '../data/useIsHost.ts';
import { DisqualifiedCard } from '../fairPlay/DisqualifiedCard.tsx';
import { DisqualifiedStrip } from '../fairPlay/DisqualifiedStrip.tsx';
import { ReportCheatersCard } from '../fairPlay/ReportCheatersCard.tsx';
import { CreatorEarningsSummary } from '../host/CreatorEarningsSummary.tsx';
import { HostBoard } from '../host/HostBoard.tsx';
import { HostLobby } from '../host/HostLobby.tsx';
import { contestView } from '../rules/contestView.ts';
import { isDisqualified } from '../rules/phases.ts';
import css from './ContestScreen.module.css';
import { ContestCardSwitch } from './card/ContestCardSwitch.tsx';
import { GroupChatLinksSection } from './GroupChatLinksSection.tsx';
import { HelpCenterCard } from './HelpCenterCard.tsx';
import { ContestPlayers } from './players/ContestPlayers.tsx';
import { HostedPlayersLine } from './players/HostedPlayersLine.tsx';
import { PrizeDistributionPanel } from './prizes/PrizeDistributionPanel.tsx';
import { useResultPictures } from './useResultPictures.ts';

/**
 * `view` and `slot` are only handed on, to the players' list and to the card. `isFromLink` matters
 * just for whether the card is hidden.
 */
interface ContestContentProps {
  readonly contest: Contest;
  readonly view: RefObject<HTMLDivElement | null>;
  readonly slot: ContestSlotTypeEnum | undefined;
  readonly isFromLink: boolean;
}

/** The card of the contest, and below it the players or what they play for. */
export function ContestContent({ contest, view, slot, isFromLink }: ContestContentProps) {
  const say = useText();
  // `earnings` puts one of two host's boards above the card, or none. `below` is worked out a
  // second time in `BelowCard`, from the contest which that part has by then.
  const { below, earnings } = contestView(contest, useIsHost(contest));
  const isAcross = useSwitch('enable_contest_landscape_screen');
  // State and not a plain ref: React calls the setter when the element comes or goes, and the
  // render that follows hands it to `BelowCard`. It is null as long as the wide layout's block is
  // not drawn.
  const [hints, setHints] = useState<HTMLElement | null>(null);
  useResultPictures(contest);
  const wasPlayed = isPlayed(contest);
  // Whoever comes by a link to see how it ended wants to see the players.
  const hidesCard = below === 'lobby' || (isFromLink && wasPlayed && below === 'players');
  // `useAfterPaint` is called within this markup. It is a hook, so it must stay where each render
  // reaches it and not move into a condition.
  return (
    <>
      <div className={classes(css.own, earnings && css.hosting, below === 'lobby' && css.lobby)}>
        {earnings === 'expected' && <HostBoard contest={contest} />}
        {earnings === 'booked' && <CreatorEarningsSummary contest={contest} />}
        {isChampion(contest) && (
          <p className={css.champion}>
            <Picture name="things/cup.svg" className={css.cup} />
            <span className={text.head}>{say('contest.champion')}</span>
          </p>
        )}
        {isAcross && below !== 'lobby' && (
          <div className={classes(css.hints, contest.mode === 'userCreated' && css.besideCreator)}>
            {/* The header of a player's tournament shows its state itself. */}
            {contest.mode !== 'userCreated' && <StateTag contest={contest} />}
            <div ref={setHints} />
          </div>
        )}
        {!hidesCard && (
          <div className={css.card}>
            {/* The header of a player's tournament has its host. */}
            {contest.mode !== 'userCreated' && (
              <Picture
                name={isAcross ? 'contest/guard.svg' : figureOf(contest)}
                className={classes(css.player, isDisqualified(contest) && css.referee)}
              />
            )}
            <ContestCardSwitch contest={contest} slot={slot} />
          </div>
        )}
      </div>
      <AfterPaint>
        <BelowCard contest={useAfterPaint(contest)} view={view} hintsAt={hints} />
      </AfterPaint>
    </>
  );
}

interface BelowCardProps extends Pick<ContestContentProps, 'contest' | 'view'> {
  /** Where to draw the hints of the players' list, if not above it. */
  readonly hintsAt: HTMLElement | null;
}

/** The players or the prizes, and the reasons of a disqualification. Drawn a frame after the card. */
const BelowCard = memo(({ contest, view, hintsAt }: BelowCardProps) => {
  const { below } = contestView(contest, useIsHost(contest));
  // Without a setter this keeps the value of the first render for as long as the component stays
  // mounted.
  const [belowAtFirst] = useState(below);
  const isAcross = useSwitch('enable_contest_landscape_screen');
  const wasPlayed = isPlayed(contest);
  // A page opened on the prizes takes the variant that bridges the loading of the players, any
  // other page takes the list directly. As `belowAtFirst` does not change, the component stays the
  // same one between renders, and React does not throw away the list with its state.
  const Players = belowAtFirst === 'prizes' ? PlayersAfterPrizes : ContestPlayers;
  return (
    <div className={css.below}>
      {tells(contest, 'groupLinks') && <GroupChatLinksSection links={contest.groupLinks} />}
      <Compensation contest={contest} />
      {isDisqualified(contest) && <DisqualifiedCard contest={contest} />}
      {/* The wide card names the disqualified players itself. */}
      {!isAcross && wasPlayed && <DisqualifiedStrip contest={contest} />}
      {below === 'lobby' && <HostLobby contest={contest} />}
      {below === 'prizes' && <PrizeDistributionPanel contest={contest} />}
      {below === 'players' && contest.mode === 'userCreated' && <HostedPlayersLine contest={contest} />}
      {below === 'players' && <Players contest={contest} view={view} hintsAt={hintsAt} />}
      {below === 'players' && contest.state === 'review' && <ReportCheatersCard />}
      {contest.state === 'done' && contest.entry && <HelpCenterCard offer="contest.understandHelpCenter" />}
      {contest.state === 'paused' && <Picture name="custom/audience.svg" className={css.audience} />}
    </div>
  );
});

/** When the contest begins, the prizes stay until the players are loaded who take their place. */
function PlayersAfterPrizes(props: ComponentProps<typeof ContestPlayers>) {
  const { contest } = props;
  // Waits only while there is nothing to show. A reload with players at hand does not bring the
  // prizes back, and a failed load goes on to `ContestPlayers`.
  const isAwaited = useProvider(
    contestUsersNotifierProvider({ contestId: contest.id }),
    ({ status, data }) => status === 'loading' && !data,
  );
  return isAwaited ? <PrizeDistributionPanel contest={contest} /> : <ContestPlayers {...props} />;
}

/**
 * A contest in review counts as played, although its result can still change. A cancelled or
 * paused one does not.
 */
const isPlayed = ({ state }: Contest): boolean => state === 'review' || state === 'done';

/**
 * False without an entry, without a reward and with a reward of zero.
 */
const hasPrize = ({ entry }: Contest): boolean => (entry?.cashReward ?? NO_MONEY) > NO_MONEY;

/**
 * Asks for a finished contest, one of the first three ranks and a prize. Rank 2 with a reward is a
 * champion, while rank 2 without one and rank 4 with one are not. A missing rank becomes -1 and
 * fails the lower bound.
 */
function isChampion(contest: Contest): boolean {
  const rank = contest.entry?.rank ?? -1;
  return contest.state === 'done' && rank >= 1 && rank <= 3 && hasPrize(contest);
}

/** The figure that looks over the card's edge. Its mood follows the contest. */
function figureOf(contest: Contest): PictureName {
  // Comes first because it holds in whatever state the contest is: a disqualified player sees the
  // referee and not the figure of the result.
  if (isDisqualified(contest)) return 'contest/referee.svg';
  if (contest.state === 'cancelled') return 'people/peek_sad.svg';
  if (contest.state === 'review') return 'people/peek_keen.svg';
  // Takes each state not handled above, so below this line the contest is done and the prize alone
  // decides.
  if (contest.state !== 'done') return 'people/peek_proud.svg';
  return hasPrize(contest) ? 'people/peek_joy.svg' : 'people/peek_calm.svg';
}

/** Tells its players and its host why a contest was cancelled, and a player what they got for it beside their fee. */
function Compensation({ contest }: { contest: Contest }) {
  const say = useText();
  const { state, entry } = contest;
  // `useIsHost` must stay on the left. It is a hook, and after `entry !== null ||` it would be
  // skipped for players with an entry, so the order of hooks would differ between renders.
  const isConcerned = useIsHost(contest) || entry !== null;
  // `tells` keeps apart a reason that has not been told, where nothing is drawn, and an empty one,
  // which gets the general sentence below.
  if (state !== 'cancelled' || !isConcerned || !tells(contest, 'cancellationReason')) return null;
  const { cancellationReason } = contest;
  // A host without an entry ends up with `NO_MONEY` and so sees the reason without the line about
  // compensation.
  const reward = entry?.cancellationReward ?? NO_MONEY;
  return (
    <Board roomy className={css.compensation}>
      <p>{cancellationReason ? markWords(cancellationReason) : say('custom.cancelledFor')}</p>
      {reward > NO_MONEY && (
        <p className={text.bold}>
          <MarkupText
            text={['contest.compensation', formatAmount(reward)]}
            highlight={text.green}
            items={[<Picture key="bonus" name="svgs/bonus.svg" className={css.bonus} />]}
          />
        </p>
      )}
    </Board>
  );
}
