/*
 * Examples of popups, sheets and messages, each behind a button that opens it. The opener passes
 * its container to the example's function, waits for what comes back and prints it beside the
 * button. So a question shows the key of the tapped answer, while a message, which returns
 * nothing, prints "undefined" at once and not when it disappears.
 */
import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { fromRupees } from '../../value/paise.ts';
import { AppTextFormField } from '../controls/AppTextFormField.tsx';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import type { Examples } from '../examples.ts';
import { Money } from '../text/Money.tsx';
import text from '../text/text.module.css';
import { showMessage } from './messages.ts';
import { showPopup } from './popups.tsx';
import { showAppBottomSheet, showScrollControlledSheet } from './sheets.tsx';
import { showConfirmationPopup } from './showConfirmationPopup.tsx';

const column = {
  display: 'grid',
  gap: 'calc(16 * var(--px))',
  padding: 'calc(26 * var(--px)) calc(20 * var(--px))',
};

/**
 * The result of `open` is unknown on purpose: promises and plain values both pass through the
 * await, and String makes even undefined visible. The output stays empty until the first opening
 * has ended.
 */
function Opener({ label, open }: { label: string; open: (ref: ReturnType<typeof useContainer>) => unknown }) {
  const container = useContainer();
  const [answer, setAnswer] = useState('');
  return (
    <>
      <OutlinedButton onTap={async () => setAnswer(String(await open(container)))}>{label}</OutlinedButton>{' '}
      <output>{answer}</output>
    </>
  );
}

/**
 * The typed value lives only in this component, and `onDone` takes no argument, so the code is not
 * handed to whoever opened the sheet.
 */
function Code({ onDone }: { onDone: () => void }) {
  const [value, setValue] = useState('');
  return (
    <div style={column}>
      <h2 className={text.title}>Referral</h2>
      <p>Enter the code that a friend has sent you. Both of you get a bonus for it.</p>
      <AppTextFormField label="Code" value={value} onChange={setValue} />
      <OutlinedButton width="wide" onTap={onDone}>
        Continue
      </OutlinedButton>
    </div>
  );
}

/**
 * Throws only when React renders it. Used as an element, it fails inside the popup's ErrorGuard; a
 * throw in the content function itself would come earlier, outside that guard.
 */
const Broken = () => {
  throw new Error('Bad state');
};

export default {
  Popup: ({ words }) => (
    <Opener
      label="Popup"
      open={(ref) =>
        showPopup(ref, (popup) => (
          <div style={{ ...column, justifyItems: 'center', textAlign: 'center' }}>
            <h2 className={text.title}>{words("Congrats! You've won")}</h2>
            <Money amount={fromRupees(2500)} size="prize" />
            <OutlinedButton width="wide" onTap={() => popup.close()}>
              Continue
            </OutlinedButton>
          </div>
        ))
      }
    />
  ),
  // With no content there is no heading to name the dialog, so the label has to.
  Empty: () => <Opener label="Empty popup" open={(ref) => showPopup(ref, () => null, { label: 'Empty' })} />,
  // The answers are text keys, so a tap on the first one prints "kit.yes" and not its translation.
  Question: () => (
    <Opener label="Question" open={(ref) => showConfirmationPopup(ref, ['kit.yes', 'kit.no'])} />
  ),
  Broken: () => <Opener label="Broken popup" open={(ref) => showPopup(ref, () => <Broken />)} />,
  Sheet: () => (
    <Opener
      label="Sheet"
      open={(ref) => showAppBottomSheet(ref, (sheet) => <Code onDone={() => sheet.close()} />)}
    />
  ),
  'Firm sheet': () => (
    <Opener
      label="Firm sheet"
      open={(ref) =>
        showAppBottomSheet(ref, (sheet) => <Code onDone={() => sheet.close()} />, { dismissible: false })
      }
    />
  ),
  'Tall sheet': () => (
    <Opener
      label="Tall sheet"
      open={(ref) =>
        showScrollControlledSheet(ref, () => (
          <div style={column}>
            <h2 className={text.title}>Prize Pool</h2>
            {Array.from({ length: 40 }, (_, rank) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: ranks do not move.
              <p key={rank}>Rank {rank + 1}</p>
            ))}
          </div>
        ))
      }
    />
  ),
  // A second tap while this text is still queued or showing adds nothing, because equal texts are
  // kept once.
  Message: ({ words }) => <Opener label="Message" open={(ref) => showMessage(ref, words(':₹: 50 added'))} />,
  Error: () => (
    <Opener
      label="Error"
      open={(ref) => showMessage(ref, 'Please enter a valid phone number', { kind: 'error' })}
    />
  ),
} satisfies Examples;
