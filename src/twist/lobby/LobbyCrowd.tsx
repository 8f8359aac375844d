import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import css from './LobbyCrowd.module.css';

/** In the order in which they come, with their places in the width of the crowd. The player is always one of them. */
const faces = [
  ['ravi', 54, 'front'],
  ['meera', 35, 'front'],
  ['kabir', 46, 'back'],
  ['isha', 74, 'front'],
  ['dev', 16, 'front'],
  ['zoya', 64, 'back'],
  ['joseph', 26, 'back'],
  ['arun', 84, 'back'],
  ['lata', 6, 'back'],
] as const satisfies readonly (readonly [string, number, 'front' | 'back'])[];

const faceOf = (who: string) => `twist_tournaments/${who}.svg` as PictureName;
export const facePictures = faces.map(([who]) => faceOf(who));

/** As many faces as players, as far as there is room. A new one steps in. */
export const LobbyCrowd = ({ count }: { readonly count: number }) => (
  <div className={css.crowd}>
    {faces.slice(0, Math.max(1, count)).map(([who, place, row]) => (
      <span key={who} className={css[row]} style={{ left: `${place}%` }}>
        <Picture name={faceOf(who)} className={css.face} />
      </span>
    ))}
  </div>
);
