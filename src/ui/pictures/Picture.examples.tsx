import type { Examples } from '../examples.ts';
import css from './Picture.examples.module.css';
import { Picture, type PictureName } from './Picture.tsx';
import { pictures } from './pictures.ts';

const names = Object.keys(pictures) as PictureName[];
/** Small enough to be seen at the size of a line of text. */
const isIcon = (name: PictureName) => Math.max(...pictures[name]) <= 220;

const sheet = (shown: PictureName[]) => (
  <div className={css.sheet}>
    {shown.map((name) => (
      <figure key={name}>
        {[css.page, css.panel].map((ground) => (
          <div key={ground} className={ground}>
            <Picture name={name} className={css.large} label={name} />
            {isIcon(name) && <Picture name={name} width={27} />}
            {isIcon(name) && <Picture name={name} width={27} grey />}
          </div>
        ))}
        <figcaption>{name}</figcaption>
      </figure>
    ))}
  </div>
);

const familyOf = (name: PictureName) => name.slice(0, name.indexOf('/'));

/** Every picture that ships, on the colour of the page and on that of a board. */
const examples: Examples = Object.fromEntries(
  [...new Set(names.map(familyOf))].map((family) => [
    family,
    () => sheet(names.filter((name) => familyOf(name) === family)),
  ]),
);
export default examples;
