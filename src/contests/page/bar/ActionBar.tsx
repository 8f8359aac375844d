import type { ComponentType } from 'react';
import { useRoute } from '../../../navigation/navigation.ts';
import { useServerTime } from '../../../services/clock.ts';
import { OutlinedButton } from '../../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import { EntryFeeButton } from '../../card/EntryFeeButton.tsx';
import type { Contest } from '../../contest.ts';
import { JoinNewTournament } from '../../join/JoinNewTournament.tsx';
import { LeaveButton } from '../../join/LeaveButton.tsx';
import { useWayToPlace } from '../../join/useWayToPlace.ts';
import { type BottomBar, contestView } from '../../rules/contestView.ts';
import { startsWithinHalfAnHour } from '../../rules/startText.ts';
import css from './ActionBar.module.css';

/** The foot of a contest's page: the way in and out, another contest, or what to do before the start. */
export function ActionBar({ contest }: { contest: Contest }) {
  const { bar } = contestView(contest);
  const isOnTheWay = useWayToPlace(contest) && !contest.entry;
  const isNear = useServerTime((now) => startsWithinHalfAnHour(contest.startsAt, now));
  const Content = bar && !(bar === 'startNote' && isNear) ? contents[bar] : undefined;
  const mayLeave = contest.entry && contest.mayLeave;
  if (!Content && !mayLeave) return null;
  return (
    <footer className={css.bar}>
      {Content && (isOnTheWay ? <Joining /> : <Content contest={contest} />)}
      {mayLeave && <LeaveButton contest={contest} />}
    </footer>
  );
}

interface ContentProps {
  readonly contest: Contest;
}

function EntryFee({ contest }: ContentProps) {
  const { contestSlotType } = useRoute('tournament').params;
  return <EntryFeeButton contest={contest} isWide slot={contestSlotType} />;
}

const Joining = () => <OutlinedButton width="wide">{useText()('joinDrawer.joining')}</OutlinedButton>;

const StartNote = () => (
  <p className={css.note}>
    <Picture name="svgs/headstartdo.svg" className={css.sign} />
    {useText()('contest.startAfterLive')}
  </p>
);

const contents: Readonly<Record<BottomBar, ComponentType<ContentProps>>> = {
  fee: EntryFee,
  joinNew: JoinNewTournament,
  startNote: StartNote,
};
