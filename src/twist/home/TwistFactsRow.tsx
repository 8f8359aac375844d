import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import css from './TwistFactsRow.module.css';

const facts = ['twist.minutes4', 'twist.games4', 'twist.rounds4'] as const;

/** What a show is like. One fact after the other lights up. */
export function TwistFactsRow() {
  const say = useText();
  return (
    <p className={classes(surface.cut, css.facts)}>
      {facts.map((fact) => (
        <span key={fact}>{say(fact)}</span>
      ))}
    </p>
  );
}
