/*
 * Shows the games that were cancelled for a disqualified player, with the points each one cost and
 * their sum. The games come from the entry if it carries any, and otherwise from a provider that
 * is asked by contest and user. Both ways end in the same board, which picks out the cancelled
 * games and puts the reason for the disqualification above them when no row gives it. A tap
 * anywhere on the tile opens the transparency page for this player.
 */
import { useProvider } from '../../container/react.ts';
import type { CashBattleUser } from '../../models/cashBattle.ts';
import type { CashBattleUserGameSession } from '../../models/gameSession.ts';
import { tells } from '../../models/kit/partial.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { getContestUserGameSessionsProvider } from '../proof/playerGames.ts';
import css from './DisqualificationReasonView.module.css';

interface ReasonViewProps {
  readonly contestId: string;
  readonly entry: CashBattleUser;
}

/** Why a player was thrown out: the cancelled games, and the reason itself if none of them names it. */
export const DisqualificationReasonView = (props: ReasonViewProps) =>
  tells(props.entry, 'gameSessionsv3') && props.entry.gameSessionsv3.length > 0 ? (
    <Reason {...props} games={props.entry.gameSessionsv3} />
  ) : (
    <ReasonFromServer {...props} />
  );

/**
 * This is a component of its own because a hook cannot be called conditionally: the provider is
 * watched just when the entry brings no games.
 */
function ReasonFromServer(props: ReasonViewProps) {
  const { contestId, entry } = props;
  const provider = getContestUserGameSessionsProvider({ contestId, userId: entry.user.id });
  // Until there is data the list is empty, so the board shows the reason alone, without a table.
  return <Reason {...props} games={useProvider(provider, ({ data }) => data) ?? []} />;
}

interface ReasonProps extends ReasonViewProps {
  readonly games: readonly CashBattleUserGameSession[];
}

function Reason({ contestId, entry, games }: ReasonProps) {
  const say = useText();
  const navigation = useNavigation();
  const cancelled = games.filter(({ data }) => data.invalidated);
  // The comparison is on the exact text. If the reason is "A" and games were cancelled for "A" and
  // "B", the table already says it; if they were cancelled for "B" and "C", "A" is shown above the
  // table.
  const reason = entry.dqData?.reason ?? '';
  // A game may have been cancelled for something else.
  const isInTable = cancelled.some(({ data }) => data.invalidatedReason === reason);
  return (
    <Board className={css.rules}>
      <TrackedTapArea
        hasText
        button="cancelledGameTileTapped"
        className={css.tile}
        onTap={() => navigation.push('contestTransparencyScreen', { id: contestId, userID: entry.user.id })}
      >
        <span className={text.head}>{say('contest.disqualification.heading')}</span>
        {reason && !isInTable && <span className={css.words}>{markWords(reason)}</span>}
        {cancelled.length > 0 && <PointsDeductionTable games={cancelled} />}
      </TrackedTapArea>
    </Board>
  );
}

function PointsDeductionTable({ games }: { readonly games: readonly CashBattleUserGameSession[] }) {
  const say = useText();
  // Rows and total share this, so both show a number with the same small unit after it.
  const points = (count: number) => (
    <>
      {count} <small>{say('contest.pts')}</small>
    </>
  );
  // The total is added up from the rows given here, so it always agrees with them: games with 120
  // and 80 points give 200. The caller passes cancelled games alone; any other game would be
  // counted as a deduction.
  return (
    <>
      <span className={css.titles}>
        <span>{say('contest.disqualification.when')}</span>
        <span>{say('contest.disqualification.why')}</span>
        <span>{say('contest.disqualification.deducted')}</span>
      </span>
      {games.map(({ gameSessionID, endsAt, data }) => (
        <span key={gameSessionID} className={css.line}>
          <span className={text.soft}>{formatDate(endsAt, 'hh:mm a', say.plain)}</span>
          <span>{markWords(data.invalidatedReason)}</span>
          <span className={css.off}>{points(data.points)}</span>
        </span>
      ))}
      <span className={css.sum}>
        <span className={text.soft}>{say('contest.disqualification.total')}</span>
        <b>{points(games.reduce((sum, { data }) => sum + data.points, 0))}</b>
      </span>
    </>
  );
}
