interface Declaration {
  readonly of: 'phone' | 'player';
  /**
   * "sessionEnd": gone as soon as the session is, whatever has ended it; "logOut": gone when the player asks to leave;
   * "nextDay": gone a day after it was written, whoever is signed in by then; "uninstall": stays as long as the app does.
   */
  readonly until: 'sessionEnd' | 'logOut' | 'nextDay' | 'uninstall';
}

/**
 * Everything that the app keeps in the phone's preferences. "*" stands for any ending. What a sign-in needs is in the
 * secure store, see `auth/secureEntry.ts`.
 */
const declared = {
  'app-init-failure-count': { of: 'phone', until: 'uninstall' },
  'previous-build': { of: 'phone', until: 'uninstall' },
  ON_NEW_VERSION_once_key: { of: 'phone', until: 'uninstall' },
  push_token: { of: 'phone', until: 'uninstall' },
  notifications_offered: { of: 'phone', until: 'uninstall' },

  app_config: { of: 'phone', until: 'logOut' },
  currentLocale: { of: 'phone', until: 'logOut' },
  fingerprint: { of: 'phone', until: 'logOut' },
  fingerprint_request_id: { of: 'phone', until: 'logOut' },
  fingerprint_time: { of: 'phone', until: 'logOut' },

  // Holds the ids of all who have read it, so that nobody is told twice.
  daily_rewards_explained: { of: 'player', until: 'uninstall' },

  ftue_state: { of: 'player', until: 'sessionEnd' },
  ftue_state_unsent: { of: 'player', until: 'sessionEnd' },
  referral_code: { of: 'player', until: 'sessionEnd' },
  cash_order_upi_id: { of: 'player', until: 'sessionEnd' },
  cash_order_upi_name: { of: 'player', until: 'sessionEnd' },
  // The deposits on their way, with the player's id: they go on when the player signs out.
  'order_in_checkout of *': { of: 'player', until: 'uninstall' },
  // From versions that kept no id.
  order_in_checkout: { of: 'player', until: 'sessionEnd' },
  // Each with the id of its player, who must not pay twice because they sign out in between.
  'sent by *': { of: 'player', until: 'nextDay' },
  // The same of a player whose id is not known yet, and from versions that kept none.
  'sent: *': { of: 'player', until: 'sessionEnd' },
  joinedContestID: { of: 'player', until: 'sessionEnd' },
  latestCrownedContestID: { of: 'player', until: 'sessionEnd' },
  seenSpecialTournaments: { of: 'player', until: 'sessionEnd' },
  followed_topics: { of: 'player', until: 'sessionEnd' },
  custom_tournament: { of: 'player', until: 'sessionEnd' },
  'reportedUser-*': { of: 'player', until: 'sessionEnd' },
  'liveTournamentPoints*': { of: 'player', until: 'sessionEnd' },
  'liveTournamentResults*': { of: 'player', until: 'sessionEnd' },
  'ONCE_PACKAGE_*': { of: 'player', until: 'sessionEnd' },
} satisfies Record<string, Declaration>;

type Declared = keyof typeof declared;

type PrefixOf<Key> = Key extends `${infer Prefix}*` ? Prefix : never;
/** What several preferences begin with. */
export type PreferencePrefix = PrefixOf<Declared>;
export type PreferenceKey = Exclude<Declared, `${string}*`> | `${PreferencePrefix}${string}`;

const rows: readonly (readonly [pattern: string, declaration: Declaration])[] = Object.entries(declared);

const fits = (pattern: string, key: string) =>
  pattern.endsWith('*') ? key.startsWith(pattern.slice(0, -1)) : key === pattern;

/** False for what only an earlier version of the app knew: nobody can tell whose it is. */
export function outlives(key: string, end: 'sessionEnd' | 'logOut'): boolean {
  const until = rows.find(([pattern]) => fits(pattern, key))?.[1].until;
  return until === 'uninstall' || until === 'nextDay' || (until === 'logOut' && end === 'sessionEnd');
}
