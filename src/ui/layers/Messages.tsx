import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { Picture } from '../pictures/Picture.tsx';
import { markWords } from '../text/markWords.tsx';
import css from './Messages.module.css';
import { messagesProvider } from './messages.ts';

/** Where messages appear. The root view holds it above everything else, and it is never inert. */
export function Messages() {
  const message = useProvider(messagesProvider, ([first]) => first);
  const messages = useNotifier(messagesProvider);
  return (
    <div className={css.place} role="status">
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
