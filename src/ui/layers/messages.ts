import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';

interface MessageOptions {
  /** How long it stays, if longer than usual. */
  readonly durationMs?: number;
  readonly kind?: 'error';
}

interface Message extends MessageOptions {
  readonly text: string;
}

/** Time enough to read a sentence. */
const LEAST_DURATION_MS = 4000;

/** The first is showing, the others wait for their turn. */
class MessagesNotifier extends Notifier<readonly Message[]> {
  build(): readonly Message[] {
    return [];
  }

  /** The same text is shown once, even if ten requests fail together. */
  add(message: Message): void {
    if (this.state.some(({ text }) => text === message.text)) return;
    this.state = [...this.state, message];
    if (this.state.length === 1) this.#dismissLater();
  }

  dismiss(message: Message): void {
    if (this.state[0] !== message) return;
    this.state = this.state.slice(1);
    this.#dismissLater();
  }

  withdraw(text: string): void {
    const [first] = this.state;
    if (first?.text === text) this.dismiss(first);
    else this.state = this.state.filter((message) => message.text !== text);
  }

  #dismissLater(): void {
    const [message] = this.state;
    if (!message) return;
    const durationMs = Math.max(LEAST_DURATION_MS, message.durationMs ?? 0);
    setTimeout(() => this.dismiss(message), durationMs);
  }
}

export const messagesProvider = notifierProvider('messagesProvider', MessagesNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** A sentence near the foot of the screen, above all else. It has no markup, and an empty one is not shown. */
export function showMessage(ref: Writer, text: string, options?: MessageOptions): void {
  if (text) ref.notifier(messagesProvider).add({ text, ...options });
}

/** Removes a message that is no longer true, for example when the player tries again. */
export function withdrawMessage(ref: Writer, text: string): void {
  ref.notifier(messagesProvider).withdraw(text);
}
