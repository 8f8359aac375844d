/*
 * Shows the question that stands between the player and logging out. The popover hands its close
 * function to the question, and both buttons use it: one only closes, the other also starts logOut
 * with the container.
 */
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopover } from '../../ui/layers/showPopover.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { logOut } from './logOut.ts';

function Question({ onClose }: { onClose: () => void }) {
  // Closes first and does not wait for logOut, so the question is gone while the session is still
  // being ended.
  const say = useText();
  const container = useContainer();
  const leave = () => {
    onClose();
    logOut(container);
  };
  return (
    <>
      <h2 className={text.title}>{say('logOut.title')}</h2>
      <p>{say('logOut.question')}</p>
      <OutlinedButton kind="red" width="wide" onTap={leave}>
        {say('kit.yes')}
      </OutlinedButton>
      <OutlinedButton kind="plain" width="wide" onTap={onClose}>
        {say('kit.stay')}
      </OutlinedButton>
    </>
  );
}

/** Asks whether the player wants to leave, and lets them go. */
export const showLogOutPopup = (ref: Reader): Promise<void> =>
  showPopover(ref, (popover) => <Question onClose={popover.close} />);
