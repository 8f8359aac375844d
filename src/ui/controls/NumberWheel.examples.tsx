/*
 * Shows two wheels that set a time, starting at 21:00. Each reports its number through `onChange`,
 * and the state here feeds it back. With a step of 5 the minutes run from 0 to 55, twelve places
 * in all.
 */
import { useState } from 'react';
import type { Examples } from '../examples.ts';
import { NumberWheel } from './NumberWheel.tsx';

function Time() {
  const [hours, setHours] = useState(21);
  const [minutes, setMinutes] = useState(0);
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: 'calc(8 * var(--px))' }}>
      <NumberWheel label="Hours" count={24} value={hours} onChange={setHours} />
      <NumberWheel label="Minutes" count={60} step={5} value={minutes} onChange={setMinutes} />
      <output>
        {hours}:{minutes}
      </output>
    </div>
  );
}

export default { Time: () => <Time /> } satisfies Examples;
