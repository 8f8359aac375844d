/*
 * Shows one message at a time, the first of the list, and asks the notifier to dismiss it as soon
 * as a finger touches it. The status element stays mounted without a message, because screen
 * readers announce changes inside an element they already know.
 */
import { useNotifier, useProvider } from '../container/react.ts';
import { classes } from './classes.ts';
import { MarkupText } from './MarkupText.tsx';
import css from './Messages.module.css';
import { messagesProvider } from './messages.ts';
import { Picture } from './Picture.tsx';
import surface from './surfaces.module.css';

/** Where messages appear. The root view holds it above everything else, and it is never inert. */
export function Messages() {
  // Undefined for an empty list, which leaves the place empty.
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
          <MarkupText text={message.text} items={message.items ?? []} />
        </p>
      )}
    </div>
  );
}
