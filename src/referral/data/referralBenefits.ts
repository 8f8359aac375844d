import { apiProvider } from '../../api/client.ts';
import { futureProvider } from '../../container/providers.ts';
import { add, type Paise } from '../../value/paise.ts';
import { referralv2Benefits } from '../operations.ts';
import type { ReferralBenefits } from '../referrals.ts';

/** What each step of a friend brings. */
export const referralBenefitsProvider = futureProvider(
  'referralBenefitsProvider',
  (ref) => ref.read(apiProvider).send(referralv2Benefits, {}),
  { keepAlive: true },
);

/** What a friend brings who takes all of them. */
export const sumOfSteps = (benefits: ReferralBenefits): Paise =>
  add(benefits.signUpReward, benefits.firstTournamentPlayedReward, benefits.firstDepositReward);
