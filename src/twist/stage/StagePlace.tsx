import { Place } from '../../ui/pictures/Place.tsx';
import css from './StagePlace.module.css';

/** The studio itself. It fills the screen, whatever its shape. */
export const StagePlace = () => <Place name="places/stage.webp" fade={0} className={css.place} />;
