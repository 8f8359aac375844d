import { type CSSProperties, type ReactNode, useContext } from 'react';
import { useContainer } from '../../container/react.ts';
import { navigationProvider, PageScope } from '../../navigation/navigation.ts';
import { wait } from '../../value/wait.ts';
import { classes } from '../classes.ts';
import { GlyphKey } from '../controls/GlyphKey.tsx';
import { leaveField } from '../controls/leaveField.ts';
import { Picture, type PictureName } from '../pictures/Picture.tsx';
import { markWords } from '../text/markWords.tsx';
import text from '../text/text.module.css';
import { useText } from '../text/useText.tsx';
import { OutlinedLabel } from './badges.tsx';
import css from './PageHeader.module.css';

interface PageHeaderProps {
  readonly title?: ReactNode;
  /** Instead of closing the page. */
  readonly onBack?: () => void;
  /** In `--px`. */
  readonly height?: number;
  readonly actions?: ReactNode;
  readonly showBack?: boolean;
  /** Title and key slide in when the page opens. */
  readonly animate?: boolean;
  /** A large outlined word behind it. */
  readonly watermark?: string;
  readonly background?: PictureName;
  readonly backgroundOpacity?: number;
  /** What the lower edge fades into. */
  readonly pageColor?: string;
  /** Replaces it in landscape. */
  readonly landscape?: ReactNode;
}

/** The head of a page: the way back, the title, and what can be done to the whole page. */
export function PageHeader(props: PageHeaderProps) {
  const { title, height = 79, actions, showBack = true, animate = true, watermark, pageColor } = props;
  const say = useText();
  const back = useBack(props.onBack);
  return (
    <>
      {props.landscape && <div className={css.across}>{props.landscape}</div>}
      <header
        className={classes(css.header, animate && css.arriving, props.landscape !== undefined && css.upright)}
        style={{ '--height': height } as CSSProperties}
      >
        {props.background && (
          <Picture
            name={props.background}
            className={css.background}
            style={{ opacity: props.backgroundOpacity }}
          />
        )}
        {watermark && <OutlinedLabel text={watermark} className={css.watermark} />}
        {pageColor && <i className={css.fade} style={{ color: pageColor }} />}
        {showBack && (
          <GlyphKey
            glyph="back"
            label={say.plain('kit.back')}
            button="back"
            playsSound={false}
            vibrates={false}
            onTap={back}
            className={css.back}
          />
        )}
        <h1 className={classes(text.title, text.inked, css.title)}>
          {typeof title === 'string' ? markWords(title) : title}
        </h1>
        {actions}
      </header>
    </>
  );
}

const KEYBOARD_LEAVES_MS = 200;

/** Closes the keyboard first, so that the page below does not appear with a reduced height. */
function useBack(onBack: (() => void) | undefined): () => void {
  const container = useContainer();
  const page = useContext(PageScope);
  return async () => {
    if (onBack) return onBack();
    if (leaveField()) await wait(KEYBOARD_LEAVES_MS);
    (page?.navigation ?? container.read(navigationProvider)).pop();
  };
}
