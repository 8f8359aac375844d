import { classes } from '../../../ui/classes.ts';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import type { Contest } from '../../contest.ts';
import { HowToPlayKey } from '../../howToPlay/HowToPlayKey.tsx';
import css from './HostedPlayersLine.module.css';

/** Above the players of a tournament that one of them has made: how points come about, or that they are checked. */
export function HostedPlayersLine({ contest }: { readonly contest: Contest }) {
  const say = useText();
  if (contest.state === 'review') {
    return <p className={classes(text.small, text.soft, css.line)}>{say('contest.review.report')}</p>;
  }
  return (
    <div className={css.line}>
      <h2 className={text.head}>{say('custom.howToEarnPoints')}</h2>
      <HowToPlayKey contest={contest} glyph="info" />
    </div>
  );
}
