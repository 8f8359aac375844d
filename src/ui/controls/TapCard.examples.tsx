/*
 * Shows a card that can be tapped as a whole and has an info button of its own. Both handlers
 * write to the same state, so the text tells which was tapped. The two buttons aren't nested, so a
 * tap on the info sign doesn't also set "card".
 */
import { useState } from 'react';
import { Board } from '../boards/Board.tsx';
import type { Examples } from '../examples.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import text from '../text/text.module.css';
import { TapCard } from './TapCard.tsx';
import { TrackedTapArea } from './TrackedTapArea.tsx';

function Card() {
  const [last, setLast] = useState('nothing');
  return (
    <TapCard label="Open the contest" onTap={() => setLast('card')}>
      <Board roomy>
        <h3 className={text.head}>Erangel</h3>
        <p>
          Tapped: {last}{' '}
          <TrackedTapArea label="About guaranteed prizes" onTap={() => setLast('info')}>
            <Glyph name="info" />
          </TrackedTapArea>
        </p>
      </Board>
    </TapCard>
  );
}

export default { Card: () => <Card /> } satisfies Examples;
