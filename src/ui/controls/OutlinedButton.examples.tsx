/*
 * Shows the outlined button in its widths, kinds and states, together with the glyph key. Most
 * examples go through `Counting`, which makes a tap visible as a number after the words.
 */
import { useState } from 'react';
import { fromRupees } from '../../value/paise.ts';
import { Tag } from '../boards/Tag.tsx';
import type { Examples } from '../examples.ts';
import { Money } from '../text/Money.tsx';
import { GlyphKey } from './GlyphKey.tsx';
import { OutlinedButton, type OutlinedButtonProps } from './OutlinedButton.tsx';

const row = { display: 'flex', flexWrap: 'wrap', gap: 'calc(20 * var(--px))' } as const;

/**
 * `onTap` stands after the spread props, so it replaces a handler passed by the caller, and a
 * button made here is never disabled for want of one. The number appears from the first tap on.
 */
function Counting({ children, ...props }: OutlinedButtonProps) {
  const [taps, setTaps] = useState(0);
  return (
    <OutlinedButton {...props} onTap={() => setTaps(taps + 1)}>
      {children}
      {taps > 0 && ` ${taps}`}
    </OutlinedButton>
  );
}

export default {
  // Leaving out the handler is what makes the button grey and disabled; it has no separate prop
  // for that.
  Wide: ({ words, busy, disabled }) => (
    <OutlinedButton width="wide" busy={busy} onTap={disabled ? undefined : () => {}}>
      {words('Continue')}
    </OutlinedButton>
  ),
  Usual: ({ words, busy }) => <Counting busy={busy}>{words('Retry')}</Counting>,
  Kinds: () => (
    <div style={row}>
      <Counting width="text">Retry</Counting>
      <OutlinedButton width="text">Retry</OutlinedButton>
      <Counting width="text" kind="red">
        Leave
      </Counting>
      <Counting width="text" kind="plain">
        Share
      </Counting>
      <Counting width="text" busy>
        Busy
      </Counting>
    </div>
  ),
  // The tag and both prices are written by hand and have to agree: 100 less 25% is 75.
  Fee: () => (
    <div style={row}>
      <Counting width="text">
        <Money amount={fromRupees(25)} />
      </Counting>
      <Counting width="text" corner={<Tag kind="red">-25%</Tag>}>
        <Money amount={fromRupees(100)} was />
        <Money amount={fromRupees(75)} />
      </Counting>
      <Counting width="text" highlight>
        Join
      </Counting>
    </div>
  ),
  Signs: () => (
    <div style={row}>
      <GlyphKey glyph="back" label="Back" onTap={() => {}} />
      <GlyphKey glyph="bell" label="Notifications" kind="act" onTap={() => {}} />
    </div>
  ),
} satisfies Examples;
