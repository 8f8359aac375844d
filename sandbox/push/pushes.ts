import type { PushMessage } from '../../src/models/noticeOf.ts';
import type { Phone } from '../phone.ts';

/** Leads to a page of the app. All fields of a message are texts. */
export const opens = (screen: string, fields: Readonly<Record<string, string>> = {}) => ({
  open_app: '1',
  screen,
  ...fields,
});

/** By which tokens the backend reaches whom. */
export class Pushes {
  readonly #owners = new Map<string, string>();
  readonly #followers = new Map<string, Set<string>>();

  constructor(private readonly phone: Pick<Phone, 'push'>) {}

  /** A phone belongs to whoever has used it last. */
  register(token: string, userID: string): void {
    this.#owners.set(token, userID);
  }

  remove(token: string): void {
    this.#owners.delete(token);
    for (const tokens of this.#followers.values()) tokens.delete(token);
  }

  follow(topic: string, token: string, isFollowed: boolean): void {
    const tokens = this.#followers.get(topic) ?? new Set();
    this.#followers.set(topic, tokens);
    if (isFollowed) tokens.add(token);
    else tokens.delete(token);
  }

  /** Says how many phones it went to. */
  toPlayer(userID: string, message: PushMessage): number {
    const tokens = [...this.#owners].filter(([, owner]) => owner === userID).map(([token]) => token);
    return this.#send(tokens, message);
  }

  toTopic(topic: string, message: PushMessage): number {
    return this.#send([...(this.#followers.get(topic) ?? [])], message);
  }

  #send(tokens: readonly string[], message: PushMessage): number {
    for (const token of tokens) this.phone.push({ token, ...message });
    return tokens.length;
  }
}
