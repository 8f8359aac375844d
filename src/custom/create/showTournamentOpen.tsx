/*
 * Celebrates a new tournament with a popup, confetti and a sound, and offers to invite players.
 * The contest has to be loaded already, because it is passed on to the share sheet as it is.
 * Closing the popup and opening the sheet are both started from the one button.
 */
import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import type { Contest } from '../../contests/contest.ts';
import { showContestShareSheet } from '../../contests/share/showContestShareSheet.tsx';
import { useOwnSounds } from '../../services/sound/sound.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { ConfettiBurst } from '../../ui/motion/ConfettiBurst.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './showTournamentOpen.module.css';

/** Tells a host that players can join their new tournament, and leads to the ways to call them. */
export const showTournamentOpen = (ref: Reader, contest: Contest): Promise<void> =>
  showPopup<void>(ref, (popup) => <TournamentOpen contest={contest} onClose={() => popup.close()} />, {
    ratio: 372 / 200,
    figure: (
      <>
        <div className={css.confetti}>
          <ConfettiBurst />
        </div>
        <Picture name="people/cheer_bust.svg" className={css.host} />
      </>
    ),
  });

/**
 * The content of the popup. It plays its sound on appearing, without a tap.
 */
function TournamentOpen({ contest, onClose }: { readonly contest: Contest; readonly onClose: () => void }) {
  const say = useText();
  const container = useContainer();
  const { play } = useOwnSounds();
  // Played in an effect, not while rendering, so that rendering again does not repeat it. It runs
  // again only if play becomes another function.
  useEffect(() => {
    play('success');
  }, [play]);
  const invite = () => {
    // The popup is closed first, so that the share sheet does not open on top of it. The sheet is
    // given the container, which does not depend on this component staying mounted.
    onClose();
    showContestShareSheet(container, contest);
  };
  return (
    <div className={css.open}>
      <h2 className={classes(text.title, css.title)}>{say('custom.isOpen')}</h2>
      <p>{say('custom.callFriends')}</p>
      <OutlinedButton width="wide" button="invitePlayersCustomContest" onTap={invite}>
        {say('custom.invitePlayers')}
      </OutlinedButton>
    </div>
  );
}
