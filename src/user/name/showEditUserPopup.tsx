import { useProvider } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { CloseButton } from '../../ui/controls/CloseButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../currentUser.ts';
import css from './showEditUserPopup.module.css';

function EditUser({ onClose }: { onClose: () => void }) {
  const say = useText();
  const navigation = useNavigation();
  const username = useProvider(currentUserStateNotifierProvider, (user) => user?.username);
  const editName = () => {
    navigation.push('set_username');
    onClose();
  };
  return (
    <div className={css.content}>
      <h2 className={text.title}>{say('editUserScreen.selectToEdit')}</h2>
      <TrackedTapArea hasText button="setUsername" className={css.tile} onTap={editName}>
        <span className={classes(surface.well, text.head, css.value)}>
          {username}
          <Picture name="images/edit.svg" className={css.badge} />
        </span>
        <span className={text.small}>{say('editUserScreen.username')}</span>
      </TrackedTapArea>
      <CloseButton
        button="closePopup"
        properties={{ type: 'user_info_edit' }}
        className={css.close}
        onTap={onClose}
      />
    </div>
  );
}

/** Lists what players can change about themselves. */
export const showEditUserPopup = (ref: Reader): Promise<void> =>
  showPopup(ref, (popup) => <EditUser onClose={() => popup.close()} />, { width: 374, ratio: 4 / 3 });
