import { type Contest, factsOf } from '../../contests/model/contestFacts.ts';
import { useText } from '../../services/localization.ts';
import { capitalize } from '../../ui/capitalize.ts';
import { classes } from '../../ui/classes.ts';
import { MarkupText } from '../../ui/MarkupText.tsx';
import text from '../../ui/text.module.css';
import css from './notes.module.css';

/** Which matches of the outside game will count. */
export function HeadsUpCommitmentNote({ contest }: { contest: Contest }) {
  const say = useText();
  const { config, mode } = factsOf(contest);
  const match = config.supportedGameModeMaps[0]?.name;
  return (
    <p className={classes(text.small, text.soft, css.rule)}>
      <MarkupText
        text={
          mode === 'dailyBattle'
            ? say('dbHeadsUpCommitment')
            : say('headsUpCommitment', match ? capitalize(match) : 'Classic-Ranked - Erangel')
        }
        highlight={classes(text.amber, css.strong)}
      />
    </p>
  );
}
