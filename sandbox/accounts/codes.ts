/*
 * Sends sign-in codes and checks them, with one entry per phone number that holds the time and
 * what is left of resends and tries. `send` starts or renews the entry, `use` counts wrong tries
 * and deletes it on success.
 */
import { MINUTE_MS } from '../../src/value/moment.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';

const CODE = '123456';
const RESENDS = 3;
const TRIES = 3;
const VALID_FOR_MS = 10 * MINUTE_MS;

interface Sent {
  readonly at: number;
  resendsLeft: number;
  retriesLeft: number;
}

/** The one-time codes that were sent to phone numbers and not used yet. */
export class Codes {
  readonly #sent = new Map<string, Sent>();

  constructor(private readonly world: World) {}

  send(phoneNumber: string): Readonly<Sent> {
    const last = this.#sent.get(phoneNumber);
    // Sent 4 minutes ago leaves 6 to wait. At zero or below the old entry no longer counts, and
    // the resends start afresh.
    const waitMs = last ? last.at + VALID_FOR_MS - this.world.now() : 0;
    const isResend = last !== undefined && waitMs > 0;
    // The first code and three resends make four; a fifth has to wait until 10 minutes after the
    // last.
    if (isResend && last.resendsLeft === 0)
      throw new Refusal(
        `You have asked for too many codes. Try again in ${Math.ceil(waitMs / MINUTE_MS)} min`,
      );
    const sent = {
      at: this.world.now(),
      resendsLeft: isResend ? last.resendsLeft - 1 : RESENDS,
      retriesLeft: TRIES,
    };
    // A resend restarts the 10 minutes and gives back the three tries.
    this.#sent.set(phoneNumber, sent);
    this.world.phone.record('messages', { to: phoneNumber, text: `${CODE} is your Tarvelin code` });
    return sent;
  }

  /** Accepts a code once, and refuses a wrong or old one. */
  use(phoneNumber: string, given: string): void {
    const sent = this.#sent.get(phoneNumber);
    if (!sent || sent.retriesLeft === 0 || this.world.now() >= sent.at + VALID_FOR_MS)
      throw new Refusal('This code has expired. Ask for a new one');
    if (given !== CODE) {
      sent.retriesLeft -= 1;
      throw new Refusal('This code is not right');
    }
    this.#sent.delete(phoneNumber);
  }
}
