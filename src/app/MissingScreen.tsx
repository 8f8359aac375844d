import { useNavigation } from '../navigation/navigation.ts';
import { Board } from '../ui/boards/Board.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './LostPage.module.css';

/** Stands in for a screen that is still to be built. */
export default function MissingScreen() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <main className={css.page}>
      <Board roomy className={css.board}>
        <h1 className={text.head}>{say('guard.notReady')}</h1>
        <OutlinedButton width="wide" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
          {say('guard.goHome')}
        </OutlinedButton>
      </Board>
    </main>
  );
}
