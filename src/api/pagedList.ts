import { Notifier } from '../container/notifier.ts';
import { flag, type Kind, maybe, text, whole } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { appLogger } from '../services/log/log.ts';
import { holds, nothing, type UnionOf, union } from '../value/states.ts';
import { copy, createValue, type ValueType } from '../value/value.ts';
import { failureText, GraphqlErrorsException } from './failures.ts';

export const PageArgs = record('PageArgs', () => ({ first: whole, after: maybe(text) }));
export type PageArgs = RecordOf<typeof PageArgs>;

export const PageInfo = record('PageInfo', () => ({
  hasNextPage: flag,
  hasPreviousPage: flag,
  startCursor: maybe(text),
  endCursor: maybe(text),
}));
export type PageInfo = RecordOf<typeof PageInfo>;

export interface PaginatedResponse<T> {
  readonly edges: readonly { readonly cursor: string; readonly node: T }[];
  readonly pageInfo: PageInfo;
}

/** Reads one page of a list: `answeredBy(getDeposits, pageOf(Deposit).read)`. */
export function pageOf<T>(node: Kind<T> & { readonly type: ValueType }): Kind<PaginatedResponse<T>> {
  const edge = record(`Edge<${node.type.name}>`, () => ({ cursor: text, node }));
  const page = record(`PaginatedResponse<${node.type.name}>`, () => ({
    edges: readableItems(edge),
    pageInfo: PageInfo,
  }));
  return page as Kind<unknown> as Kind<PaginatedResponse<T>>;
}

const InfiniteScrollDataLoaderState = union('InfiniteScrollDataLoaderState', {
  idle: nothing,
  loading: nothing,
  error: holds<{ args: PageArgs; message: string }>(),
});
type InfiniteScrollDataLoaderState = UnionOf<typeof InfiniteScrollDataLoaderState>;

export interface InfiniteScrollDataState<T> {
  readonly loaderState: InfiniteScrollDataLoaderState;
  /** Everything fetched so far, in the server's order. */
  readonly data: readonly T[];
  readonly pageInfo: PageInfo | null;
  /** False when there is nothing to show; true before the first page, so that no list begins with "empty". */
  readonly hasData: boolean;
}

const stateType = { name: 'InfiniteScrollDataState' };
const { idle, loading, error: failed } = InfiniteScrollDataLoaderState;

/**
 * A list that is read page by page:
 *
 *   class Deposits extends InfiniteScrollDataNotifier<Deposit> {
 *     pageSize = 10;
 *     fetchPage = (page: PageArgs) => this.ref.read(apiProvider).send(getDeposits, { page });
 *   }
 *
 * Filters are the key of its family, or watched in `build`.
 */
export abstract class InfiniteScrollDataNotifier<T, Key = void> extends Notifier<
  InfiniteScrollDataState<T>,
  Key
> {
  abstract readonly pageSize: number;
  protected abstract readonly fetchPage: (page: PageArgs) => Promise<PaginatedResponse<T>>;
  #after: string | null = null;
  #isLoading = false;

  build(): InfiniteScrollDataState<T> {
    this.#after = null;
    this.#isLoading = false;
    this.ref.afterBuild(() => this.loadNextPage());
    return createValue(stateType, { loaderState: loading, data: [], pageInfo: null, hasData: true });
  }

  /** Also the retry after a failure. `force`: although the server has said that no page follows. */
  async loadNextPage(force = false): Promise<void> {
    const { pageInfo, loaderState } = this.state;
    // A list that was read to its end may have failed to start again.
    if (pageInfo?.hasNextPage === false && loaderState.kind !== 'error' && !force) {
      appLogger.debug('No more data to load. Ignoring request to load more data.');
    } else if (this.#isLoading) {
      appLogger.debug('Already loading. Ignoring request to load more data.');
    } else {
      // After a failed `reloadAll` one page alone would take the others away.
      await this.#load(loaderState.kind === 'error' ? loaderState.args.first : undefined);
    }
  }

  /** Forgets everything and loads the first page. */
  async refresh(): Promise<void> {
    this.state = copy(this.state, { loaderState: loading, data: [], pageInfo: null, hasData: false });
    await this.reloadFirstPage();
  }

  /** Loads the first page while the former items stay visible. A page under way is dropped. */
  async reloadFirstPage(): Promise<void> {
    this.#after = null;
    await this.#load();
  }

  /** Reads anew, as one page, all that has been read, so that the player keeps their place. */
  async reloadAll(): Promise<void> {
    this.#after = null;
    await this.#load(Math.max(this.state.data.length, this.pageSize));
  }

  async #load(first = this.pageSize): Promise<void> {
    const isCurrent = this.begin();
    const args = PageArgs({ first, after: this.#after });
    this.#isLoading = true;
    this.state = copy(this.state, { loaderState: loading });
    try {
      const { edges, pageInfo } = await this.fetchPage(args);
      if (!isCurrent()) return;
      const nodes = edges.map((edge) => edge.node);
      const data = args.after === null ? nodes : [...this.state.data, ...nodes];
      this.#after = edges.at(-1)?.cursor ?? this.#after;
      this.#isLoading = false;
      this.state = copy(this.state, { loaderState: idle, data, pageInfo, hasData: data.length > 0 });
    } catch (error) {
      if (!isCurrent()) return;
      this.#isLoading = false;
      // Nobody has refused a list to the player: the server's words tell of its own trouble.
      const told = error instanceof GraphqlErrorsException ? undefined : error;
      this.state = copy(this.state, { loaderState: failed({ args, message: failureText(told, this.ref) }) });
    }
  }
}
