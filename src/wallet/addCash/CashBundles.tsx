import { useContainer, useProvider } from '../../container/react.ts';
import type { CashBundle } from '../../models/wallet.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showConfettiOverlay } from '../../ui/motion/showConfettiOverlay.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import { clearFinishedPayment } from './addCashService.ts';
import css from './CashBundles.module.css';
import { cashBundlesProvider, chooseBundle, selectedCashDealNotifierProvider } from './cashField.ts';

/** Amounts on offer; without any there is nothing to see. */
export function CashBundles() {
  const say = useText();
  const bundles = useProvider(cashBundlesProvider).data ?? [];
  if (bundles.length === 0) return null;
  return (
    <section>
      <h2 className={classes(text.head, css.head)}>
        {say('walletScreen.selectAmount')}
        <Glyph name="forward" />
      </h2>
      <div className={css.bundles}>
        {bundles.map((bundle) => (
          <Bundle key={bundle.id} bundle={bundle} />
        ))}
      </div>
    </section>
  );
}

function Bundle({ bundle }: { bundle: CashBundle }) {
  const { id, amount, bonusCashBack, recommended } = bundle;
  const say = useText();
  const container = useContainer();
  const isSelected = useProvider(selectedCashDealNotifierProvider({ id }));
  const choose = () => {
    clearFinishedPayment(container);
    chooseBundle(container, bundle);
    const applied = <p className={classes(text.title, css.applied)}>{say('walletScreen.offerApplied')}</p>;
    showConfettiOverlay(container, applied, { label: say.plain('walletScreen.offerApplied') });
  };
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
        {bonusCashBack > NO_MONEY && (
          <span className={classes(text.small, css.back)}>
            {say('walletScreen.cashback', formatAmount(bonusCashBack))}
          </span>
        )}
      </span>
    </OutlinedButton>
  );
}
