/*
 * Draws the button that opens the share sheet of a contest, with a glyph and a short word or with
 * the longer text. It does not ask whether sharing is allowed, so whoever renders it has to decide
 * that. The container is taken while rendering, because a hook cannot be called from the tap.
 */
import { useContainer } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { showContestShareSheet } from './showContestShareSheet.tsx';

interface ShareKeyProps {
  readonly contest: Contest;
  /** For less room, with another key beside it. */
  readonly isShort: boolean;
}

/** Lets a player call their friends into the contest. */
export function ShareKey({ contest, isShort }: ShareKeyProps) {
  const say = useText();
  const container = useContainer();
  return (
    <OutlinedButton
      width="wide"
      button="shareContestButtonTapped"
      onTap={() => showContestShareSheet(container, contest)}
    >
      {isShort ? (
        <>
          <Glyph name="share" />
          {say('share.share')}
        </>
      ) : (
        say('share.inviteFriends')
      )}
    </OutlinedButton>
  );
}
