/*
 * Shows what came of a report on the player, with a button to report them. `fairPlayStatus`
 * decides both, from the viewer's own reports in this contest, the player's standing and points,
 * and whether the viewer takes part. Its `report` governs the block and the button, its `told` the
 * line above the button.
 */
import { useEffect } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { type FairPlayStatus, fairPlayStatus } from '../../fairplay/fairPlayStatus.ts';
import { ownReportsNotifierProvider } from '../../fairplay/ownReports.ts';
import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import { useNavigation, usePreparedPage } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';
import css from './FairPlayBlock.module.css';

interface FairPlayBlockProps {
  readonly contest: Contest;
  readonly player: CachedLeaderboardEntry;
}

/** What became of a report on this player, and the way to one. */
export function FairPlayBlock({ contest, player }: FairPlayBlockProps) {
  const say = useText();
  const navigation = useNavigation();
  const { userID, battlePoints: points, rank, banned, disqualified } = player;
  const provider = ownReportsNotifierProvider({ contestId: contest.id });
  const reports = useNotifier(provider);
  const verdict = useProvider(provider, (known) => known[userID]);
  // Undefined while no user is known; the player then counts as somebody else.
  const ownId = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  const prepared = usePreparedPage('transparencyReportPopup');
  useEffect(() => {
    // Runs when the block appears and again when it gets another notifier, not on each change of
    // the reports themselves.
    reports.refresh();
  }, [reports]);

  const { told, report } = fairPlayStatus({
    isOneself: userID === ownId,
    isOut: banned || disqualified,
    points,
    verdict,
    isAmongPlayers: contest.entry !== null,
  });
  // This hides the whole block, so even a known outcome is not told when `report` is 'absent'.
  if (report === 'absent') return null;
  const open = () =>
    navigation.push('transparencyReportPopup', {
      id: contest.id,
      userID,
      points,
      rank,
      state: contest.state,
    });
  // With a `report` other than 'offered' the button stays in view but gets no tap handler.
  return (
    <div ref={prepared} className={css.block}>
      {told && <Told told={told} />}
      <OutlinedButton width="text" onTap={report === 'offered' ? open : undefined}>
        <Picture name="things/warning.svg" className={css.sign} />
        {say('kit.report')}
      </OutlinedButton>
    </div>
  );
}

/**
 * Each value other than 'fair' and 'reported' ends in the red line. A value added to
 * `FairPlayStatus` would therefore read as disqualified until it gets a branch of its own.
 */
function Told({ told }: { readonly told: NonNullable<FairPlayStatus['told']> }) {
  const say = useText();
  if (told === 'fair') return <p className={classes(css.told, text.green)}>{say('contest.reviewed')}</p>;
  if (told === 'reported')
    return <p className={classes(css.told, text.amber)}>{say('contest.playerReported')}</p>;
  return (
    <p className={css.told}>
      <span className={text.red}>{say('contest.disqualified')}</span>
      {told === 'disqualifiedThanks' && <> | {say('contest.thanksToYou')}!</>}
    </p>
  );
}
