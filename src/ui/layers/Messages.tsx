import { useLayoutEffect, useRef } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { isCovered } from '../../navigation/covered.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { Picture } from '../pictures/Picture.tsx';
import { markWords } from '../text/markWords.tsx';
import css from './Messages.module.css';
import { messagesProvider } from './messages.ts';

/** Messages are shown above the buttons at the foot of the page, which they may refer to. */
function footHeight(): number {
  const topFrame = [...document.querySelectorAll('[data-frame]')].findLast((frame) => !isCovered(frame));
  return topFrame?.querySelector('footer')?.offsetHeight ?? 0;
}

/** Where messages appear. The root view holds it above everything else, and it is never inert. */
export function Messages() {
  const message = useProvider(messagesProvider, ([first]) => first);
  const messages = useNotifier(messagesProvider);
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const height = message ? footHeight() : 0;
    place.current!.style.bottom = height ? `calc(${height}px - var(--safe-bottom))` : '';
  }, [message]);
  return (
    <div ref={place} className={css.place} role="status">
      {message && (
        <p
          key={message.text}
          className={classes(surface.cut, css.note, message.kind && css[message.kind])}
          onPointerDown={() => messages.dismiss(message)}
        >
          <Picture name="identity/avatars/avatar_half_2.webp" className={classes(surface.cut, css.face)} />
          <span>{markWords(message.text)}</span>
        </p>
      )}
    </div>
  );
}
