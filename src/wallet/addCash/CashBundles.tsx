/*
 * Offers ready-made amounts as buttons and writes the tapped one to the same provider that the
 * amount field uses. The cashback on a button is that of the best offer for its amount, so it may
 * come from the featured deal instead of the bundle itself. While the bundles load, skeletons
 * stand in for them.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import type { CashBundle } from '../../models/wallet.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { showConfettiOverlay } from '../../ui/motion/showConfettiOverlay.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import { clearFinishedPayment } from './addCashService.ts';
import css from './CashBundles.module.css';
import { cashBackProvider, cashBundlesProvider, cashFieldDataProvider, chooseAmount } from './cashField.ts';

/** Amounts on offer; without any there is nothing to see. Their place is kept until they are known. */
export function CashBundles() {
  const say = useText();
  const { status, data } = useProvider(cashBundlesProvider);
  const bundles = data ?? [];
  // Skeletons appear only while loading with no data at hand. Bundles that are already known stay
  // visible during another load, and a load that fails without data hides the whole section.
  const isWaiting = !data && status === 'loading';
  if (bundles.length === 0 && !isWaiting) return null;
  return (
    <section>
      <h2 className={classes(text.head, css.head)}>
        {say('walletScreen.selectAmount')}
        <Glyph name="forward" />
      </h2>
      <div className={css.bundles}>
        {isWaiting && [1, 2, 3].map((place) => <Skeleton key={place} className={css.bundle} />)}
        {bundles.map((bundle) => (
          <Bundle key={bundle.id} bundle={bundle} />
        ))}
      </div>
    </section>
  );
}

function Bundle({ bundle }: { bundle: CashBundle }) {
  const { amount, recommended } = bundle;
  const say = useText();
  const container = useContainer();
  // Compares amounts, not bundle ids: typing 500 into the field marks the bundle of 500 as
  // selected too.
  const isSelected = useProvider(cashFieldDataProvider, (chosen) => chosen === amount);
  // With a deal of 10 percent up to 100 rupees, a bundle of 500 with its own bonus of 7 shows 50,
  // because `offerFor` prefers the deal unless the bundle gives more.
  const cashBack = useProvider(cashBackProvider({ amount }));
  // The amount is chosen before the cashback is looked at, so a bundle without any bonus is still
  // selected and only the confetti is left out.
  const choose = () => {
    clearFinishedPayment(container);
    chooseAmount(container, amount);
    if (cashBack === NO_MONEY) return;
    const applied = <p className={classes(text.title, css.applied)}>{say('walletScreen.offerApplied')}</p>;
    showConfettiOverlay(container, applied, { label: say.plain('walletScreen.offerApplied') });
  };
  // `aria-current` becomes undefined rather than false when not selected, which leaves the
  // attribute out. The `undefined` kind likewise leaves the button its default look.
  return (
    <OutlinedButton
      width="text"
      kind={isSelected ? undefined : 'plain'}
      button="cashDealSelected"
      properties={{ cashDealAmount: toRupees(amount) }}
      onTap={choose}
      className={css.bundle}
      corner={recommended && <Tag kind="amber">{say('walletScreen.bestSeller')}</Tag>}
    >
      <span className={css.offer} aria-current={isSelected || undefined}>
        <Money amount={amount} />
        {cashBack > NO_MONEY && (
          <span className={classes(text.small, css.back)}>
            {say('walletScreen.cashback', formatAmount(cashBack))}
          </span>
        )}
      </span>
    </OutlinedButton>
  );
}
