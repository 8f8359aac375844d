import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { flag, or, secret, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { ReferredUser, referredUserStateProvider } from '../../referral/referredUser.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { copy } from '../../value/value.ts';
import { secureEntry } from '../session/secureEntry.ts';

/** The one-time code that was sent last. */
type AwaitedCode = RecordOf<typeof AwaitedCode>;
const AwaitedCode = record('AwaitedCode', () => ({
  /** "+91" and ten digits. */
  phoneNumber: secret(text),
  /** By the phone's clock, in milliseconds since 1970. */
  sentAt: whole,
  /** Empty when nobody has invited this person. */
  friendsCode: secret(text),
  /** The server has refused what was entered. It may take no other try either. */
  isRefused: or(flag, false),
}));

/** So long does the server accept a code. */
const VALID_FOR_MS = 10 * 60_000;

export const codeAgeMs = ({ sentAt }: AwaitedCode): number => Math.abs(Date.now() - sentAt);

/**
 * Outlives the app, which a phone may end while the player looks for the code in their messages. Each new code is one
 * of the few that the server sends.
 */
class AwaitedCodeNotifier extends Notifier<AwaitedCode | null> {
  #entry!: ReturnType<typeof secureEntry>;
  #restored: Promise<void> | undefined;

  build(): AwaitedCode | null {
    this.#entry = secureEntry(this.ref, 'awaitedCode');
    return null;
  }

  /** Takes up what an earlier run of the app has left. Never fails. */
  restore(): Promise<void> {
    this.#restored ??= this.#read();
    return this.#restored;
  }

  /** The code that may still come for this number, or for any. */
  find(phoneNumber = this.state?.phoneNumber): AwaitedCode | undefined {
    const code = this.state;
    return code && code.phoneNumber === phoneNumber && codeAgeMs(code) < VALID_FOR_MS ? code : undefined;
  }

  sent(phoneNumber: string): void {
    this.#keep(AwaitedCode({ phoneNumber, sentAt: Date.now(), friendsCode: this.#friendsCode() }));
  }

  /** The player has been back at the form, where the friend's code stands too. */
  takeFriendsCode(): void {
    if (this.state) this.#keep(copy(this.state, { friendsCode: this.#friendsCode() }));
  }

  refused(): void {
    if (this.state) this.#keep(copy(this.state, { isRefused: true }));
  }

  forget(): void {
    if (!this.state) return;
    this.state = null;
    this.#store('forgetting a phone number', this.#entry.remove());
  }

  #friendsCode(): string {
    const { status, referralCode } = this.ref.read(referredUserStateProvider);
    return status === 'valid' ? referralCode : '';
  }

  #keep(code: AwaitedCode): void {
    this.state = code;
    this.#store('keeping a phone number', this.#entry.set(JSON.stringify(AwaitedCode.write(code))));
  }

  async #store(action: string, work: Promise<void>): Promise<void> {
    await work.catch((error) => reportFailure(this.ref, action, error));
  }

  async #read(): Promise<void> {
    try {
      const stored = await this.#entry.get();
      if (!stored || this.state) return;
      this.state = AwaitedCode.read(JSON.parse(stored));
    } catch {
      // The error may quote the number.
      reportFailure(this.ref, 'reading a phone number', new Error('The awaited code cannot be read'));
      return;
    }
    const code = this.find();
    if (!code) return this.forget();
    const friend = this.ref.notifier(referredUserStateProvider);
    if (code.friendsCode && friend.state.referralCode === '')
      friend.state = ReferredUser({ referralCode: code.friendsCode, enableReferral: true });
  }
}

export const awaitedCodeProvider = notifierProvider('awaitedCodeProvider', AwaitedCodeNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
