/*
 * Keeps the value of one slider from 3 to 200 and prints it above. The texts in `ends` repeat the
 * limits by hand, so a new `min` or `max` needs a new text too.
 */
import { useState } from 'react';
import type { Examples } from '../examples.ts';
import { RangeSlider } from './RangeSlider.tsx';

function Players({ label }: { label: string }) {
  const [value, setValue] = useState(100);
  return (
    <>
      <output>{value}</output>
      <RangeSlider
        label={label}
        value={value}
        min={3}
        max={200}
        thing="things/friends.svg"
        ends={['Min: 3', 'Max: 200']}
        onChange={setValue}
      />
    </>
  );
}

export default { Players: ({ words }) => <Players label={words('Players')} /> } satisfies Examples;
