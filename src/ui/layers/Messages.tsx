import { useLayoutEffect, useRef } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { isCovered } from '../../navigation/covered.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { isStrayTap } from '../controls/isStrayTap.ts';
import { boxIn } from '../hints/boxIn.ts';
import { Picture } from '../pictures/Picture.tsx';
import { stageElement } from '../stageElement.ts';
import { markWords } from '../text/markWords.tsx';
import css from './Messages.module.css';
import { messagesProvider } from './messages.ts';

/** Feet of pages, and keys for the next step. */
const KEYS = `footer, [data-foot], .${surface.wide}`;

/** How far above the foot of the stage a message of this height covers no key that the player needs next. */
function roomBelow(height: number): number {
  const stage = stageElement();
  const frames = [...document.querySelectorAll<HTMLElement>('[data-frame]')];
  const top = frames.findLast((frame) => !isCovered(frame)) ?? stage;
  const keys = [...top.querySelectorAll(KEYS)]
    .filter((key) => !key.closest('[aria-hidden=true]'))
    // A page that is still moving in fills the stage soon.
    .map((key) => boxIn(top, key))
    .sort((one, other) => other.y + other.height - (one.y + one.height));
  let floor = stage.offsetHeight;
  for (const { y, height: size } of keys) if (y < floor && y + size > floor - height) floor = y;
  return Math.min(stage.offsetHeight - floor, stage.offsetHeight - height);
}

/** Where messages appear. The root view holds it above everything else, and it is never inert. */
export function Messages() {
  const message = useProvider(messagesProvider, ([first]) => first);
  const messages = useNotifier(messagesProvider);
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!message) return;
    const { style, offsetHeight } = place.current!;
    const settle = () => {
      style.bottom = `${roomBelow(offsetHeight)}px`;
    };
    settle();
    // While it is read, another page or a cover may come, whose keys follow and move into their place.
    let cancel = () => {};
    const settleAgain = () => {
      cancel();
      cancel = afterPaint(settle);
    };
    const stage = stageElement();
    const views = new MutationObserver(settleAgain);
    views.observe(stage, {
      subtree: true,
      childList: true,
      attributeFilter: ['aria-hidden', 'inert'],
    });
    stage.addEventListener('animationend', settleAgain);
    return () => {
      stage.removeEventListener('animationend', settleAgain);
      cancel();
      views.disconnect();
    };
  }, [message]);
  return (
    <div ref={place} className={css.place} role="status">
      {message && (
        // biome-ignore lint/a11y/useKeyWithClickEvents: it goes by itself, too.
        <p
          key={message.text}
          className={classes(surface.cut, css.note, message.kind && css[message.kind])}
          onClick={(event) => !isStrayTap(event) && messages.dismiss(message)}
        >
          <Picture name="identity/avatars/avatar_half_2.webp" className={classes(surface.cut, css.face)} />
          <span>{markWords(message.text)}</span>
        </p>
      )}
    </div>
  );
}
