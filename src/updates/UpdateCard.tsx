/*
 * Draws the card that tells of a newer version and leads to the 'downloadApp' page. It does not
 * check itself whether there is such a version, so the view that holds it must decide when to show
 * it.
 */
import { useNavigation } from '../navigation/navigation.ts';
import { Board } from '../ui/boards/Board.tsx';
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './UpdateCard.module.css';

/** The card on home about a newer version. */
export function UpdateCard() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <Board className={css.card}>
      <Picture name="no_internet/old_phone.svg" className={css.phone} />
      <p className={classes(text.bold, css.text)}>{say('appUpdateAvailable')}</p>
      <OutlinedButton
        kind="plain"
        width="text"
        button="appUpdateViewDetails"
        onTap={() => navigation.push('downloadApp')}
      >
        {say('viewDetails')}
      </OutlinedButton>
    </Board>
  );
}
