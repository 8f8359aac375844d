import type { Writer } from '../container/ref.ts';
import { type Json, json } from '../models/kit/kinds.ts';
import { openTarget, pageTarget } from '../navigation/openTarget.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { awardCredits } from './awardCredits.ts';

function fieldsOf(ref: Writer, payload: string): Json {
  if (!payload) return {};
  try {
    return json.read(JSON.parse(payload));
  } catch (error) {
    reportFailure(ref, 'firebase messaging json decoding', error);
    return {};
  }
}

/** Handles a tap on a notification. No address leads here. */
export async function openNotification(ref: Writer, payload: string): Promise<void> {
  const { open_app: opensApp, screen, follow_link: link, credit, ...fields } = fieldsOf(ref, payload);
  // The rest may name somebody.
  const told = {
    type: typeof fields.type === 'string' ? fields.type : null,
    screen: typeof screen === 'string' ? screen : null,
  };
  // Without a player, the app has just been started by the tap.
  if (!ref.read(currentUserStateNotifierProvider)) trackEvent(ref, 'notificationOpenedApp', told);
  trackEvent(ref, 'notificationClicked', told);
  const credits = Number(credit);
  // An empty field counts as missing.
  if (Number.isInteger(credits) && credits > 0) awardCredits(ref, credits);
  if (typeof link === 'string') {
    // Another app on the phone can make up a tap, and name itself as the payee.
    if (URL.parse(link)?.protocol !== 'upi:') await openTarget(ref, link);
  } else if (opensApp !== undefined && typeof screen === 'string')
    await openTarget(ref, { page: screen, fields });
  // "Tap here to see how you did": home shows the contest that has just ended.
  else if (fields.message === 'shard-generated') await openTarget(ref, pageTarget('home'));
}
