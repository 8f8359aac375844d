/*
 * Turns a link into a target and records it as the opened route once openTarget reports success.
 */
import type { Writer } from '../../container/ref.ts';
import { linkTarget } from '../../navigation/linkTarget.ts';
import { openedRouteProvider } from '../../navigation/openedRoute.ts';
import { openTarget } from '../../navigation/openTarget.ts';

/** Opens a link that the phone hands to the app. */
export async function followLink(ref: Writer, link: string): Promise<void> {
  const target = linkTarget(link);
  const fields = { ...target.fields, fromDeepLink: 'true' };
  // The recorded target lacks the fromDeepLink mark, which only openTarget receives.
  if (await openTarget(ref, { ...target, fields })) ref.notifier(openedRouteProvider).state = target;
}
