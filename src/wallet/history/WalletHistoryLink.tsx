import { useEntry, useNavigation } from '../../navigation/navigation.ts';
import { useText } from '../../services/localization.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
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
