import type { Ref } from '../container/container.ts';
import { provider } from '../container/providers.ts';

export type SoundEvent =
  'buttonTap' | 'keypadTyping1' | 'keypadTyping2' | 'bonusToWallet' | 'error' | 'crowning';

/** Ends this one playing of an effect. */
export type StopSound = () => Promise<void>;

export class SoundEffectService {
  constructor(readonly ref: Ref) {}

  /** Never fails. */
  play =
    async (_event: SoundEvent): Promise<StopSound> =>
    async () => {};
  /** The music is silent until the effect has ended or was stopped. */
  playWithMusicMuted = (event: SoundEvent): Promise<StopSound> => this.play(event);
  stopAll = async (): Promise<void> => {};
}

export const soundEffectServiceProvider = provider(
  'soundEffectServiceProvider',
  (ref) => new SoundEffectService(ref),
  { keepAlive: true },
);
