import type { CSSProperties, ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './contestCardPieces.module.css';

interface SideStripProps {
  readonly children: ReactNode;
  readonly strip: string;
  /** A colour or a gradient. */
  readonly fill: string;
  /** In `--px`. */
  readonly height?: number;
  readonly hasStrip?: boolean;
}

/** A box with a coloured strip at its left side. */
export const CardSideStripFrame = (props: SideStripProps) => {
  const { children, strip, fill, height = 35, hasStrip = true } = props;
  const look = { '--strip': strip, '--fill': fill, '--height': height } as CSSProperties;
  return (
    <div className={classes(css.frame, hasStrip && css.strip)} style={look}>
      <div className={css.inside}>{children}</div>
    </div>
  );
};

/** Money that was won, that shines, or that can be added. */
export const MoneyPouchIcon = ({ sign }: { sign?: 'sparkle' | 'plus' }) => (
  <span className={css.pouch}>
    <Picture name="contest/money_pouch.svg" className={css.purse} />
    {sign && <b className={css[sign]}>{sign === 'plus' ? '+' : '✦'}</b>}
  </span>
);

export const LetterKBadge = () => <span className={css.letter}>K</span>;

interface SideRailProps {
  readonly rail: ReactNode;
  readonly children: ReactNode;
  /** In `--px`. */
  readonly width: number;
  readonly above?: number;
  readonly below?: number;
}

/** The content, and at its left a rail that runs along it. */
export const SideRailLayout = ({ rail, children, width, above = 19, below = 19 }: SideRailProps) => (
  <div
    className={css.withRail}
    style={{ '--rail': width, '--above': above, '--below': below } as CSSProperties}
  >
    <div className={css.rail}>{rail}</div>
    {children}
  </div>
);

/** What cannot be used now. */
export const FlaggedOverlay = ({ children, isOff }: { children: ReactNode; isOff: boolean }) =>
  isOff ? (
    <div className={css.flagged} inert>
      {children}
    </div>
  ) : (
    children
  );

/** Lets the end of something long sink into the page. `height` in `--px`. */
export const BottomFadeOverlay = (props: { children: ReactNode; isOn: boolean; height: number }) =>
  props.isOn ? (
    <div className={css.fading} style={{ '--height': props.height } as CSSProperties}>
      {props.children}
    </div>
  ) : (
    props.children
  );

/** A strip across a contest that did not take place. */
export function CancelledGameArt() {
  const say = useText();
  return (
    <span className={css.cancelled}>
      <Picture
        name="svgs/game_cancelled_text.svg"
        label={say.plain('contest.gameCancelled')}
        className={css.words}
      />
    </span>
  );
}

/** In place of the play button when the contest cannot be played any more. */
export function DisabledPlayButton() {
  const say = useText();
  return <OutlinedButton width={153}>{say('play')}</OutlinedButton>;
}
