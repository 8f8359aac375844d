/*
 * Picks what stands at the foot of a contest's page and puts the keys to share and to leave beside
 * it. `contestView` names the bar, and the table `contents` turns that name into a component.
 * Being on the way to a place comes before the table. `ActionBar` also keeps two memories for its
 * contents: when it was first rendered, and whether a way in stood here lately. With nothing to
 * show it renders no footer, but its hooks go on running.
 */
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { useContainer } from '../../../container/react.ts';
import { tells } from '../../../models/kit/partial.ts';
import { useNavigation, useRoute } from '../../../navigation/navigation.ts';
import { useSwitch } from '../../../services/config/config.ts';
import { readServerNow, useServerTime } from '../../../services/time/clock.ts';
import { OutlinedButton } from '../../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { EntryFeeButton } from '../../card/EntryFeeButton.tsx';
import type { Contest } from '../../contest.ts';
import { useIsHost } from '../../data/useIsHost.ts';
import { filmsOf } from '../../howToPlay/filmsOf.ts';
import { PlayFilmsKey } from '../../howToPlay/PlayFilmsKey.tsx';
import { ClosedReason } from '../../join/ClosedView.tsx';
import { HeadsUpCommitmentNote } from '../../join/HeadsUpCommitmentNote.tsx';
import { JoinNewTournament } from '../../join/JoinNewTournament.tsx';
import { LeaveButton } from '../../join/LeaveButton.tsx';
import { useWayToPlace } from '../../join/useWayToPlace.ts';
import { type BottomBar, contestView } from '../../rules/contestView.ts';
import { startsWithinHalfAnHour } from '../../rules/startText.ts';
import { ShareKey } from '../../share/ShareKey.tsx';
import { showContestShareSheet } from '../../share/showContestShareSheet.tsx';
import { useMayShare } from '../../share/useMayShare.ts';
import css from './ActionBar.module.css';
import { StartCall } from './StartCall.tsx';

/** Somebody may go on tapping so long where the key to join was. */
const FINGER_STAYS_FOR_MS = 60_000;

/** The foot of a contest's page: the way in and out, another contest, or what to do before the start. */
export function ActionBar({ contest }: { contest: Contest }) {
  const container = useContainer();
  // The function form reads the clock once, on the first render. `StartCall` measures from this
  // moment, so it must not move on with later renders.
  const [openedAt] = useState(() => readServerNow(container));
  const { bar, body } = contestView(contest, useIsHost(contest));
  // An entry ends the joining, even if `useWayToPlace` still says yes.
  const isOnTheWay = useWayToPlace(contest) && !contest.entry;
  // Counts 'fee' even when the button is on the wide card and not here.
  const mayTapOn = useMayTapOn(isOnTheWay || bar === 'fee');
  const isAcross = useSwitch('enable_contest_landscape_screen');
  // The wide card of a contest that can be joined has the entry-fee button itself.
  const isOnCard = bar === 'fee' && body === 'joinable' && isAcross;
  // With 'fee', 'joinable' and the switch on, this is undefined and the card has the button. With
  // the switch off the same contest gets `EntryFee`.
  const Content: ComponentType<ContentProps> | undefined = isOnTheWay
    ? Joining
    : bar && !isOnCard
      ? contents[bar]
      : undefined;
  // A list, which fills the page until it has loaded, does not tell.
  const mayLeave = contest.entry && tells(contest, 'mayLeave') && contest.mayLeave;
  const mayInvite = useMayShare(contest);
  if (!Content && !mayLeave && !mayInvite) return null;
  return (
    <footer className={css.bar}>
      {Content && <Content contest={contest} openedAt={openedAt} mayTapOn={mayTapOn} />}
      {mayInvite && <ShareKey contest={contest} isShort={Boolean(mayLeave)} />}
      {mayLeave && <LeaveButton contest={contest} />}
    </footer>
  );
}

/** `isWayIn`: the key to join or "Joining" stands at the foot now. */
function useMayTapOn(isWayIn: boolean): boolean {
  // A page opened on a contest without a way in starts with `false`, so it need not wait before it
  // offers another contest.
  const [mayTapOn, setMayTapOn] = useState(isWayIn);
  useEffect(() => {
    if (isWayIn) {
      setMayTapOn(true);
      return undefined;
    }
    // When 'fee' turns into 'joinNew', the reason for closing stands for 60 seconds before the key
    // to another contest replaces it.
    const timer = setTimeout(() => setMayTapOn(false), FINGER_STAYS_FOR_MS);
    // If the way in returns within that time, the timer must go, or it would set `false` while the
    // key is there.
    return () => clearTimeout(timer);
  }, [isWayIn]);
  return mayTapOn;
}

/**
 * All contents are given the same props, so that the table can be rendered without knowing which
 * one it holds. Each takes what it needs.
 */
interface ContentProps {
  readonly contest: Contest;
  /** When the page was opened, in the server's time. */
  readonly openedAt: number;
  /** The key to join or "Joining" stood here a moment ago. */
  readonly mayTapOn: boolean;
}

function EntryFee({ contest }: ContentProps) {
  const { contestSlotType } = useRoute('tournament').params;
  return <EntryFeeButton contest={contest} isWide slot={contestSlotType} />;
}

/**
 * Has no `onTap`: it fills the place of the key and starts nothing.
 */
const Joining = () => <OutlinedButton width="wide">{useText()('joinDrawer.joining')}</OutlinedButton>;

const Note = ({ children }: { children: ReactNode }) => (
  <div className={css.note}>
    <Picture name="svgs/headstartdo.svg" className={css.sign} />
    <div>{children}</div>
  </div>
);

function StartNote({ contest }: ContentProps) {
  const say = useText();
  // Asked of the server's time, so a phone with a wrong clock does not get the wrong note.
  const isNear = useServerTime((now) => startsWithinHalfAnHour(contest.startsAt, now));
  return (
    <div className={css.start}>
      <Note>{say(isNear ? 'contest.getReady' : 'contest.startAfterLive')}</Note>
      <PlayFilmsKey contest={contest} type="contest_detail" />
    </div>
  );
}

/**
 * `role="status"` lets a screen reader tell the change without moving the focus. The list for
 * `StartCall` is new on each render, which does no harm, as it goes by the joined ids.
 */
const PlayNote = ({ contest, openedAt }: ContentProps) => (
  <Note>
    <p role="status" className={text.bold}>
      {useText()('contest.startNow')}
    </p>
    <HeadsUpCommitmentNote contest={contest} />
    <StartCall contests={[contest]} waitsSince={openedAt} />
  </Note>
);

/** Nothing that leads away comes up where a finger was joining. */
const JoinNew = ({ contest, mayTapOn }: ContentProps) =>
  mayTapOn ? <ClosedReason contest={contest} /> : <JoinNewTournament />;

function InvitePlayers({ contest }: ContentProps) {
  const container = useContainer();
  return (
    <OutlinedButton
      width="wide"
      button="invitePlayersCustomContest"
      onTap={() => showContestShareSheet(container, contest)}
    >
      {useText()('custom.invitePlayers')}
    </OutlinedButton>
  );
}

function Play({ contest }: ContentProps) {
  // The films travel as the third argument of `push`, beside the route's empty params.
  const navigation = useNavigation();
  return (
    <OutlinedButton
      width="wide"
      button="howToPlayInfo"
      properties={{ type: 'contest_detail' }}
      onTap={() => navigation.push('howToPlay', {}, filmsOf(contest))}
    >
      {useText()('play')}
    </OutlinedButton>
  );
}

/**
 * The `Record` makes the compiler ask for a component for every `BottomBar`. The table stands
 * outside `ActionBar` so that the components keep their identity. If they were made during a
 * render, React would mount them anew each time and lose their state.
 */
const contents: Readonly<Record<BottomBar, ComponentType<ContentProps>>> = {
  fee: EntryFee,
  joinNew: JoinNew,
  startNote: StartNote,
  playNote: PlayNote,
  invite: InvitePlayers,
  play: Play,
};
