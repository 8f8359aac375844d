/*
 * Shows the players' tournaments as a table with a filter bar, column heads and pages of rows. The
 * provider for the current search delivers the contests, and rowsOf makes rows of them with the
 * filter and the chosen id. A tap on a row sets the chosen id, which gives a new rowsOf and so new
 * rows. The search therefore picks the provider, while the filter and the open row only work on
 * contests that are already loaded.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { Contest } from '../../contests/contest.ts';
import { useReloadAtTurn } from '../../contests/data/useReloadAtTurn.ts';
import { ContestFilterBar } from '../../contests/modes/ContestFilterBar.tsx';
import { contestFilterNotifierProvider } from '../../contests/modes/contestFilterState.ts';
import { NoTournamentMatchView } from '../../contests/modes/NoTournamentMatchView.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { PagedRowsView } from '../../ui/lists/PagedListView.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { customTournamentsProvider } from '../data/customTournaments.ts';
import { tournamentRows } from '../rules/tournamentRows.ts';
import { CustomTournamentCard } from './CustomTournamentCard.tsx';
import css from './TournamentListSection.module.css';

/**
 * The filter state, the filter bar and the empty view must all use this key. With another one the
 * bar would change a filter that this list does not read.
 */
const LIST = 'custom';

interface TournamentListProps {
  /**
   * It must be the search that the page uses for its own notifier, or a pull on the page would
   * refresh another list.
   */
  readonly search: string;
  /** Shown between the heading and the list. */
  readonly children: ReactNode;
}

/** The list of players' tournaments. One row is open. */
export function TournamentListSection({ search, children }: TournamentListProps) {
  const say = useText();
  const list = customTournamentsProvider({ search });
  // The list is filtered while the sheet is still open.
  const filter = useProvider(contestFilterNotifierProvider({ list: LIST }), ({ local }) => local);
  // The id of the row last tapped, undefined before the first tap. It is held here and not in the
  // rows, so that one value stands for the whole list, and it outlasts a change of search or
  // filter.
  const [chosen, setChosen] = useState<string>();
  // The function stays the same between renders until the filter or the chosen row changes, so
  // PagedRowsView is not given a new one each time.
  const rowsOf = useCallback(
    (contests: readonly Contest[]) => tournamentRows(contests, filter, chosen),
    [filter, chosen],
  );
  const tournaments = useNotifier(list);
  // The hook watches the contests as loaded, before the filter, so one that the filter hides can
  // cause a reload too.
  useReloadAtTurn(
    useProvider(list, ({ data }) => data),
    () => tournaments.reloadAll(),
    true,
  );
  // Counted after the filter: with ten contests loaded and none that match, the column heads go as
  // well.
  const hasRows = useProvider(list, ({ data }) => rowsOf(data).length > 0);
  return (
    <section>
      <div className={css.heading}>
        <h2 className={text.head}>{say('custom.list')}</h2>
        <p className={classes(text.small, text.soft)}>{say('custom.listNote')}</p>
      </div>
      {children}
      <ContestFilterBar list={LIST} enableTournamentTypeFilter />
      {hasRows && (
        <p className={classes(surface.inset, css.columns, css.heads)} aria-hidden="true">
          <span>{say('custom.nameColumn')}</span>
          <span>{say('prizePool')}</span>
          <span>{say('custom.time')}</span>
          <span>{say('custom.slots')}</span>
        </p>
      )}
      <PagedRowsView
        list={list}
        rowsOf={rowsOf}
        rowKey={({ contest }) => contest.id}
        row={(row) => <CustomTournamentCard {...row} onOpen={setChosen} />}
        empty={
          <NoTournamentMatchView list={LIST} follows="local">
            <EmptyView
              figure={<Picture name="contest/no_contest_history.webp" className={css.figure} />}
              title={say(search ? 'kit.nothingFound' : 'noTournamentsAvailable')}
            />
          </NoTournamentMatchView>
        }
      />
    </section>
  );
}
