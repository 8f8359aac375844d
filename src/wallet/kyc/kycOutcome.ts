import { capitalize } from '../../ui/text/capitalize.ts';

export type KYCRequiredState = 'none' | 'success' | 'contactSupport' | 'failed';

interface Outcome {
  readonly step: KYCRequiredState;
  readonly message: string;
}

const BROKEN = 'Something went wrong, please try again after a few mins';

/** What an answer to the form leads to, and why. */
export function outcomeOf(answer: string): Outcome {
  if (answer === 'success') return { step: 'success', message: '' };
  const step = /kyc attempts reached/i.test(answer) ? 'contactSupport' : 'failed';
  return { step, message: messageOf(answer) };
}

function messageOf(answer: string): string {
  if (answer.includes('"msg":')) return BROKEN;
  return answer.includes('error:') ? capitalize(answer.replace('error: ', '')) : '';
}

/** Whether the PAN belongs to another player already. */
export const isPanTaken = (message: string): boolean => /pan already exist/i.test(message);
