import type { MIMO, MIMOState, MIMOType } from '../../models/wallet.ts';
import type { Sentence, TextKey, Texts } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';

/** What happens to the money, where it goes, when it is there, and how much it is. */
type Argument = 'kind' | 'place' | 'time' | 'amount';
type Line = readonly [text: TextKey, ...args: readonly Argument[]];

interface StatusLook {
  readonly ticker: Line;
  /** Read one after the other. */
  readonly title: readonly (TextKey | 'kind')[];
  readonly color: string;
  readonly icon: PictureName;
  /** On the sheet, in place of the icon. */
  readonly picture?: PictureName;
  /** On the sheet, next to the icon. */
  readonly beside?: PictureName;
  readonly figure: PictureName;
  readonly lines: readonly Line[];
  /** "again" opens the page to try once more, "help" writes to support. */
  readonly action?: 'again' | 'help';
}

const AMBER = '#f5aa38';
const RED = '#dd5353';

/** How money on its way stands, in the ticker and on the sheet that a tap opens. */
const LOOKS: Readonly<Record<MIMOState, StatusLook>> = {
  processing: {
    ticker: ['walletScreen.mimoTicketProcessing', 'kind', 'amount'],
    title: ['walletScreen.mimoProcessing'],
    color: AMBER,
    icon: 'contest/money_pouch.svg',
    figure: 'people/thumb_bust.svg',
    lines: [
      ['walletScreen.mimiOrderProcess', 'kind'],
      ['walletScreen.mimoOrderProcessing', 'time', 'place'],
    ],
  },
  longerThanUsual: {
    ticker: ['walletScreen.mimoTickerDelay', 'kind', 'amount'],
    title: ['walletScreen.mimoOops'],
    color: AMBER,
    icon: 'svgs/warning.svg',
    figure: 'people/shrug_bust.svg',
    lines: [
      ['walletScreen.mimoOrderDelay', 'kind'],
      ['walletScreen.mimoOrderProcess', 'place'],
    ],
  },
  failed: {
    ticker: ['walletScreen.mimoTicketTry', 'kind', 'amount'],
    title: ['kind', 'transactionHistory.transactionState.failed'],
    color: RED,
    icon: 'svgs/warning.svg',
    figure: 'people/sad_bust.svg',
    lines: [['walletScreen.mimoOrderFailed', 'kind']],
    action: 'again',
  },
  success: {
    ticker: ['walletScreen.mimoTickerComplete', 'kind', 'amount'],
    title: ['kind', 'walletScreen.complete'],
    color: '#4ba355',
    icon: 'contest/guarantee.svg',
    figure: 'people/cheer_bust.svg',
    lines: [
      ['walletScreen.mimoOrderSuccess', 'kind'],
      ['walletScreen.mimoOrderSuccess1', 'place'],
    ],
  },
  rejected: {
    ticker: ['walletScreen.mimoOrderReject', 'kind', 'amount'],
    title: [],
    color: RED,
    icon: 'svgs/warning.svg',
    picture: 'images/rejected.webp',
    figure: 'people/sad_bust.svg',
    lines: [['walletScreen.mimoOrderReject', 'kind', 'amount'], ['walletScreen.mimoHelp']],
    action: 'help',
  },
  review: {
    ticker: ['walletScreen.mimoTickerReview', 'kind', 'amount'],
    title: ['walletScreen.mimoWait'],
    color: '#fff',
    icon: 'contest/search.svg',
    beside: 'svgs/rules.svg',
    figure: 'people/point_bust.svg',
    lines: [
      ['walletScreen.mimoWithdrawReview', 'amount'],
      ['walletScreen.mimoTime'],
      ['walletScreen.mimoReview'],
    ],
  },
};

/** The key with which to try once more. */
export interface Again {
  /** Stands above the key. */
  readonly advice: TextKey;
  readonly text: TextKey;
  readonly route: 'addCash' | 'withdrawal';
  readonly button: 'walletAddCash' | 'walletWithdrawCash';
}

interface TypeWords {
  readonly kind: TextKey;
  readonly place: TextKey;
  readonly time: TextKey;
  readonly again: Again;
}

const WORDS: Readonly<Record<MIMOType, TypeWords>> = {
  deposit: {
    kind: 'joinDrawer.deposit',
    place: 'walletScreen.mimoWallet',
    time: 'walletScreen.mimoDepositTime',
    again: {
      advice: 'walletScreen.nothingAdded',
      text: 'walletScreen.plusCash',
      route: 'addCash',
      button: 'walletAddCash',
    },
  },
  withdrawal: {
    kind: 'walletScreen.withdrawal',
    place: 'walletScreen.mimoBank',
    time: 'walletScreen.mimoWithdrawalTime',
    again: {
      advice: 'walletScreen.mimoFailedContinue',
      text: 'walletScreen.withdrawCTA',
      route: 'withdrawal',
      button: 'walletWithdrawCash',
    },
  },
};

const ENDED_BADLY: readonly MIMOState[] = ['failed', 'rejected'];

/** Those that still matter: once the player has paid or withdrawn again, nobody has to read that it failed before. */
export const withoutOldFailures = (newestFirst: readonly MIMO[]): readonly MIMO[] =>
  newestFirst.filter(
    ({ status, type }, index) =>
      !ENDED_BADLY.includes(status) || !newestFirst.slice(0, index).some((newer) => newer.type === type),
  );

/** All that is shown of money on its way. */
export function mimoStatus(
  say: Texts,
  { status, type, rmgRupees }: Pick<MIMO, 'status' | 'type' | 'rmgRupees'>,
) {
  const { ticker, title, lines, action, ...look } = LOOKS[status];
  const words = WORDS[type];
  const fill = (argument: Argument) =>
    argument === 'amount' ? formatAmount(rmgRupees) : say(words[argument]);
  const again = action === 'again' ? words.again : undefined;
  const sentence = ([text, ...args]: Line): Sentence => [text, ...args.map(fill)];
  return {
    ...look,
    ticker: sentence(ticker),
    title: title.map((part) => say(part === 'kind' ? words.kind : part)).join(' '),
    lines: [...lines.map(sentence), ...(again ? [[again.advice] as const] : [])],
    again,
    needsHelp: action === 'help',
  };
}
