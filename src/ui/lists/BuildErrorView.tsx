import { Picture } from '../pictures/Picture.tsx';
import css from './BuildErrorView.module.css';

/** In place of a view that could not be drawn. */
export const BuildErrorView = ({ problem }: { problem: string }) => (
  <div className={css.view} role="alert">
    <Picture name="things/warning.svg" width={64} />
    <p>Uh oh! Something has gone wrong. Please restart the app and try again.</p>
    {!problem.includes('Bad') && <small>{problem}</small>}
  </div>
);
