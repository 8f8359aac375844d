import { useText } from '../../services/localization.ts';
import { useEntry, useNavigation } from '../../services/navigation.ts';
import { Glyph } from '../../ui/Glyph.tsx';
import { markWords } from '../../ui/markWords.tsx';
import { TrackedTapArea } from '../../ui/TrackedTapArea.tsx';
import css from './WalletHistoryLink.module.css';

export function WalletHistoryLink() {
  const say = useText();
  const navigation = useNavigation();
  const entry = useEntry('cash_transactions');
  return (
    <TrackedTapArea
      ref={entry}
      hasText
      event="viewedWalletTransactionHistory"
      className={css.link}
      onTap={() => navigation.go('cash_transactions', { homeScreenTab: 'wallet' })}
    >
      {markWords(say('walletScreen.transactionHistory'))}
      <Glyph name="forward" />
    </TrackedTapArea>
  );
}
