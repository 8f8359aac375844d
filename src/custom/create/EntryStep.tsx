/*
 * Draws the step that sets the entry fee and the number of players, followed by the organizer's
 * share and the prizes. Each of the two numbers can be typed or picked, with chips or a slider,
 * and both ways go through one setter into the shared draft. The controls show what the draft then
 * holds, so the field and its neighbour agree. The share and the prizes stand in AfterPaint, apart
 * from the board with the two fields.
 */
import { useKeyboardVisibility } from '../../services/phone/keyboard.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { RangeSlider } from '../../ui/controls/RangeSlider.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { useChange, useDraft, useFault } from '../data/draftFields.ts';
import { MAX_PLACES, MIN_PLACES } from '../rules/limits.ts';
import { DigitsInputField } from './DigitsInputField.tsx';
import { EarnWithBanner } from './EarnWithBanner.tsx';
import css from './EntryStep.module.css';
import { PrizePoolDistributionSection } from './PrizePoolDistributionSection.tsx';
import { StepBar } from './StepBar.tsx';
import { StepSection } from './StepSection.tsx';

/**
 * Both fields take three digits at most, so 999 is the largest number that can be typed. Further
 * digits are cut off before the draft sees them.
 */
const DIGITS = 3;

/** The entry fee, the number of players, and the organizer's share. */
export function EntryStep() {
  // The Back key hides the keyboard without leaving the field, so an empty field would stay empty.
  useKeyboardVisibility((isVisible) => !isVisible && leaveField());
  return (
    <>
      <Board className={css.board}>
        <StepBar step="entry" />
        <EntryFee />
        <Players />
      </Board>
      <AfterPaint>
        <EarnWithBanner />
        <PrizePoolDistributionSection />
      </AfterPaint>
    </>
  );
}

function EntryFee() {
  const say = useText();
  const change = useChange('fee');
  // The draft keeps the fee as an amount of money, while the field and the chips work in rupees.
  // The setter converts back with fromRupees, so the two conversions must stay a pair.
  const rupees = useDraft(({ entryFee }) => toRupees(entryFee));
  // A fault alone does not mark the field as wrong; the field must have been touched as well.
  const { fault, isTouched, id } = useFault('fee');
  const set = (fee: number) => change({ entryFee: fromRupees(fee) });
  return (
    <StepSection title={say('custom.fee')} field="fee">
      <div className={css.line}>
        <DigitsInputField
          label={say.plain('custom.fee')}
          sign="₹"
          value={rupees}
          maxLength={DIGITS}
          hasPencil
          isWrong={isTouched && fault !== undefined}
          faultId={id}
          onChange={set}
          className={css.number}
        />
        <EntryFeeChips chosen={rupees} onChoose={set} />
      </div>
    </StepSection>
  );
}

/**
 * In rupees, like the number in the field. A chip stands out when it equals the current fee, so
 * typing 20 marks the second chip, and 25 marks none.
 */
const FEES = [10, 20, 30];

const EntryFeeChips = ({ chosen, onChoose }: { chosen: number; onChoose: (fee: number) => void }) => (
  <div className={css.fees}>
    {FEES.map((fee) => (
      <OutlinedButton
        key={fee}
        width="text"
        {...(fee !== chosen && { kind: 'plain' as const })}
        minIntervalMs={0}
        button="selectEntryFeeForCustomTournament"
        properties={{ entry_fee: fee }}
        onTap={() => onChoose(fee)}
        className={css.fee}
      >
        <Money amount={fromRupees(fee)} />
      </OutlinedButton>
    ))}
  </div>
);

function Players() {
  const say = useText();
  const change = useChange('players');
  const players = useDraft(({ playersCount }) => playersCount);
  const { fault, isTouched, id } = useFault('players');
  // Serves the field and the slider alike. The field limits only the count of digits, while the
  // slider is bound to MIN_PLACES and MAX_PLACES, so a typed number can lie outside that range.
  const set = (playersCount: number) => change({ playersCount });
  const label = say.plain('custom.players');
  return (
    <StepSection title={say('custom.players')} field="players">
      <div className={css.line}>
        <DigitsInputField
          label={label}
          value={players}
          maxLength={DIGITS}
          hasPencil
          isWrong={isTouched && fault !== undefined}
          faultId={id}
          onChange={set}
          className={css.number}
        />
        <RangeSlider
          label={label}
          value={players}
          min={MIN_PLACES}
          max={MAX_PLACES}
          thing="things/friends.svg"
          ends={[say.plain('custom.min', MIN_PLACES), say.plain('custom.max', MAX_PLACES)]}
          faultId={id}
          onChange={set}
        />
      </div>
    </StepSection>
  );
}
