/*
 * Feeds the paged list from rows made up on the spot. A `Length` is the key of a notifier, whose
 * `fetchPage` waits 300 ms and then builds one page with ids counted from 1. A row's id is also
 * its cursor, so `after` is enough to work out which page is wanted. One example has short pages
 * that can be empty or fail, the other a single page of 2000 rows.
 */
import { useState } from 'react';
import { InfiniteScrollDataNotifier, type PageArgs, PageInfo } from '../../api/pagedList.ts';
import { notifierFamily } from '../../container/providers.ts';
import { fromRupees } from '../../value/paise.ts';
import { Board } from '../boards/Board.tsx';
import { Row } from '../boards/Row.tsx';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import type { Examples } from '../examples.ts';
import { UserAvatar } from '../pictures/UserAvatar.tsx';
import { Money } from '../text/Money.tsx';
import { PagedListView } from './PagedListView.tsx';

interface Player {
  readonly id: string;
}

interface Length {
  readonly pages: number;
  readonly rows: number;
  /** This page fails at the first try. */
  readonly failing?: number;
}

class Rows extends InfiniteScrollDataNotifier<Player, Length> {
  readonly pageSize = 10;
  #failed = false;
  protected readonly fetchPage = async ({ after }: PageArgs) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    const { pages, rows, failing } = this.key;
    // With 3 rows a page, an `after` of "3" gives floor(3 / 3) + 1 = 2. The first request has no
    // cursor, which also keeps a list of 0 rows from dividing by zero.
    const page = after === null ? 1 : Math.floor(Number(after) / rows) + 1;
    if (page === failing && !this.#failed) {
      // Remembered before the throw, so that a retry on the same notifier gets its page.
      this.#failed = true;
      throw new Error('Connection timed out. Please check your internet and try again.');
    }
    const edges = Array.from({ length: rows }, (_, index) => {
      // The ids run on from page to page: with 3 rows, page 2 begins at (2 - 1) * 3 + 0 + 1 = 4.
      const id = String((page - 1) * rows + index + 1);
      return { cursor: id, node: { id } };
    });
    const pageInfo = PageInfo({
      hasNextPage: page < pages,
      hasPreviousPage: page > 1,
      startCursor: null,
      endCursor: null,
    });
    return { edges, pageInfo };
  };
}

const rowsProvider = notifierFamily('galleryRowsProvider', Rows);

const List = (length: Length) => (
  <Board>
    <PagedListView
      list={rowsProvider(length)}
      rowKey={({ id }) => id}
      row={({ id }, index) => (
        <Row
          ruled={index > 0}
          picture={<UserAvatar userId={id} />}
          title={`Player ${id}`}
          end={<Money amount={fromRupees(Number(id) * 50)} />}
        />
      )}
    />
  </Board>
);

function Opened({ length, label }: { length: Length; label: string }) {
  // The list is mounted only after the tap, so its many rows cost nothing until then.
  const [isOpen, setIsOpen] = useState(false);
  return isOpen ? (
    <List {...length} />
  ) : (
    <OutlinedButton width="text" onTap={() => setIsOpen(true)}>
      {label}
    </OutlinedButton>
  );
}

export default {
  'Short pages': ({ empty, failed }) => (
    <List pages={empty ? 1 : 3} rows={empty ? 0 : 3} {...(failed && { failing: 3 })} />
  ),
  Long: () => <Opened label="2000 rows" length={{ pages: 1, rows: 2000 }} />,
} satisfies Examples;
