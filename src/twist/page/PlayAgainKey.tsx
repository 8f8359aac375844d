/*
 * Draws a button that goes back a page or, failing that, home. It joins no tournament by itself.
 */
import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';

/** Leads back to where the next tournament is chosen. */
export function PlayAgainKey() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <OutlinedButton button="playAgain" width={148} onTap={() => navigation.popOrGoHome()}>
      {say('twist.playAgain')}
    </OutlinedButton>
  );
}
