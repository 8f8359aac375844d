import { useNavigation } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { BuildErrorView } from '../../ui/lists/BuildErrorView.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './MissingPage.module.css';

/** Shown instead of a page that has failed, or without `problem`, for an address that does not exist. */
export function MissingPage({ problem }: { problem?: string }) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <main className={css.page}>
      <BuildErrorView problem={problem ?? say.plain('guard.noSuchPage')} />
      <OutlinedButton width="wide" button="gotToHomeScreen" onTap={() => navigation.go('home')}>
        {say('guard.goHome')}
      </OutlinedButton>
    </main>
  );
}
