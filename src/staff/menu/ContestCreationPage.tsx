import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ContestTemplatesScreen } from '../contests/ContestTemplatesScreen.tsx';
import css from './tool.module.css';

export function ContestCreationPage() {
  const navigation = useNavigation();
  return (
    <div className={css.tool}>
      <OutlinedButton width="text" onTap={() => navigation.pushView(() => <ContestTemplatesScreen />)}>
        Create Contest
      </OutlinedButton>
      <OutlinedButton width="text">Create Template</OutlinedButton>
    </div>
  );
}
