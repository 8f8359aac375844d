import { holdsPhrase } from '../../api/serverPhrases.ts';
import type { Texts } from '../../services/language/localization.ts';
import { capitalize } from '../../ui/text/capitalize.ts';

export type KYCRequiredState = 'none' | 'success' | 'contactSupport' | 'failed';

interface Outcome {
  readonly step: KYCRequiredState;
  readonly message: string;
}

/** What an answer to the form leads to, and why. */
export function outcomeOf(answer: string, say: Texts): Outcome {
  if (answer === 'success') return { step: 'success', message: '' };
  const step = holdsPhrase(answer, 'noKycAttemptsLeft') ? 'contactSupport' : 'failed';
  return { step, message: messageOf(answer, say) };
}

function messageOf(answer: string, say: Texts): string {
  if (answer.includes('"msg":')) return say('kyc.broken');
  return answer.includes('error:') ? capitalize(answer.replace('error: ', '')) : '';
}

/** A refusal as the player reads it: the commonest one in their language, all others in the server's words. */
export const refusalWords = (message: string, say: Texts): string =>
  holdsPhrase(message, 'panIsTaken') ? say('panAlreadyExist') : message;
