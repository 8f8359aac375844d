/*
 * Lists the prizes by rank and turns the row that begins with editingRank into a small form. A
 * closed row asks the notifier to open it. The open row keeps the typed numbers in its own state
 * and hands them over with closeRow, on Enter in a field or a tap on the check key. Faults are
 * reported earlier, at each change; the parent decides which one to show and passes it back to
 * stand under its row.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { i18nNotifierProvider, type Sentence } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { bringIntoView } from '../../ui/lists/bringIntoView.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { ordinalSuffix } from '../../ui/text/ordinal.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { useDraft } from '../data/draftFields.ts';
import { customPrizePoolNotifierProvider } from '../data/prizes.ts';
import type { Prizes } from '../rules/prizeEditor.ts';
import { DigitsInputField } from './DigitsInputField.tsx';
import css from './PrizeTable.module.css';

interface PrizeTableProps {
  /**
   * The first rank identifies a row: it is the React key and is matched against editingRank and
   * the fault's rank. No two prizes may therefore begin with the same rank.
   */
  readonly prizes: Prizes;
  /** The first rank of the open row. */
  readonly editingRank?: number | undefined;
  /** Stands under the row that is wrong, which begins with this rank. */
  readonly fault?: { readonly rank: number; readonly text: ReactNode } | undefined;
}

/** The ranks and their prizes. */
export function PrizeTable({ prizes, editingRank, fault }: PrizeTableProps) {
  const say = useText();
  return (
    <>
      <p className={classes(text.small, text.soft, css.names)} aria-hidden="true">
        <span>{say('custom.ranks')}</span>
        <span>{say('custom.winnings')}</span>
      </p>
      <ul>
        {prizes.map((prize) => (
          <li key={prize.minRank} className={css.place}>
            {prize.minRank === editingRank ? <OpenRow prize={prize} /> : <ClosedRow prize={prize} />}
            {prize.minRank === fault?.rank && (
              <p role="alert" className={classes(text.bold, text.red, css.fault)}>
                {fault.text}
              </p>
            )}
          </li>
        ))}
      </ul>
    </>
  );
}

/** "4th"; in Hindi "#4". */
function useOrdinal(): (rank: number) => string {
  // The language comes from a provider, which is why this is a hook. It returns a function so that
  // one call serves both ends of a range.
  const isHindi = useProvider(i18nNotifierProvider) === 'hi-IN';
  return (rank) => (isHindi ? `#${rank}` : `${rank}${ordinalSuffix(rank)}`);
}

/**
 * Ordered by rank, with rank 1 at index 0.
 */
const MEDALS: readonly PictureName[] = ['things/medal_1.svg', 'things/medal_2.svg', 'things/medal_3.svg'];

function ClosedRow({ prize }: { prize: CashBattleRewardSplit }) {
  const say = useText();
  const ordinal = useOrdinal();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  const { minRank, maxRank, cashReward } = prize;
  const isOne = minRank === maxRank;
  // Only a row for a single rank can have a medal. Rank 1 gives index 0, and rank 4 lies past the
  // end of the list, so it is undefined and the rank is written out. A row for ranks 2 to 3 has no
  // medal either and reads "2nd - 3rd".
  const medal = isOne ? MEDALS[minRank - 1] : undefined;
  const first = ordinal(minRank);
  return (
    <div className={css.prize}>
      <TrackedTapArea
        label={say.plain('custom.editRank', first)}
        onTap={() => editor.openRow(minRank)}
        className={css.edit}
      >
        <Glyph name="edit" />
      </TrackedTapArea>
      {medal ? (
        <Picture name={medal} label={first} className={css.medal} />
      ) : (
        <span className={text.head}>{isOne ? first : `${first} - ${ordinal(maxRank)}`}</span>
      )}
      <span className={css.won}>
        <Money amount={cashReward} />
      </span>
    </div>
  );
}

/**
 * These limit what can be typed: ranks up to 999 and prizes up to 999999 rupees.
 */
const RANK_DIGITS = 3;
const PRIZE_DIGITS = 6;

function OpenRow({ prize }: { prize: CashBattleRewardSplit }) {
  const say = useText();
  const ordinal = useOrdinal();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  const players = useDraft(({ playersCount }) => playersCount);
  const { minRank } = prize;
  // The prize gives only the starting values. They are taken when the row opens, so a later render
  // with another prize does not overwrite what has been typed.
  const [maxRank, setMaxRank] = useState(prize.maxRank);
  const [rupees, setRupees] = useState(toRupees(prize.cashReward));
  // A prize that already covers several ranks opens with its last rank shown. Otherwise the field
  // appears after a tap on the range key and starts at the row's own rank.
  const [isRange, setIsRange] = useState(prize.maxRank > minRank);
  const row = useRef<HTMLElement>(null);
  useEffect(() => bringIntoView(row.current!, 'center'), []);
  // A good number reports undefined, so correcting a wrong one also withdraws its fault.
  const told = (isWrong: boolean, fault: Sentence) => editor.showFault(isWrong ? fault : undefined);
  // Without a range the row ends at its first rank. For ranks 4 to 10 at 50 rupees this passes 10
  // and the amount for 50. The amount is converted back here because the field works in rupees.
  const done = () => editor.closeRow(isRange ? maxRank : minRank, fromRupees(rupees));
  // The row for rank 1 has no key to remove it. A range is offered only if a rank follows: with 10
  // players, rank 9 has the key and rank 10 does not.
  return (
    <Board kind="lift" ref={row} className={css.editing}>
      {minRank > 1 && (
        <GlyphKey glyph="trash" kind="red" label={say.plain('custom.remove')} onTap={editor.removeRow} />
      )}
      <span className={text.head}>{ordinal(minRank)}</span>
      {isRange ? (
        <>
          <span className={text.head}>-</span>
          <DigitsInputField
            label={say.plain('custom.lastRank')}
            value={maxRank}
            maxLength={RANK_DIGITS}
            className={css.to}
            onDone={done}
            onChange={(rank) => {
              // The rank is kept even if it is too high, so the field goes on showing what was
              // typed. With 10 players, 11 is reported and 10 is not.
              setMaxRank(rank);
              told(rank > players, ['custom.beyondPlayers']);
            }}
          />
        </>
      ) : (
        minRank < players && (
          <OutlinedButton width="text" kind="plain" onTap={() => setIsRange(true)} className={css.range}>
            {say('custom.addRange')}
          </OutlinedButton>
        )
      )}
      <DigitsInputField
        label={say.plain('custom.winnings')}
        sign="₹"
        value={rupees}
        maxLength={PRIZE_DIGITS}
        className={css.worth}
        onDone={done}
        onChange={(next) => {
          // An emptied field does not call onChange, so a zero here was really typed.
          setRupees(next);
          told(next === 0, ['custom.prizeZero']);
        }}
      />
      <GlyphKey glyph="check" kind="act" label={say.plain('custom.done')} onTap={done} />
    </Board>
  );
}
