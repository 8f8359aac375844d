import type { PageName, ParamTexts } from '../../navigation/pages.ts';
import type { AppData } from '../start/appData.ts';
import { pages } from './allPages.ts';

export interface Facts {
  readonly data: AppData | null;
  /** Undefined until the phone has answered. */
  readonly isTablet: boolean | undefined;
  readonly hasToken: boolean;
  /** A friend has brought this player, who has still to hear of the reward. */
  readonly wantsCrowning: boolean;
  /** The address at which this run was opened, until the player was led there. */
  readonly first: string | undefined;
}

interface Decision {
  /** Where to be instead. The present address means: stay. */
  readonly to: string;
  /** What the run was asked to open has had its turn. */
  readonly isFirstDone?: boolean;
  /** There is a session, but its user could not be loaded. */
  readonly lacksUser?: boolean;
}

const at = (name: PageName, params: ParamTexts = {}) => pages.addressOf({ name, params });

const SPLASH = at('splash_widget');
const SIGN_IN = at('signIn');
const HOME = at('home');
const CHOOSE_NAME = at('set_username', { onboarding: 'true' });
/** Left as soon as there is a user with a name. */
const LEFT_WITH_USER = [
  SPLASH,
  at('tabs_unsupported'),
  at('bad_network'),
  at('userLoadFailure'),
  CHOOSE_NAME,
];

/** A name that was given automatically, so the player still has to choose one. */
const isGivenName = (slug: string | null) => slug === null || /Gamer[0-9]{4}/.test(slug);

/** Decides, before each navigation and after each change of the facts, which page is the right one. */
export function redirect(address: string, facts: Facts): Decision {
  const { data, first } = facts;
  const stay = { to: address };
  // Whoever tries out the app may do so before he signs in. The page itself turns others away.
  if (pages.placeAt(address)?.name === 'developer_menu') return { ...stay, isFirstDone: address === first };
  if (!data) return { to: SPLASH };
  // Only the start waits for the answer: whoever is past the splash stays where he is.
  if (facts.isTablet === undefined && address === SPLASH) return stay;
  if (facts.isTablet) return { to: at('tabs_unsupported') };

  const user = data.currUser;
  if (!user && facts.hasToken) return { to: at('userLoadFailure'), lacksUser: true };
  if (!user) {
    if (address.includes(SIGN_IN)) return stay;
    return { to: SIGN_IN };
  }

  if (address === at('referralCrowning')) return stay;
  if (facts.wantsCrowning) return { to: at('referralCrowning') };
  if (isGivenName(user.slug)) return { to: CHOOSE_NAME };
  // The server may refuse the phone long after the start.
  if (data.refusal) return { to: at('fingerPrintErrorScreen', { reason: data.refusal }) };
  const wanted = first ?? address;
  const isOver = LEFT_WITH_USER.includes(wanted) || wanted.startsWith(SIGN_IN);
  return { to: isOver ? HOME : wanted, isFirstDone: true };
}
