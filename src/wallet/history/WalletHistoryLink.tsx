import { useNavigation, usePreparedPage } from '../../navigation/navigation.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './WalletHistoryLink.module.css';

export function WalletHistoryLink() {
  const say = useText();
  const navigation = useNavigation();
  const entry = usePreparedPage('cash_transactions');
  return (
    <TrackedTapArea
      ref={entry}
      hasText
      event="viewedWalletTransactionHistory"
      className={css.link}
      onTap={() => navigation.go('cash_transactions', { homeScreenTab: 'wallet' })}
    >
      {say('walletScreen.transactionHistory')}
      <Glyph name="forward" />
    </TrackedTapArea>
  );
}
