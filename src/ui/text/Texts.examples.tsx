/*
 * Sets every text of the three translations side by side, one row for each text, to compare their
 * length and look in two styles. The rows are matched by position alone, so the files must hold
 * their keys in the same order.
 */
import english from '../../../assets/translations/en-US.json';
import hindi from '../../../assets/translations/hi-IN.json';
import hinglish from '../../../assets/translations/hi-US.json';
import type { Examples } from '../examples.ts';
import { Picture } from '../pictures/Picture.tsx';
import { MarkupText } from './MarkupText.tsx';
import css from './Texts.examples.module.css';
import text from './text.module.css';

interface Tree {
  readonly [key: string]: string | Tree;
}

/**
 * Goes down into each group where it stands, so `{ a: 'x', b: { c: 'y' } }` gives x, y.
 */
const flat = (tree: Tree): string[] =>
  Object.values(tree).flatMap((entry) => (typeof entry === 'string' ? entry : flat(entry)));

const columns = [english, hindi, hinglish].map(flat);
const coin = <Picture name="rewards/bonus_coin.webp" width={16} />;

/**
 * A plain string brings no arguments, so "{0}" becomes 25 here.
 */
const sheet = (look: string | undefined) => (
  <div className={css.texts}>
    {columns[0]?.map((_, row) =>
      columns.map((column, language) => (
        <MarkupText
          // biome-ignore lint/suspicious/noArrayIndexKey: the files never change their order here.
          key={`${row} ${language}`}
          className={look}
          text={column[row]?.replace(/\{\d\}/g, '25') ?? ''}
          items={[coin]}
        />
      )),
    )}
  </div>
);

const examples: Examples = { body: () => sheet(text.body), head: () => sheet(text.head) };
export default examples;
