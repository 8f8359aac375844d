/*
 * Offers staff a popover of actions on the show whose page is open. The tournament is read by its
 * id from the provider of its data, and whether it has a start time decides between the lobby's
 * keys and the live ones. Every key gets the popover's `close`: the actions take it as `onDone`,
 * and the key for leaving calls it itself.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { copyText } from '../../services/phone/clipboard.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { PopoverButton } from '../../ui/controls/PopoverButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { showConfirmationPopup } from '../../ui/layers/showConfirmationPopup.tsx';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { leaveShow } from '../data/leaveShow.ts';
import { tournamentDataNotifierProvider } from '../data/tournamentData.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import type { TwistTournament } from '../records.ts';
import { addBots, pauseOrResume, resetBots, startGame } from './showActions.ts';
import css from './TwistAdminMenu.module.css';

/** What staff may do to a show that they are in. It floats over the page. */
export default function TwistAdminMenu({ id }: { readonly id: string }) {
  // Just the presence of the tournament is selected here; `Menu` reads the rest when the popover
  // is open.
  const isThere = useProvider(tournamentDataNotifierProvider({ id }), ({ tournament }) => !!tournament);
  if (!isThere) return null;
  return (
    <div className={css.place}>
      <PopoverButton
        glyph="settings"
        label="Staff"
        content={({ close }) => <Menu id={id} onClose={close} />}
      />
    </div>
  );
}

function Menu({ id, onClose }: { readonly id: string; readonly onClose: () => void }) {
  const { tournament } = useProvider(tournamentDataNotifierProvider({ id }));
  // The tournament can vanish from the data while the popover is open.
  if (!tournament) return null;
  return (
    <div className={css.menu}>
      {tournament.startsAt === null ? (
        <TwistAdminLobbyMenu tournament={tournament} onClose={onClose} />
      ) : (
        <TwistAdminLiveMenu tournament={tournament} onClose={onClose} />
      )}
    </div>
  );
}

/**
 * `onClose` shuts the popover and leaves the page as it is.
 */
interface MenuProps {
  readonly tournament: TwistTournament;
  readonly onClose: () => void;
}

/**
 * The keys before a start time is set. An id that is null becomes undefined, which `CopyKey` takes
 * as nothing to copy.
 */
function TwistAdminLobbyMenu({ tournament, onClose }: MenuProps) {
  const { data: user } = useProvider(twistUserNotifierProvider);
  return (
    <>
      <ActionKey action={startGame} subject={tournament} onDone={onClose} />
      <ActionKey action={addBots} subject={tournament} onDone={onClose} kind="plain" />
      <LeaveKey label="Leave Game" tournament={tournament} onClose={onClose} />
      <ActionKey action={resetBots} subject={tournament} onDone={onClose} kind="plain" />
      <CopyKey label="Copy User Id" text={user?.id ?? undefined} />
      <CopyKey label="Copy Tournament Id" text={tournament.id ?? undefined} />
    </>
  );
}

/**
 * Once a start time is set, starting and the bots give way to pausing and resuming.
 */
const TwistAdminLiveMenu = ({ tournament, onClose }: MenuProps) => (
  <>
    <ActionKey action={pauseOrResume} subject={tournament} onDone={onClose} />
    <LeaveKey label="Leave Tournament" tournament={tournament} onClose={onClose} />
  </>
);

/** As any player leaves; staff may do so after the start, too. */
function LeaveKey({ label, tournament, onClose }: MenuProps & { readonly label: string }) {
  const container = useContainer();
  const navigation = useNavigation();
  const leave = async () => {
    // Any answer but yes, a dismissed popup included, leaves the player in the show and the
    // popover open.
    if ((await showConfirmationPopup(container, ['kit.yes', 'kit.no'])) !== 'kit.yes') return;
    onClose();
    // This is not awaited, so the page closes without waiting for the server. `leaveShow` works on
    // the container and the tournament alone and needs nothing of this page.
    leaveShow(container, tournament);
    navigation.pop();
  };
  return (
    <OutlinedButton kind="red" width="text" onTap={leave}>
      {label}
    </OutlinedButton>
  );
}

/**
 * Without a text the key has no tap handler.
 */
function CopyKey({ label, text }: { readonly label: string; readonly text: string | undefined }) {
  const container = useContainer();
  const copy = async () => {
    // The message depends on what `copyText` resolves to, so a copy that did not succeed is not
    // announced as done.
    if (text && (await copyText(container, text))) showMessage(container, 'Copied');
  };
  return (
    <OutlinedButton kind="plain" width="text" onTap={text ? copy : undefined}>
      {label}
    </OutlinedButton>
  );
}
