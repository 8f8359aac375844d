import { useEffect } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { getDQUserForContestProvider } from '../../contests/fairPlay/disqualifiedUsers.ts';
import { ownReportsNotifierProvider } from '../../fairplay/ownReports.ts';
import { Row } from '../../ui/boards/Row.tsx';
import { ChosenContest, contestTitle, type ToolProps } from './ChosenContest.tsx';
import css from './tool.module.css';

/** The players who were banned from the chosen contest, and those whom this player has reported. */
export const FairPlayPage = () => <ChosenContest Tool={BannedAndReported} />;

function BannedAndReported({ contest }: ToolProps) {
  const provider = ownReportsNotifierProvider({ contestId: contest.id });
  const reports = Object.entries(useProvider(provider));
  const notifier = useNotifier(provider);
  const { data: players = [] } = useProvider(getDQUserForContestProvider({ id: contest.id }));
  useEffect(() => {
    notifier.refresh();
  }, [notifier]);
  return (
    <div>
      <h2 className={css.heading}>{contestTitle(contest)}: disqualified</h2>
      {players.length === 0 && <p className={css.none}>Nobody</p>}
      {players.map(({ user, dqData }) => (
        <Row key={user.id} title={user.username} text={dqData?.reason} />
      ))}
      <h2 className={css.heading}>Your reports</h2>
      {reports.length === 0 && <p className={css.none}>None</p>}
      {reports.map(([userId, verdict]) => (
        <Row key={userId} title={`User ${userId}`} text={verdict ?? 'in review'} />
      ))}
    </div>
  );
}
