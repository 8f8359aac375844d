import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import type { Account } from './account.ts';

/** This PAN always belongs to a person with another name. */
const OF_ANOTHER_NAME = 'AAAAA0000A';
const ATTEMPTS = 3;

/** Keeps the PAN, or refuses it in words that the app tells apart. */
export function confirmPan({ accounts }: World, account: Account, pan: string): void {
  if (pan.length !== 10) throw new Refusal('This PAN number is not valid');
  const isTaken = accounts.all().some((other) => other !== account && other.panNumber === pan);
  const reason = pan === OF_ANOTHER_NAME ? 'pan does not match name' : isTaken && 'pan already exists';
  if (!reason && account.kycRefusals < ATTEMPTS) {
    account.panNumber = pan;
    return;
  }
  account.kycRefusals += 1;
  throw new Refusal(account.kycRefusals < ATTEMPTS && reason ? reason : 'kyc attempts reached');
}
