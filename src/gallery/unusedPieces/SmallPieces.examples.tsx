/*
 * Examples of the small pieces. Two of them need state and are therefore components of their own:
 * the amount field has to keep what was typed, and the tooltip has to open and close. The game
 * chip appears once bound to the current user and twice as the bare key with a fixed name, so
 * those two don't depend on who is signed in.
 */
import { useState } from 'react';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import type { Examples } from '../../ui/examples.ts';
import text from '../../ui/text/text.module.css';
import { AppVersionLabel } from './AppVersionLabel.tsx';
import { DoubleTriangleIcon } from './DoubleTriangleIcon.tsx';
import { formatTypedAmount } from './formatTypedAmount.ts';
import { GameKey, GameLaunchChip } from './GameLaunchChip.tsx';
import { GotItTooltip } from './GotItTooltip.tsx';
import { PaintedFrame } from './PaintedFrame.tsx';
import { TrackedMarkupLink } from './TrackedMarkupLink.tsx';

/**
 * The text lives here and the field is controlled by it; the formatter turns 123456 into
 * ₹1,23,456.
 */
function Amount() {
  const [value, setValue] = useState('');
  return (
    <AppTextFormField
      label="Amount"
      hint="₹100"
      keyboard="digits"
      format={formatTypedAmount}
      value={value}
      onChange={setValue}
    />
  );
}

/**
 * Starts closed. "Explain" opens the bubble and `onDismiss` closes it, so it can be tried again
 * and again.
 */
function GotIt() {
  const [visible, setVisible] = useState(false);
  return (
    <GotItTooltip visible={visible} onDismiss={() => setVisible(false)}>
      <OutlinedButton width="text" kind="plain" onTap={() => setVisible(true)}>
        Explain
      </OutlinedButton>
    </GotItTooltip>
  );
}

export default {
  Amount: () => <Amount />,
  'Got it': () => <GotIt />,
  Frame: ({ words }) => <PaintedFrame>{words('Winner takes all')}</PaintedFrame>,
  Noon: () => <DoubleTriangleIcon size={31} />,
  Version: () => <AppVersionLabel className={text.small} />,
  'No game yet': ({ words }) => <GameLaunchChip text={words('Play')} />,
  'Game with a short title': ({ words }) => <GameKey text={words('Play')} game="Free Fire Max" />,
  'Any other game': ({ words }) => <GameKey text={words('Play')} game="Battlegrounds" />,
  Link: () => <TrackedMarkupLink text="I agree to the :terms:" button="termsAndCondition" onTap={() => {}} />,
} satisfies Examples;
