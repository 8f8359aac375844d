/*
 * Takes the sign-in form from the typed number to the page for the code. Both returned handlers
 * run through one wrapper that locks the form, awaits the work and passes on the text it resolves
 * to, which is empty where there is nothing to tell. The way with a friend's code waits for the
 * check of that code and then joins the plain request. The number is read from the container when
 * the work runs, not taken from a render.
 */
import { useState } from 'react';
import { useContainer, useListen, useNotifier, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { showMessage, withdrawMessage } from '../../ui/layers/messages.ts';
import { copy } from '../../value/value.ts';
import { awaitedCodeProvider } from './awaitedCode.ts';
import { referralCodeEntryProvider } from './referralCodeEntry.ts';
import { signInNotifierProvider } from './signIn.ts';
import { isWholeNumber } from './signInRules.ts';
import { typedNumberProvider } from './typedNumber.ts';

/** Has a code sent to the typed number and opens the page for it. Whatever comes of it, the form is there again. */
export function useRequestCode() {
  const container = useContainer();
  const navigation = useNavigation();
  const friendsCode = useNotifier(referralCodeEntryProvider);
  const say = useProvider(textsProvider);
  const [isBusy, setBusy] = useState(false);
  // The message is withdrawn by its text, so the key here must stay the one that request()
  // returns.
  useListen(typedNumberProvider, () => withdrawMessage(container, say('signIn.numberNeeded')));
  useListen(referralCodeEntryProvider, () => withdrawMessage(container, say('signIn.invalidCode')));

  async function request(): Promise<string> {
    const digits = container.read(typedNumberProvider);
    if (!isWholeNumber(digits)) return say('signIn.numberNeeded');
    if (!container.read(remoteConfigServiceProvider).getBool('enable_login_with_phone')) {
      return say('signIn.phoneDisabled');
    }
    const phoneNumber = `+91${digits}`;
    const awaited = container.notifier(awaitedCodeProvider);
    // With no awaited code for this number, or a refused one, a new one is requested; one that is
    // still open is used again without a request.
    const needsNew = awaited.find(phoneNumber)?.isRefused ?? true;
    if (needsNew && (await container.notifier(signInNotifierProvider).requestOtp(false, phoneNumber)))
      trackEvent(container, 'otpRequested');
    // Where the server sends no other, the last one may still be good.
    else if (awaited.find(phoneNumber)) awaited.takeFriendsCode();
    else return '';
    // The user may have left the form while the request ran, and then the page for the code must
    // not open over another one.
    if (navigation.isOnTop('signIn')) navigation.push('otp', {}, { phoneNumber });
    return '';
  }

  /** A friend's code that is still being checked counts, so it is waited for. */
  async function requestWithFriend(): Promise<string> {
    const friend = container.notifier(referredUserStateProvider);
    if (friendsCode.state.trim() === '') friend.state = copy(friend.state, { enableReferral: false });
    // A number that is not whole is reported at once, without waiting for the friend's code.
    if (!isWholeNumber(container.read(typedNumberProvider))) return request();
    const problem = await friendsCode.settle();
    // Read only after settle(), since the check under way can still change the status.
    if (friend.state.status === 'invalid') return say('signIn.invalidCode');
    return problem || request();
  }

  const busily = (work: () => Promise<string>) => async () => {
    if (isBusy) return;
    leaveField();
    setBusy(true);
    // Unlocks the form also when the work throws; the error then goes on to the caller, and
    // showMessage is not reached.
    const problem = await work().finally(() => setBusy(false));
    showMessage(container, problem);
  };

  return { isBusy, onDone: busily(request), onContinue: busily(requestWithFriend) };
}
