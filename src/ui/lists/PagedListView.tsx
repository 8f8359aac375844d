import { Fragment, type ReactElement, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { type CustomContainerComponentProps, type CustomItemComponentProps, Virtualizer } from 'virtua';
import type { InfiniteScrollDataState } from '../../api/pagedList.ts';
import type { Provider } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import { equals } from '../../value/value.ts';
import { BusyDots } from '../controls/BusyDots.tsx';
import { useText } from '../text/useText.tsx';
import { ErrorRetryView } from './ErrorRetryView.tsx';
import css from './PagedListView.module.css';
import { useDrawnAhead } from './useDrawnAhead.ts';
import { useScrollPlace } from './useScrollPlace.ts';

interface PagedRowsViewProps<T, Row> {
  readonly list: Provider<InfiniteScrollDataState<T>, { loadNextPage(): Promise<void> }>;
  /** Makes the rows from all that is loaded. */
  readonly rowsOf: (data: readonly T[]) => readonly Row[];
  /** Draws a row from its item alone. */
  readonly row: (item: Row, index: number) => ReactNode;
  /** Identifies a row, also after the list has changed. */
  readonly rowKey: (item: Row) => string;
  readonly empty?: ReactNode;
  readonly loading?: ReactNode;
}

type PagedListViewProps<T> = Omit<PagedRowsViewProps<T, T>, 'rowsOf'> & {
  readonly filter?: (item: T) => boolean;
};

/** A row for each item. */
export const PagedListView = <T,>({ filter, ...view }: PagedListViewProps<T>) => (
  <PagedRowsView {...view} rowsOf={(data) => (filter ? data.filter(filter) : data)} />
);

/**
 * The rows of a list that is read page by page. It stands in the screen's own scroll view, draws only what is
 * near, and asks for the next page whenever its end is in sight.
 */
export function PagedRowsView<T, Row>({ list, rowsOf, row, rowKey, ...views }: PagedRowsViewProps<T, Row>) {
  const { data, loaderState, pageInfo, hasData } = useProvider(list);
  const { loadNextPage } = useLoader(list);
  const say = useText();
  const place = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const [scroll, startMargin] = useScrollPlace(place);
  const askedWith = useRef(-1);
  const shown = useMemo(() => rowsOf(data), [rowsOf, data]);
  const blocks = useBlocksOf(shown, rowKey);
  const draw = useBlocks(row, rowKey);
  const ahead = useDrawnAhead(blocks.length);
  const drawnAhead = useMemo(() => Array.from({ length: ahead }, (_, place) => place), [ahead]);
  const hasMore = pageInfo?.hasNextPage === true;

  const count = data.length;
  const isIdle = loaderState.kind === 'idle';
  // Observed again after each page, whose rows may have moved the end out of sight.
  useEffect(() => {
    if (!scroll || !isIdle || !hasMore) return;
    // A busy phone reports several changes at once.
    const look = (turns: readonly IntersectionObserverEntry[]) => {
      if (!turns.at(-1)!.isIntersecting) askedWith.current = -1;
      // A page that brought nothing is not asked for again until the player scrolls.
      else if (askedWith.current !== count) {
        askedWith.current = count;
        loadNextPage();
      }
    };
    const observer = new IntersectionObserver(look, { root: scroll, rootMargin: '0px 0px 1px' });
    observer.observe(end.current!);
    return () => observer.disconnect();
  }, [scroll, isIdle, hasMore, count, loadNextPage]);

  return (
    <div ref={place} className={css.list}>
      {scroll && (
        <Virtualizer
          scrollRef={{ current: scroll }}
          startMargin={startMargin}
          data={blocks}
          keepMounted={drawnAhead}
          as={Blocks}
          item={Block}
        >
          {draw}
        </Virtualizer>
      )}
      <div ref={end} className={css.end} aria-busy={loaderState.kind === 'loading'}>
        {loaderState.kind === 'loading' && (views.loading ?? <Waiting />)}
        {loaderState.kind === 'error' && (
          <ErrorRetryView message={loaderState.message} onRetry={loadNextPage} />
        )}
        {isIdle &&
          !hasMore &&
          (!hasData || shown.length === 0) &&
          (views.empty ?? <p>{say('kit.nothingFound')}</p>)}
      </div>
    </div>
  );
}

/** Rows that are placed and painted together, so that the browser has fewer elements to check while scrolling fast. */
const ROWS_IN_BLOCK = 4;

interface RowBlock<Row> {
  /** The place of its first row in the list. */
  readonly start: number;
  readonly rows: readonly Row[];
}

/** The first block is for rows that come on top later, so that those in sight stay where they are. */
function useBlocksOf<Row>(rows: readonly Row[], rowKey: (item: Row) => string): readonly RowBlock<Row>[] {
  const first = useRef<string>(undefined);
  const keyOf = useRef(rowKey);
  return useMemo(() => {
    const known = rows.findIndex((row) => keyOf.current(row) === first.current);
    if (known < 0) first.current = rows[0] && keyOf.current(rows[0]);
    const onTop = Math.max(0, known);
    const blocks: RowBlock<Row>[] = [{ start: 0, rows: rows.slice(0, onTop) }];
    for (let start = onTop; start < rows.length; start += ROWS_IN_BLOCK)
      blocks.push({ start, rows: rows.slice(start, start + ROWS_IN_BLOCK) });
    return blocks;
  }, [rows]);
}

/** Takes taps during a fling too: to refuse them, each row would need new styles as it begins and as it ends. */
const Blocks = ({ style, ...rest }: CustomContainerComponentProps) => (
  <div {...rest} style={{ ...style, pointerEvents: undefined }} />
);

/** What it holds never reaches out of it, so that the browser keeps it as painted while the list moves. */
const Block = ({ style, index: _, ...rest }: CustomItemComponentProps) => (
  <div {...rest} style={{ ...style, contain: 'content' }} />
);

/** Keeps the rendered rows, so that scrolling renders only new ones. */
function useBlocks<Row>(row: (item: Row, index: number) => ReactNode, rowKey: (item: Row) => string) {
  const present = useRef({ row, rowKey });
  present.current = { row, rowKey };
  return useMemo(() => {
    const drawn: { readonly item: Row; readonly view: ReactElement }[] = [];
    const drawRow = (item: Row, index: number) => {
      const last = drawn[index];
      if (last && equals(last.item, item)) return last.view;
      const { row, rowKey } = present.current;
      const view = <Fragment key={rowKey(item)}>{row(item, index)}</Fragment>;
      drawn[index] = { item, view };
      return view;
    };
    const views = new WeakMap<RowBlock<Row>, ReactElement>();
    return (block: RowBlock<Row>, place: number) => {
      const view = views.get(block) ?? (
        <Fragment key={place}>{block.rows.map((item, index) => drawRow(item, block.start + index))}</Fragment>
      );
      views.set(block, view);
      return view;
    };
  }, []);
}

const Waiting = () => (
  <div className={css.waiting}>
    <BusyDots />
  </div>
);

function useLoader(list: Provider<unknown, { loadNextPage(): Promise<void> }>) {
  const notifier = useNotifier(list);
  const [loader] = useState(() => ({ notifier, loadNextPage: () => void loader.notifier.loadNextPage() }));
  loader.notifier = notifier;
  return loader;
}
