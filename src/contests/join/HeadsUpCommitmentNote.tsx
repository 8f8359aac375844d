/*
 * Draws one line of rules, with one wording for daily battles and another, which names a map, for
 * the other modes.
 */
import { classes } from '../../ui/classes.ts';
import { capitalize } from '../../ui/text/capitalize.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import type { Contest } from '../contest.ts';
import css from './notes.module.css';

/** Which matches of the outside game will count. */
export function HeadsUpCommitmentNote({ contest }: { contest: Contest }) {
  const { maps, mode } = contest;
  // Only the first map is named. An empty list or an empty name leads to the fixed text below.
  const match = maps[0]?.name;
  return (
    <p className={classes(text.small, text.soft, css.rule)}>
      <MarkupText
        text={
          mode === 'dailyBattle'
            ? ['dbHeadsUpCommitment']
            : ['headsUpCommitment', match ? capitalize(match) : 'Classic-Ranked - Erangel']
        }
        highlight={classes(text.amber, css.strong)}
      />
    </p>
  );
}
