import { Picture } from '../pictures/Picture.tsx';
import { useText } from '../text/useText.tsx';
import css from './BuildErrorView.module.css';

/** In place of a view that could not be drawn. */
export function BuildErrorView({ problem }: { problem: string }) {
  const say = useText();
  return (
    <div className={css.view} role="alert">
      <Picture name="things/warning.svg" width={73} />
      <p>{say('kit.broken')}</p>
      {!problem.includes('Bad') && <small>{problem}</small>}
    </div>
  );
}
