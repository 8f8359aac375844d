import type { ReactNode } from 'react';
import { useNavigation, usePreparedPage } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add, type Paise } from '../../value/paise.ts';
import { Balance } from './Balance.tsx';
import css from './DepositBalanceCard.module.css';
import { InfoHint } from './InfoHint.tsx';

interface DepositBalanceCardProps {
  readonly deposit: Paise | undefined;
  readonly depositBonus: Paise | undefined;
}

/** What was added and has not been played with. */
export function DepositBalanceCard({ deposit, depositBonus }: DepositBalanceCardProps) {
  const say = useText();
  const navigation = useNavigation();
  const entry = usePreparedPage('addCash');
  const isKnown = deposit !== undefined && depositBonus !== undefined;
  return (
    <Board>
      <Balance
        label={say('walletScreen.unutilised')}
        size="large"
        amount={isKnown && <Money amount={add(deposit, depositBonus)} />}
        action={
          <span ref={entry}>
            <OutlinedButton
              width="text"
              button="walletAddCash"
              onTap={() => navigation.go('addCash', { homeScreenTab: 'wallet' })}
            >
              {say('walletScreen.plusCash')}
            </OutlinedButton>
          </span>
        }
      />
      <div className={css.halves}>
        <Tile amount={deposit} label={say('walletScreen.depositCash')} highlighted />
        <Tile amount={depositBonus} label={say('walletScreen.depositBonus')}>
          <InfoHint label={say.plain('walletScreen.depositBonus')}>
            {say('walletScreen.depositBonusUse')}
          </InfoHint>
        </Tile>
      </div>
    </Board>
  );
}

interface TileProps {
  readonly amount: Paise | undefined;
  readonly label: ReactNode;
  readonly highlighted?: boolean;
  readonly children?: ReactNode;
}

const Tile = ({ amount, label, highlighted, children }: TileProps) => (
  <div className={classes(highlighted && css.highlighted)}>
    {amount === undefined ? (
      <Skeleton className={css.unknown} />
    ) : (
      <Money amount={amount} className={classes(highlighted && text.green)} />
    )}
    <span className={css.label}>
      {label}
      {children}
    </span>
  </div>
);
