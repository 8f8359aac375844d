/*
 * Takes a player out of a contest after a confirmation. LeaveButton opens a sheet with
 * LeaveDialog, and only the dialog calls leaveContest. Whether a leave is running is read from the
 * shared underWayProvider under the key leavingOf(id), not from local state, so the button can
 * show it after the dialog has gone.
 */
import { useEffect, useEffectEvent } from 'react';
import { underWayProvider } from '../../api/sendOnce.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { MapChip } from '../card/CardHeader.tsx';
import { StartTime } from '../card/StartTime.tsx';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import { hasPaid } from '../rules/prizes.ts';
import css from './LeaveButton.module.css';
import { followEarlierLeave, leaveContest, leavingOf } from './leave.ts';

/** The way out of a contest that has not begun. */
export function LeaveButton({ contest }: { contest: Contest }) {
  const say = useText();
  const showSheet = useAppBottomSheet();
  const container = useContainer();
  const { id } = contest;
  const isBusy = useProvider(underWayProvider, (underWay) => underWay.has(leavingOf(id)));
  // React takes what an effect returns for its cleanup, so void discards the result of the call.
  useEffect(() => void followEarlierLeave(container, id), [container, id]);
  return (
    <OutlinedButton
      kind="plain"
      width="wide"
      busy={isBusy}
      onTap={() => showSheet((sheet) => <LeaveDialog contest={contest} onStay={() => sheet.close()} />)}
    >
      {say('leaveContest.leave')}
    </OutlinedButton>
  );
}

function LeaveDialog({ contest, onStay }: { contest: Contest; onStay: () => void }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  // The contest may begin while the player thinks about it.
  const { mayLeave } = useNewest(contest);
  // Keeps onStay out of the dependencies. The effect runs on mount and when mayLeave changes, so a
  // dialog opened too late closes at once.
  const stay = useEffectEvent(onStay);
  useEffect(() => {
    if (!mayLeave) stay();
  }, [mayLeave]);
  // Goes home without waiting for the leave to finish.
  const leave = () => {
    leaveContest(container, contest);
    navigation.go('home');
  };
  // The amount and the promise of a refund both depend on hasPaid, so an entry that was not paid
  // for shows neither. The amount is what was taken, not the price of the contest.
  return (
    <section className={css.dialog}>
      <h2 className={text.title}>{say('leaveContest.title')}</h2>
      <Picture name="contest_game/bgmi_leave.webp" className={css.player} />
      <p className={classes(text.bold, css.taunt)}>{say('leaveContest.taunt')}</p>
      <p className={css.contest}>
        <MapChip contest={contest} />
        {contest.startsAt && <StartTime startsAt={contest.startsAt} />}
        {hasPaid(contest) && <Money amount={contest.fee.taken} />}
      </p>
      {hasPaid(contest) && <p className={text.soft}>{say('leaveContest.refund')}</p>}
      <OutlinedButton kind="red" width="wide" button="leaveContest" onTap={leave}>
        {say('leaveContest.leave')}
      </OutlinedButton>
      <OutlinedButton kind="plain" width="wide" onTap={onStay}>
        {say('kit.stay')}
      </OutlinedButton>
    </section>
  );
}
