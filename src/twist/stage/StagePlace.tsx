import { Place } from '../../ui/pictures/Place.tsx';
import css from './StagePlace.module.css';

/** The background of all show pages. It fills any screen. */
export const StagePlace = () => <Place name="places/stage.webp" fade={0} className={css.place} />;
