/*
 * Takes the amount, the UPI ID and the name for a withdrawal and hands each change to the form's
 * notifier, which holds the values. `ConfirmCard` reads the same notifier, so nothing is sent or
 * passed on from here. `Limits` stands between the fields and draws on the basis, while `Field`
 * adds what the three inputs share: late errors and the lock during a withdrawal.
 */
import { useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField, type AppTextFormFieldProps } from '../../ui/controls/AppTextFormField.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { BasisUnread } from './ConfirmCard.tsx';
import { formatWithdrawalAmount, upiIdIn, upiNameIn } from './rules.ts';
import css from './WithdrawalForm.module.css';
import { isWithdrawing, withdrawalSendingProvider } from './withdrawal.ts';
import { withdrawalBasisProvider } from './withdrawalBasis.ts';
import { isAccountTyped, withdrawalNotifierProvider } from './withdrawalForm.ts';

const UPI_EXAMPLE = 'abcd@upi';

export function WithdrawalForm() {
  const say = useText();
  const form = useNotifier(withdrawalNotifierProvider);
  // The errors are chosen anew on each render from these values: an empty field asks for input, a
  // filled one that cannot be read says what is wrong. The tax stands beside the amount only when
  // it is known and above zero.
  const { withdrawalAmount, upi, upiName, tds } = useProvider(withdrawalNotifierProvider);
  return (
    <div className={css.form}>
      <Field
        label={say('walletScreen.withdAmt')}
        hint={say.plain('walletScreen.entAmt')}
        prefix="₹"
        keyboard="decimal"
        maxLength={10}
        format={formatWithdrawalAmount}
        value={withdrawalAmount}
        onChange={(text) => form.typeAmount(text)}
        suffix={
          tds.data !== undefined &&
          tds.data > NO_MONEY && (
            <span className={css.tds}>
              {say('transactionHistory.transactionType.tds')} <span>- ₹{formatAmount(tds.data)}</span>
            </span>
          )
        }
      />
      <Limits />
      <Field
        label={say('walletScreen.entUpi')}
        hint={UPI_EXAMPLE}
        keyboard="email"
        value={upi}
        onChange={(text) => form.typeUpi(text)}
        error={upiIdIn(upi) ? undefined : say(upi ? 'walletScreen.correctUpi' : 'walletScreen.entUpi')}
      />
      <Field
        label={say('walletScreen.entUpiN')}
        hint={say.plain('walletScreen.name')}
        keyboard="name"
        format={(typed) => typed.replace(/[^a-z ]/gi, '')}
        value={upiName}
        onChange={(text) => form.typeUpiName(text)}
        error={
          upiNameIn(upiName)
            ? undefined
            : upiName
              ? say('walletScreen.nameChar')
              : say('walletScreen.pleaseEntUpiN')
        }
      />
    </div>
  );
}

/** Told before anything is typed. Their place is kept until they are known. */
function Limits() {
  const say = useText();
  const basis = useProvider(withdrawalBasisProvider);
  // Once an account is typed, the card carries the retry for the basis, so it is left out here and
  // not offered twice.
  const hasCard = useProvider(withdrawalNotifierProvider, isAccountTyped);
  const look = classes(text.small, text.soft, css.limits);
  if (basis === 'error' && !hasCard) return <BasisUnread />;
  // Covers loading, and an error that the card tells of. The empty paragraph keeps the fields
  // below from moving when the limits arrive.
  if (typeof basis !== 'object') return <p className={look} />;
  const { limits, known } = basis;
  // Held at zero: with 3 allowed and 4 made today it shows 0, not -1.
  const left = Math.max(0, limits.maxWithdrawalCountPerDay - known.withdrawalsToday);
  return (
    <p className={look}>
      <span>{say('walletScreen.minAmount', formatAmount(limits.minAmountPerWithdrawal))}</span>
      <span>{say('walletScreen.maxAmount', formatAmount(limits.maxAmountPerWithdrawal))}</span>
      <span>{say('walletScreen.leftToday', left)}</span>
    </p>
  );
}

/** Shows its error only after it was left, and is disabled while a withdrawal is on its way. */
function Field({ error, ...field }: AppTextFormFieldProps) {
  // Never set back, so after the first leaving an error comes and goes with each change of the
  // text.
  const [wasLeft, setWasLeft] = useState(false);
  // Read in each field, so all three are locked together and the values cannot change under a
  // withdrawal that is being sent.
  const isBusy = useProvider(withdrawalSendingProvider, isWithdrawing);
  return (
    <AppTextFormField
      {...field}
      error={wasLeft ? error : undefined}
      disabled={isBusy}
      onLeave={() => setWasLeft(true)}
      onDone={leaveField}
    />
  );
}
