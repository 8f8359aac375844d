import type { ReactNode } from 'react';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import { equals } from '../../value/value.ts';

interface MessageOptions {
  /** How long it stays, in milliseconds. */
  readonly duration?: number;
  readonly kind?: 'error';
  /** What "~1~", "~2~", … in the text stand for. */
  readonly items?: readonly ReactNode[];
}

interface Message extends MessageOptions {
  readonly text: string;
}

const USUAL_DURATION = 4000;

/** The first is showing, the others wait for their turn. */
class MessagesNotifier extends Notifier<readonly Message[]> {
  build(): readonly Message[] {
    return [];
  }

  /** Ten requests that fail together are one sentence. */
  add(message: Message): void {
    if (this.state.some((waiting) => equals([waiting.text, waiting.items], [message.text, message.items])))
      return;
    this.state = [...this.state, message];
    if (this.state.length === 1) this.#dismissLater();
  }

  dismiss(message: Message): void {
    if (this.state[0] !== message) return;
    this.state = this.state.slice(1);
    this.#dismissLater();
  }

  #dismissLater(): void {
    const [message] = this.state;
    if (message) setTimeout(() => this.dismiss(message), message.duration ?? USUAL_DURATION);
  }
}

export const messagesProvider = notifierProvider('messagesProvider', MessagesNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** A sentence at the foot of the screen, above all else: `showMessage(ref, 'Copied')`. The text has markup. */
export const showMessage = (ref: Pick<Ref, 'notifier'>, text: string, options?: MessageOptions): void =>
  ref.notifier(messagesProvider).add({ text, ...options });

/** For words of the server and of people, whose signs are no markup. Without any there is nothing to show. */
export function showWords(ref: Pick<Ref, 'notifier'>, words: string, options?: MessageOptions): void {
  if (words) showMessage(ref, '~1~', { ...options, items: [words] });
}
