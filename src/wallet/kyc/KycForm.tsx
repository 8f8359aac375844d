/*
 * Draws the identity form and sends it. The entries live in kycInfoNotifierProvider, not in the
 * components, so fields, gender choice and button all read the same state. Every edit goes through
 * useChange, which also clears earlier complaints. The button asks onKycConfirmTapped to send, and
 * what comes back appears either as a complaint here or through onSent in the caller.
 */
import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useSwitch } from '../../services/config/config.ts';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { Choice } from '../../ui/controls/Choice.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openTerms } from '../../ui/controls/openLinks.ts';
import { Segments } from '../../ui/controls/Segments.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { copy } from '../../value/value.ts';
import css from './KycForm.module.css';
import { KycTermsRow } from './KycTermsRow.tsx';
import { kycErrorMessageNotifierProvider, kycFormNotifierProvider, onKycConfirmTapped } from './kycForm.ts';
import {
  formatPan,
  isPan,
  type KYCInfo,
  kycFormValidProvider,
  kycInfoNotifierProvider,
  kycPanValidProvider,
  PAN_EXAMPLE,
} from './kycInfo.ts';
import { refusalWords } from './kycOutcome.ts';

/** Asks for no more than what stands on the card. `onSent`: there is something to show in its place. */
export function KycForm({ onSent }: { onSent?: () => void }) {
  const say = useText();
  const { name, pan, acceptTnC } = useProvider(kycInfoNotifierProvider);
  const isPanWhole = useProvider(kycPanValidProvider);
  // Holds back the complaint about the PAN until the field has been left once, so nobody is
  // corrected in the middle of typing. It is never set back: later edits are judged at once. An
  // empty field gets no complaint.
  const [wasPanLeft, setWasPanLeft] = useState(false);
  const change = useChange();
  const container = useContainer();
  return (
    <div className={css.form}>
      <h1 className={text.title}>{say('fillKYC')}</h1>
      <GenderChoice />
      <AppTextFormField
        label={say('fullName')}
        keyboard="name"
        autofill="name"
        value={name ?? ''}
        onChange={(name) => change({ name })}
      />
      <AppTextFormField
        label={say('panNumber')}
        keyboard="code"
        format={formatPan}
        value={pan ?? ''}
        onChange={(pan) => change({ pan })}
        error={wasPanLeft && pan && !isPan(pan) && say('kyc.panRule', PAN_EXAMPLE)}
        onDone={leaveField}
        onLeave={() => setWasPanLeft(true)}
        suffix={isPanWhole && isPan(pan ?? '') && <Glyph name="check" className={css.whole} />}
      />
      <KycTermsRow
        label={['acceptTnC']}
        isTicked={acceptTnC}
        onToggle={() => change({ acceptTnC: !acceptTnC })}
        onOpenTerms={() => openTerms(container)}
      />
      <Complaint />
      <DoneButton onSent={onSent} />
    </div>
  );
}

/** Every edit removes the error of the former entries. */
function useChange(): (changes: Partial<KYCInfo>) => void {
  const container = useContainer();
  // Reads the state when called, not when rendered, so two edits in quick succession build on each
  // other.
  return (changes) => {
    const info = container.notifier(kycInfoNotifierProvider);
    // Only the given fields change. Typing a name leaves PAN, gender and the tick as they are.
    info.state = copy(info.state, changes);
    // A complaint can come from two places, the refusal text and the error state of the form. Both
    // must be cleared, or Complaint would go on showing the other one.
    container.notifier(kycErrorMessageNotifierProvider).state = '';
    container.notifier(kycFormNotifierProvider).forgetError();
  };
}

function GenderChoice() {
  const say = useText();
  // With the switch off nothing is drawn, and this form then offers no way to set the gender.
  const isAsked = useSwitch('enable_kyc_gender_option');
  return (
    isAsked && (
      <Segments label={say.plain('kyc.gender')}>
        <Gender name="male" />
        <Gender name="female" />
      </Segments>
    )
  );
}

function Gender({ name }: { name: 'male' | 'female' }) {
  const say = useText();
  const change = useChange();
  // Both choices compare against the one stored gender, so choosing one releases the other.
  const isChosen = useProvider(kycInfoNotifierProvider, ({ gender }) => gender === name);
  return (
    <Choice isChosen={isChosen} event="genderSelected" onTap={() => change({ gender: name })}>
      {say(`kyc.${name}`)}
    </Choice>
  );
}

function Complaint() {
  const say = useText();
  // An error of the form itself comes first. The stored refusal shows only in the state "none",
  // and in any other state, such as loading, there is no message.
  const state = useProvider(kycFormNotifierProvider);
  const refusal = useProvider(kycErrorMessageNotifierProvider);
  // While the form is sent anew, nobody knows yet what will be said of it.
  const message = state.kind === 'error' ? state.message : state.kind === 'none' && refusal;
  // An empty refusal counts as no message, so no empty alert is drawn or read aloud.
  return (
    message && (
      <p className={classes(text.small, css.complaint)} role="alert">
        {markWords(refusalWords(message, say.plain))}
      </p>
    )
  );
}

function DoneButton({ onSent }: { onSent?: (() => void) | undefined }) {
  const say = useText();
  const container = useContainer();
  // Validity is taken from the provider and not from the fields, so the button follows the same
  // rule wherever the entries were changed.
  const isValid = useProvider(kycFormValidProvider);
  const isBusy = useProvider(kycFormNotifierProvider, ({ kind }) => kind === 'loading');
  const send = async () => {
    // The caller hears of it only when the call resolves to something truthy. After a false result
    // the form stays and can show why.
    if (await onKycConfirmTapped(container)) onSent?.();
  };
  // Without a valid form there is no tap handler at all. Busy is passed separately, since a form
  // that is being sent may still be valid.
  return (
    <OutlinedButton width="wide" button="submiyKYCForm" busy={isBusy} onTap={isValid ? send : undefined}>
      {say('kyc.done')}
    </OutlinedButton>
  );
}
