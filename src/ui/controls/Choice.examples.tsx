/*
 * Shows the choice control inside its segments, once usable and once covered by the loader.
 * `Sizes` keeps the chosen size and passes it down as `isChosen`, so each mounted copy starts at M
 * and changes on its own.
 */
import { useState } from 'react';
import type { Examples } from '../examples.ts';
import { BusyContent } from './BusyContent.tsx';
import { Choice } from './Choice.tsx';
import { Segments } from './Segments.tsx';

function Sizes() {
  const [chosen, choose] = useState('M');
  return (
    <Segments label="Size">
      {['S', 'M', 'L'].map((size) => (
        <Choice key={size} isChosen={size === chosen} onTap={() => choose(size)}>
          {size}
        </Choice>
      ))}
    </Segments>
  );
}

export default {
  Choices: () => <Sizes />,
  Busy: () => (
    <div style={{ position: 'relative' }}>
      <BusyContent isBusy>
        <Sizes />
      </BusyContent>
    </div>
  ),
} satisfies Examples;
