/*
 * Shows countdowns of different lengths, and a waiting text with moving dots.
 */
import { useState } from 'react';
import type { Examples } from '../examples.ts';
import { CountdownText } from './CountdownText.tsx';
import { DottedWaitingText } from './DottedWaitingText.tsx';
import text from './text.module.css';

function Countdown({ seconds }: { seconds: number }) {
  // Worked out once, since a target counted from now at each render would move away as the time
  // runs.
  const [target] = useState(() => Date.now() + seconds * 1000);
  return <CountdownText target={target} className={text.title} over={<p className={text.title}>Over</p>} />;
}

export default {
  // They start at about "1m 5s", "1h 6m" and "1d".
  Countdown: () => (
    <>
      <Countdown seconds={65} /> <Countdown seconds={4000} /> <Countdown seconds={100_000} />
    </>
  ),
  Waiting: ({ words }) => <DottedWaitingText text={words('No disqualifications yet')} />,
} satisfies Examples;
