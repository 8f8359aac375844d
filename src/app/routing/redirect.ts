import type { PageName, ParamTexts } from '../../navigation/pages.ts';
import type { AppData } from '../start/appData.ts';
import { pages } from './allPages.ts';

export interface Facts {
  readonly data: AppData | null;
  /** Undefined until the phone has answered. */
  readonly isTablet: boolean | undefined;
  readonly hasToken: boolean;
  /** The player was invited by a friend and has not yet seen the page about the reward. */
  readonly wantsCrowning: boolean;
  /** A round is being played, which only the end of the session may end. */
  readonly isPlaying: boolean;
  /** The address that was asked for at the start, until the player has got there. */
  readonly requested: string | undefined;
}

interface Decision {
  /** The address to open. The present one means: stay. */
  readonly to: string;
  /** The address from the start has been opened, or is no longer needed. */
  readonly isRequestDone?: boolean;
  /** There is a session, but its user could not be loaded. */
  readonly lacksUser?: boolean;
}

const at = (name: PageName, params: ParamTexts = {}) => pages.addressOf({ name, params });

const SPLASH = at('splash_widget');
const SIGN_IN = at('signIn');
const HOME = at('home');
const CHOOSE_NAME = at('set_username', { onboarding: 'true' });
/** Pages that make no sense for a signed-in player with a name. */
const LEFT_WITH_USER = [
  SPLASH,
  at('tabs_unsupported'),
  at('bad_network'),
  at('userLoadFailure'),
  CHOOSE_NAME,
];

/** Whether the name was given automatically, so that the player still has to choose one. */
const isGivenName = (slug: string | null) => slug === null || /Gamer[0-9]{4}/.test(slug);

/** Decides which page to open, before each navigation and after each change of the facts. */
export function redirect(address: string, facts: Facts): Decision {
  const { data, requested } = facts;
  const stay = { to: address };
  // Testers may open this page before they sign in. The page itself checks the role.
  if (pages.placeAt(address)?.name === 'developer_menu')
    return { ...stay, isRequestDone: address === requested };
  if (!data) return { to: SPLASH };
  // Only the splash waits for the answer.
  if (facts.isTablet === undefined && address === SPLASH) return stay;
  if (facts.isTablet) return { to: at('tabs_unsupported') };

  const user = data.currUser;
  if (!user && facts.hasToken) return { to: at('userLoadFailure'), lacksUser: true };
  if (!user) {
    if (address.includes(SIGN_IN)) return stay;
    return { to: SIGN_IN };
  }

  // The server can refuse the phone at any time.
  if (data.refusal && !facts.isPlaying) return { to: at('fingerPrintErrorScreen', { reason: data.refusal }) };
  if (address === at('referralCrowning')) return stay;
  if (facts.wantsCrowning) return { to: at('referralCrowning') };
  if (isGivenName(user.slug)) return { to: CHOOSE_NAME };
  const wanted = requested ?? address;
  const isOver = LEFT_WITH_USER.includes(wanted) || wanted.startsWith(SIGN_IN);
  return { to: isOver ? HOME : wanted, isRequestDone: true };
}
