import { useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation, usePage, usePreparedPage } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money, sizeForLength } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { LeastWithdrawal } from '../kyc/LeastWithdrawal.tsx';
import { Balance } from './Balance.tsx';
import css from './BalanceCard.module.css';
import { BonusExpiry } from './BonusExpiry.tsx';
import { InfoHint } from './InfoHint.tsx';
import { isKycVerifiedProvider } from './walletState.ts';

interface BalanceCardProps {
  readonly kind: 'winnings' | 'bonus';
  readonly amount: Paise | undefined;
}

export function BalanceCard({ kind, amount }: BalanceCardProps) {
  const say = useText();
  if (kind === 'winnings') {
    return (
      <Board>
        <Balance
          label={say('walletScreen.winningsCash')}
          amount={amount !== undefined && <Money amount={amount} />}
          action={<WithdrawButton isKnown={amount !== undefined} />}
        />
      </Board>
    );
  }
  return (
    <Board>
      <Balance
        label={say('walletScreen.bonusCash')}
        hint={
          <InfoHint label={say.plain('walletScreen.bonusCash')} button="bonusInfoButtonTapped">
            <Picture name="svgs/timer.svg" className={css.timer} />
            {say('walletScreen.useBeforeExpiry')}
          </InfoHint>
        }
        amount={amount !== undefined && <Coins amount={amount} />}
        action={<EarnButton />}
      />
      {amount !== undefined && amount > NO_MONEY && <BonusExpiry />}
    </Board>
  );
}

/** A coin stands in place of the rupee sign: bonus cannot be taken out. */
function Coins({ amount }: { amount: Paise }) {
  const text = formatAmount(amount);
  return (
    <>
      <Picture name="rewards/bonus_coin.webp" className={css.coin} />
      <b className={classes(css.coins, sizeForLength(text))}>{text}</b>
    </>
  );
}

interface WithdrawButtonProps {
  readonly isKnown: boolean;
  readonly creatorWithdrawal?: boolean | undefined;
}

export function WithdrawButton({ isKnown, creatorWithdrawal }: WithdrawButtonProps) {
  const say = useText();
  const navigation = useNavigation();
  const isVerified = useProvider(isKycVerifiedProvider);
  const entry = usePreparedPage('withdrawal');
  if (isKnown && !isVerified) return <VerifyButton creatorWithdrawal={creatorWithdrawal} />;
  return (
    <span ref={entry}>
      <OutlinedButton
        width="text"
        kind="plain"
        button="walletWithdrawCash"
        busy={!isKnown}
        onTap={() => navigation.push('withdrawal', { homeScreenTab: 'wallet', creatorWithdrawal })}
      >
        {say('walletScreen.withdrawCTA')}
      </OutlinedButton>
    </span>
  );
}

const loadKycSheet = () => import('../kyc/showCompleteKycSheet.tsx');

function VerifyButton({ creatorWithdrawal }: Pick<WithdrawButtonProps, 'creatorWithdrawal'>) {
  const say = useText();
  const container = useContainer();
  const page = usePage();
  const { prepare, go } = page.navigation;
  useEffect(() => {
    prepare('kycPro');
    loadKycSheet().catch(() => {});
  }, [prepare]);
  const openKycPage = () => go('kycPro', { homeScreenTab: 'wallet', creatorWithdrawal });
  const showOutcome = () => {
    // The sheet may have been closed, and something else opened, before the answer came.
    if (page.isOnTop()) openKycPage();
  };
  const verify = () =>
    loadKycSheet().then(
      ({ showCompleteKycSheet }) => showCompleteKycSheet(container, showOutcome),
      openKycPage,
    );
  return (
    <>
      <OutlinedButton width="text" kind="plain" button="walletKycRequired" onTap={verify}>
        {say('walletScreen.verifyKYC')}
      </OutlinedButton>
      <p className={css.note}>{say('walletScreen.kycRequired')}</p>
      <LeastWithdrawal />
    </>
  );
}

function EarnButton() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <OutlinedButton width="text" kind="plain" button="walletEarnCash" onTap={() => navigation.go('rewards')}>
      {say('walletScreen.earn')}
    </OutlinedButton>
  );
}
