import { useNotifier } from '../../container/react.ts';
import { useKeyboardVisibility } from '../../services/keyboard.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { RangeSlider } from '../../ui/controls/RangeSlider.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { customTournamentInfoNotifierProvider } from '../data/draft.ts';
import { useDraft, useFault } from '../data/figures.ts';
import { createTournamentStateNotifierProvider } from '../data/step.ts';
import { MAX_PLACES, MIN_PLACES } from '../rules/limits.ts';
import { DigitsInputField } from './DigitsInputField.tsx';
import { EarnWithBanner } from './EarnWithBanner.tsx';
import css from './EntryStep.module.css';
import { PrizePoolDistributionSection } from './PrizePoolDistributionSection.tsx';
import { StepBar } from './StepBar.tsx';
import { StepSection } from './StepSection.tsx';

const DIGITS = 3;

/** What the tournament costs, how many may play, and what the organizer keeps. */
export function EntryStep() {
  // Back only puts the keyboard away. An emptied field shows what holds again once nobody types there.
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
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  const place = useNotifier(createTournamentStateNotifierProvider);
  const rupees = useDraft(({ entryFee }) => toRupees(entryFee));
  const { fault, isTouched, id } = useFault('fee');
  const change = (fee: number) => {
    draft.change({ entryFee: fromRupees(fee) });
    place.touch('fee');
  };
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
          onChange={change}
          className={css.number}
        />
        <EntryFeeChips chosen={rupees} onChoose={change} />
      </div>
    </StepSection>
  );
}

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
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  const place = useNotifier(createTournamentStateNotifierProvider);
  const players = useDraft(({ playersCount }) => playersCount);
  const { fault, isTouched, id } = useFault('players');
  const change = (playersCount: number) => {
    draft.change({ playersCount });
    place.touch('players');
  };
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
          onChange={change}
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
          onChange={change}
        />
      </div>
    </StepSection>
  );
}
