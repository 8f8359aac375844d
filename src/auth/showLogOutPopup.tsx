/*
 * Asks for confirmation in a popover before logging out. The popover passes its close function to
 * the question, whose single button closes it and then hands the container to logOut.
 */
import { useContainer } from '../container/react.ts';
import type { Ref } from '../container/ref.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { showPopover } from '../ui/controls/PopoverButton.tsx';
import text from '../ui/text/text.module.css';
import { logOut } from './logOut.ts';

function Question({ onClose }: { onClose: () => void }) {
  const container = useContainer();
  // The popover closes before logOut begins, and the promise of logOut is not awaited, so the
  // question does not stay open until it settles.
  const leave = () => {
    onClose();
    logOut(container);
  };
  return (
    <>
      <h2 className={text.title}>Log out?</h2>
      <p>Are you sure want to log out? You will be returned to login screen</p>
      <OutlinedButton kind="red" width="wide" onTap={leave}>
        Yes
      </OutlinedButton>
    </>
  );
}

/** Asks whether the player wants to leave, and lets them go. */
export const showLogOutPopup = (ref: Pick<Ref, 'read'>): Promise<void> =>
  showPopover(ref, (popover) => <Question onClose={popover.close} />);
