import { RUPEES_FOR_A_FRIEND } from './referral/friends.ts';
import type { Sandbox } from './sandbox.ts';

/** In the sandbox every feature is there to be tried; the app's own defaults are more careful. */
const switches: Readonly<Record<string, string>> = Object.fromEntries(
  [
    'enable_bonus_util',
    'enable_contest_bonus_amount',
    'enable_contest_share',
    'enable_custom_contest',
    'enable_haptick_feedback',
    'enable_invite_friends',
    'enable_join_custom_contest_search',
    'enable_localization',
    'enable_referral_nudge',
    'enable_sse',
    'enable_transparency_intro',
    'enable_twist',
    'enable_upadte_username_warning',
    'tds_in_withdrawal',
  ].map((key) => [key, 'true']),
);

const seed: Readonly<Record<string, string>> = { ...switches, referral_reward: String(RUPEES_FOR_A_FRIEND) };

/** Reads a value that the app is sent. */
export type ReadConfig = (key: string) => string | undefined;

/** The backend's side of the remote configuration: the values that it sends before the app's defaults. */
export function addConfig(sandbox: Sandbox): ReadConfig {
  let values = seed;
  const change = (next: Readonly<Record<string, string>>) => {
    const keys = Object.keys({ ...values, ...next }).filter((key) => values[key] !== next[key]);
    values = next;
    if (keys.length > 0) sandbox.updates.send('config', keys);
  };
  sandbox.route('/sandbox/config', () => Response.json(values));
  sandbox.command('setConfig', ({ key, value }) => change({ ...values, [String(key)]: String(value) }));
  sandbox.command('unsetConfig', ({ key }) => {
    const { [String(key)]: _, ...rest } = values;
    change(rest);
  });
  sandbox.onReset(() => change(seed));
  return (key) => values[key];
}
