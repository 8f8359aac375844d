/*
 * Turns the player's recent transactions and the totals of all players into pages of one carousel.
 * `Strip` waits for both sources, but only the transactions can make it vanish by failing: without
 * totals `figuresOf` gives an empty list and the records stand alone. Each record becomes a
 * `Transaction`, whose status is worked out against the server's time and whose tap opens the
 * status sheet.
 */
import { type ReactNode, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { MIMO, MIMOState } from '../../models/wallet.ts';
import { useSwitch } from '../../services/config/config.ts';
import type { Sentence, Texts } from '../../services/language/localization.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Carousel } from '../../ui/lists/Carousel.tsx';
import { PageDots } from '../../ui/lists/PageDots.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { compactAmountIn } from '../../ui/text/formatAmount.ts';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { copy } from '../../value/value.ts';
import { type GlobalStatsForAppState, globalStatsForAppNotifierProvider } from '../balance/globalStats.ts';
import { statusAt } from '../balance/isLate.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import css from './MIMOTicker.module.css';
import { mimoStatus, withoutOldFailures } from './mimoStatus.ts';
import { showMIMOStatusSheet } from './showMIMOStatusSheet.tsx';
import { useFollowMimos } from './useFollowMimos.ts';

/** The player's last deposits and withdrawals as they settle, between figures of all players. */
export function MIMOTicker() {
  const isOn = useSwitch('enable_mimo_transaction_ticker');
  // A component of its own, so that its hooks, and with them the following of transactions, run
  // only while the switch is on.
  return isOn && <Strip />;
}

function Strip() {
  const say = useText();
  // Reported by the carousel. The dots limit it to the last item, since the list can shrink: page
  // 5 of six items becomes index 3 when four are left.
  const [page, setPage] = useState(0);
  const recent = useProvider(getLastThreeTransactionProvider);
  const stats = useProvider(globalStatsForAppNotifierProvider);
  // Stands before the early returns, as hooks must, so it also runs while there is nothing to show
  // yet.
  useFollowMimos();
  // Only an error without data hides the strip. With data at hand, a later error leaves the
  // records on view.
  if (!recent.data && recent.status === 'error') return null;
  // Its place is kept, so that nothing below it moves when it comes.
  if (!recent.data || stats.kind === 'loading') return <div className={css.place} />;

  // The first record is set apart, because the figures go between it and the others. With no
  // records left, `latest` is undefined and is filtered out below.
  const [latest, ...earlier] = withoutOldFailures(recent.data).map((mimo) => (
    <Transaction key={mimo.id} mimo={mimo} />
  ));
  // Three records and three figures give six pages: the first record, the three figures, then the
  // other two records.
  const items = [latest, ...figuresOf(say.plain, stats), ...earlier].filter((item) => item !== undefined);
  if (items.length === 0) return null;
  return (
    <div className={css.place}>
      <Board kind="lift">
        <Carousel
          items={items}
          label={say.plain('walletScreen.txStatus')}
          endless={false}
          advanceEveryMs={4000}
          onPageChange={setPage}
          className={css.pages}
        />
      </Board>
      {items.length > 1 && <PageDots count={items.length} index={Math.min(page, items.length - 1)} />}
    </div>
  );
}

/** Drawn in the usual colours. */
const USUAL: readonly MIMOState[] = ['processing', 'failed', 'success'];

function Transaction({ mimo }: { mimo: MIMO }) {
  const container = useContainer();
  const say = useText();
  // Worked out again as the server's time moves on, so a record can change its look without being
  // read anew.
  const status = useServerTime((now) => statusAt(mimo, now));
  // The derived status goes into a copy used for the icon and the words. The tap hands the record
  // itself to the sheet.
  const { icon, ticker } = mimoStatus(say.plain, copy(mimo, { status }));
  return (
    <TrackedTapArea
      hasText
      button="mimoTransactionTickerTapped"
      className={classes(css.item, !USUAL.includes(status) && css.unusual)}
      onTap={() => showMIMOStatusSheet(container, mimo)}
    >
      <Picture name={icon} className={css.icon} />
      <span className={css.words}>{say(...ticker)}</span>
      <Glyph name="forward" />
    </TrackedTapArea>
  );
}

/** What all players together have added and won. Without them the player's own records stand alone. */
function figuresOf(say: Texts, stats: GlobalStatsForAppState): readonly ReactNode[] {
  // "loading" does not get this far, since `Strip` returns earlier, so this catches totals that
  // could not be had.
  if (stats.kind !== 'data') return [];
  const { currentDay, currentWeek } = stats.addCash.aggregateAmountByUser;
  // The first figure is of the current day, with its number of players, the second of the current
  // week, and the third comes from a total of its own.
  const figures: readonly (readonly [PictureName, Sentence])[] = [
    [
      'things/friends.svg',
      [
        'walletScreen.mimoWin',
        compactAmountIn(say, currentDay.totalAmount),
        formatCompactNumber(currentDay.totalUser),
      ],
    ],
    ['things/coin.svg', ['walletScreen.addCashData', compactAmountIn(say, currentWeek.totalAmount)]],
    ['things/coin.svg', ['walletScreen.mimoWinCredit', compactAmountIn(say, stats.joinBattle)]],
  ];
  // The text's name serves as the key, because two figures share the same picture. Two figures
  // with the same text would clash.
  return figures.map(([mark, words]) => (
    <p key={words[0]} className={classes(css.item, css.figure)}>
      <Picture name={mark} className={css.mark} />
      <MarkupText text={words} highlight={text.green} />
      <Picture name={mark} className={css.mark} />
    </p>
  ));
}
