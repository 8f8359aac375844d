/*
 * Opens the bottom sheet in which a player picks the filters of one list, and tidies up once it
 * has closed. The opener and the sheet share no state of their own and meet in the filter notifier
 * for the same `list`. Taps change its `local` half, Apply copies that to `global`, and whatever
 * was not applied is dropped at the end.
 */
import type { ReactNode } from 'react';
import type { Container } from '../../container/container.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { equals } from '../../value/value.ts';
import type { FilteredListProps } from './ContestFilterBar.tsx';
import { type ContestFilter, contestFilters, isEmptyFilter, prizePoolLabel } from './contestFilter.ts';
import { contestFilterNotifierProvider } from './contestFilterState.ts';
import css from './showContestFilterSheet.module.css';

/** Lets the player pick the filters of a list. Only "Apply" changes the list. */
export async function showContestFilterSheet(container: Container, props: FilteredListProps): Promise<void> {
  await showAppBottomSheet(
    container,
    (sheet) => <ContestFilterSheet {...props} onClose={() => sheet.close()} />,
    { closeButton: false, figure: <Picture name="contest/sieve.svg" className={css.figure} /> },
  );
  // Has to wait for the sheet to close, or it would undo picks still being made. After Apply both
  // halves are equal and this changes nothing. Otherwise `< ₹1K` picked over an applied `> ₹10K`
  // goes back to `> ₹10K`.
  container.notifier(contestFilterNotifierProvider({ list: props.list })).dropPicks();
}

function ContestFilterSheet({
  list,
  enableTournamentTypeFilter,
  onClose,
}: FilteredListProps & { readonly onClose: () => void }) {
  const say = useText();
  const provider = contestFilterNotifierProvider({ list });
  // Needs both halves: `local` marks the choices, and comparing it with `global` tells whether
  // there is anything to apply.
  const { local, global } = useProvider(provider);
  const filter = useNotifier(provider);
  // The order matters. Closing lets `showContestFilterSheet` go on to `dropPicks`, which would
  // overwrite the picks with the old filter if they were not applied by then.
  const apply = () => {
    filter.apply();
    onClose();
  };
  // Clear empties both halves at once and leaves the sheet open, while Apply also closes it. Each
  // key gets no `onTap` when it would change nothing. Ranges are records and so are compared by
  // value with `equals`, whereas the type is a plain string.
  return (
    <section className={css.sheet}>
      <Picture name="contest/sieve_coins.svg" className={css.coins} />
      <h2 className={classes(text.title, css.title)}>
        <Glyph name="filter" />
        {say('filterBy')}
      </h2>
      {enableTournamentTypeFilter && (
        <Choices title={say('contestModeList.tournamentType')}>
          {contestFilters.customTournamentType.map((type) => (
            <FilterChoice
              key={type}
              isChosen={local.customTournamentType === type}
              label={say.plain(`contestModeList.${type}`)}
              onTap={() => filter.pick({ customTournamentType: type })}
            />
          ))}
        </Choices>
      )}
      <Choices title={say('prizePool')}>
        {contestFilters.prizePool.map((range) => (
          <FilterChoice
            key={prizePoolLabel(range)}
            isChosen={equals(local.prizePool, range)}
            label={prizePoolLabel(range)}
            onTap={() => filter.pick({ prizePool: range })}
          />
        ))}
      </Choices>
      <div className={css.ends}>
        <OutlinedButton
          kind="plain"
          width="text"
          button="contestFilterSave"
          onTap={isAnySet(local, global) ? filter.clear : undefined}
        >
          {say('clear')}
        </OutlinedButton>
        <OutlinedButton
          width="text"
          button="contestFilterSave"
          onTap={equals(local, global) ? undefined : apply}
        >
          {say('apply')}
        </OutlinedButton>
      </div>
    </section>
  );
}

/**
 * Clear has to look at both halves: when the applied range is tapped off in the sheet, `local` is
 * empty while `global` still holds it.
 */
const isAnySet = (...filters: readonly ContestFilter[]) => filters.some((filter) => !isEmptyFilter(filter));

/**
 * Returns a fragment, so the heading and its row of choices are laid out as direct children of the
 * sheet.
 */
const Choices = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <>
    <h3 className={classes(text.head, css.subject)}>{title}</h3>
    <div className={css.choices}>{children}</div>
  </>
);

interface FilterChoiceProps {
  readonly isChosen: boolean;
  readonly label: string;
  readonly onTap: () => void;
}

/**
 * Keeps no state of its own. A tap only reports to the notifier, and the surface and the check
 * mark change when the new `isChosen` comes back down.
 */
const FilterChoice = ({ isChosen, label, onTap }: FilterChoiceProps) => (
  <Choice
    isChosen={isChosen}
    event="contestFilterItemSelected"
    className={classes(isChosen ? surface.board : surface.well, css.choice, isChosen && css.chosen)}
    onTap={onTap}
  >
    {isChosen && <Glyph name="check" />}
    <span>{markWords(label)}</span>
  </Choice>
);
