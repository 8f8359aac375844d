/*
 * Shows which payment apps are accepted, with a line on safety below. The pictures carry labels
 * but no tap handler: nothing is chosen here.
 */
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './PaymentMethods.module.css';

/**
 * `as const` keeps the file names as literal types. Widened to plain strings, they could no longer
 * be checked against the known picture names.
 */
const APPS = [
  ['GPay', 'wallet/gpay.webp'],
  ['PhonePe', 'wallet/phonepe.webp'],
  ['Paytm', 'wallet/paytm.webp'],
  ['UPI', 'wallet/upi.webp'],
] as const;

/** What one can pay with. */
export function PaymentMethods() {
  const say = useText();
  return (
    <footer className={css.methods}>
      <p className={css.apps}>
        {APPS.map(([label, name]) => (
          <Picture key={name} name={name} label={label} className={css.app} />
        ))}
      </p>
      <p className={classes(text.small, text.soft, css.safe)}>
        <Picture name="things/lock.svg" className={css.lock} />
        {say('walletScreen.safeSecure')}
      </p>
    </footer>
  );
}
