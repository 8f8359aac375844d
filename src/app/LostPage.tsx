import { useNavigation } from '../services/navigation.ts';
import { BuildErrorView } from '../ui/BuildErrorView.tsx';
import { OutlinedButton } from '../ui/OutlinedButton.tsx';
import css from './LostPage.module.css';

/** In place of a page that is not there or cannot be shown. */
export function LostPage({ problem }: { problem: string }) {
  const navigation = useNavigation();
  return (
    <main className={css.page}>
      <BuildErrorView problem={problem} />
      <OutlinedButton width="wide" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
        Go home
      </OutlinedButton>
    </main>
  );
}
