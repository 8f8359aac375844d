/*
 * Shows amounts in their sizes and, below them, the tags in their colours.
 */
import { fromRupees } from '../../value/paise.ts';
import { Tag } from '../boards/Tag.tsx';
import type { Examples } from '../examples.ts';
import { Money } from './Money.tsx';

/**
 * `as const` keeps "wrap" a literal, which the type of `style` asks for.
 */
const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 'calc(16 * var(--px))' } as const;

export default {
  // One amount for each step of `sizeForLength`: "2,000" has 5 characters and keeps its size,
  // "1,00,000" has 8 and gets `long`, "1,00,00,000" has 11 and gets `longest`.
  Prize: () => (
    <div style={{ display: 'grid', gap: 'calc(12 * var(--px))' }}>
      {[2000, 100_000, 10_000_000].map((amount) => (
        <Money key={amount} amount={fromRupees(amount)} size="prize" />
      ))}
    </div>
  ),
  Others: () => (
    <div style={row}>
      <Money amount={fromRupees(2500)} size="big" />
      <Money amount={fromRupees(2500)} size="mid" />
      <Money amount={fromRupees(150.5)} />
      <Money amount={fromRupees(100)} was />
    </div>
  ),
  Tags: () => (
    <div style={row}>
      <Tag kind="live">LIVE</Tag>
      <Tag kind="red">REVIEW</Tag>
      <Tag kind="green">FINISHED</Tag>
      <Tag kind="grey">CANCELLED</Tag>
      <Tag kind="indigo">Peak Time Gaming</Tag>
      <Tag kind="amber">New</Tag>
    </div>
  ),
} satisfies Examples;
