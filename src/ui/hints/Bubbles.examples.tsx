/*
 * Gallery examples for the hints that float over a page: tooltip, copy bubble, coach mark and
 * popover. Those that need state of their own are small components, and the default export maps a
 * name to a function that renders one. Only the tooltip uses a switch, `words`, to try its bubble
 * with other text.
 */
import { useState } from 'react';
import { Board } from '../boards/Board.tsx';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import { PopoverButton } from '../controls/PopoverButton.tsx';
import { TapCard } from '../controls/TapCard.tsx';
import type { Examples } from '../examples.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import text from '../text/text.module.css';
import { CoachMark } from './CoachMark.tsx';
import { CopyBubble } from './CopyBubble.tsx';
import { TapTooltip } from './TapTooltip.tsx';

const row = { display: 'flex', justifyContent: 'space-between' } as const;

/**
 * The count tells which control answered. A tap on an info sign should open its bubble and leave
 * the number as it is, while a tap elsewhere on the card raises it.
 */
function Card({ words }: { words: string }) {
  const [opened, setOpened] = useState(0);
  return (
    <TapCard label="Open the contest" onTap={() => setOpened(opened + 1)}>
      <Board roomy>
        <p style={row}>
          <TapTooltip label="About the prize" content={words}>
            <Glyph name="info" />
          </TapTooltip>
          Opened {opened} times
          <TapTooltip label="About the fee" content={words} side="left">
            <Glyph name="info" />
          </TapTooltip>
        </p>
      </Board>
    </TapCard>
  );
}

function Hint() {
  // `isThere` mounts the hint and `isNew` enables it. They are separate because a CoachMark that
  // is unmounted while showing also calls `onDismiss`, which a mere change of `enabled` does not.
  const [isThere, setIsThere] = useState(true);
  const [isNew, setIsNew] = useState(false);
  const [uses, setUses] = useState(0);
  return (
    <>
      <p style={row}>
        <OutlinedButton width="text" onTap={() => setIsNew(true)}>
          Show the hint
        </OutlinedButton>
        <OutlinedButton width="text" kind="plain" onTap={() => setIsThere(false)}>
          Remove
        </OutlinedButton>
      </p>
      <p>Used {uses} times</p>
      {isThere && (
        <CoachMark
          enabled={isNew}
          side="below"
          fill="var(--lift)"
          line="var(--blue)"
          content={
            <>
              <b>Lucky Game?</b>
              {"\nYes - wanted to play\nNo - didn't want to play"}
            </>
          }
          onDismiss={() => {
            // CoachMark does not hide itself on a tap: it shows for as long as it is enabled, due
            // and in view. Without this line the hint would stay after `onDismiss`.
            setIsNew(false);
            setUses(uses + 1);
          }}
        >
          <Board roomy>The lucky game</Board>
        </CoachMark>
      )}
    </>
  );
}

/**
 * The content is a function of the opened card, so that a button inside can close it.
 */
const Popover = () => (
  <PopoverButton
    glyph="more"
    label="Open a card"
    content={(card) => (
      <>
        <h2 className={text.title}>Log out?</h2>
        <OutlinedButton width="text" onTap={() => card.close()}>
          Yes
        </OutlinedButton>
      </>
    )}
  />
);

export default {
  Tooltip: ({ words }) => <Card words={words('Bonus cash pays a part of the fee')} />,
  Copy: () => (
    <CopyBubble hasText text="RAVI12" message="Code copied">
      <span style={{ display: 'flex', gap: 'calc(8 * var(--px))' }}>
        RAVI12 <Glyph name="copy" />
      </span>
    </CopyBubble>
  ),
  'Coach mark': () => <Hint />,
  Popover: () => <Popover />,
} satisfies Examples;
