/*
 * Draws the bar above a contest list, with a chip for an applied filter and a key that opens the
 * sheet with all filters. The filter state belongs to a provider keyed by the list's name: the bar
 * reads it from there and removes single filters through the notifier of that same provider. A
 * removal therefore comes back as new state, and the bar is drawn again without the chip.
 */
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './ContestFilterBar.module.css';
import { isEmptyFilter, prizePoolLabel } from './contestFilter.ts';
import { contestFilterNotifierProvider } from './contestFilterState.ts';
import { showContestFilterSheet } from './showContestFilterSheet.tsx';

/**
 * The bar passes these props on whole to the filter sheet, so both work on the same list and agree
 * on whether the tournament type is offered.
 */
export interface FilteredListProps {
  /** The list that the filter belongs to. */
  readonly list: string;
  /** Only some lists hold private tournaments. */
  readonly enableTournamentTypeFilter?: boolean;
}

/** Stands above a list: the filters that are applied, and the key to all filters. */
export function ContestFilterBar(props: FilteredListProps) {
  const say = useText();
  const container = useContainer();
  // The list's name is the key, so taking off a filter above one list leaves the filter of a list
  // with another name alone.
  const provider = contestFilterNotifierProvider({ list: props.list });
  const { global } = useProvider(provider);
  const filter = useNotifier(provider);
  // Either part may be unset, and its chip is then left out. The type needs
  // `enableTournamentTypeFilter` as well, so a list that does not offer this filter shows no chip
  // for it.
  const { customTournamentType: type, prizePool } = global;
  // An invitation to filter fills the place of the chips while nothing is applied, so the key
  // keeps company in the bar either way.
  return (
    <div className={css.bar}>
      {isEmptyFilter(global) ? (
        <p className={classes(text.bold, text.soft)}>{say('contestModeList.filterBy')}</p>
      ) : (
        <div className={css.applied}>
          {props.enableTournamentTypeFilter && type && (
            <AppliedFilterChip
              label={say.plain(`contestModeList.${type}`)}
              onRemove={() => filter.remove('customTournamentType')}
            />
          )}
          {prizePool && (
            <AppliedFilterChip
              label={prizePoolLabel(prizePool)}
              onRemove={() => filter.remove('prizePool')}
            />
          )}
        </div>
      )}
      <GlyphKey
        glyph="filter"
        kind="act"
        label={say.plain('filterBy')}
        button="advanceContestFilter"
        onTap={() => showContestFilterSheet(container, props)}
      />
    </div>
  );
}

/** A tap anywhere on it removes the filter. */
function AppliedFilterChip({ label, onRemove }: { label: string; onRemove: () => void }) {
  // The label is used twice: inside the sentence that names the tap area, which says what a tap
  // takes off, and through `markWords` as the words that are seen.
  const say = useText();
  // The cross is only a picture without a tap handler of its own, so one tap calls `onRemove` once
  // wherever it lands.
  return (
    <TrackedTapArea
      label={say.plain('contestModeList.takeOff', label)}
      event="contestFilter"
      className={classes(surface.cut, css.chip)}
      onTap={onRemove}
    >
      {markWords(label)}
      <span className={classes(surface.cut, css.cross)}>
        <Glyph name="close" />
      </span>
    </TrackedTapArea>
  );
}
