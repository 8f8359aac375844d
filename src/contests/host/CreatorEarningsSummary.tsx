/*
 * Shows the host's earnings as one large amount on a decorated board. The amount comes from
 * useHostEarnings, which gives the locally computed share until the server's figure for the same
 * number of players is there, so there is no loading state here. That hook is called inside the
 * markup, which is sound as long as no condition is put around it.
 */
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import css from './earnings.module.css';
import { useHostEarnings } from './hostEarnings.ts';

/** What a finished tournament has brought its host, to the paisa. */
export function CreatorEarningsSummary({ contest }: { readonly contest: Contest }) {
  const say = useText();
  return (
    <Board className={css.summary}>
      <Picture name="places/roofs_left.svg" className={classes(surface.cut, css.place)} />
      <Picture name="things/pouch.svg" className={css.pouch} />
      <Tag kind="amber">{say('custom.yourEarnings')}</Tag>
      <p className={classes(text.inked, text.green)}>
        <Money amount={useHostEarnings(contest)} size="prize" />
      </p>
    </Board>
  );
}
