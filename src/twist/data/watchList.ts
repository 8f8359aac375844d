import type { Ref } from '../../container/ref.ts';
import type { DocumentFilter, StoredDocument } from '../../platform/documents.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { throttle } from '../../value/throttle.ts';
import { equals } from '../../value/value.ts';
import { twistDatabaseProvider } from './database.ts';

/** A hundred players may join within a second, and each changes the list. */
const CONVERT_EVERY_MS = 500;

interface Collection<T> {
  readonly path: string;
  readonly filter: DocumentFilter;
  readonly read: (data: object) => T;
}

/**
 * Follows a list. What has not changed stays the same object, so that only changed cards render. One that cannot be read
 * is left out, and reported once.
 */
export function watchList<T>(ref: Ref, { path, filter, read }: Collection<T>) {
  return (next: (items: readonly T[]) => void, fail: (error: unknown) => void) => {
    let known = new Map<string, { readonly data: unknown; readonly items: readonly T[] }>();
    const reported = new Set<string>();
    const convert = ({ id, data }: StoredDocument): readonly T[] => {
      try {
        return [read({ ...data, id })];
      } catch (error) {
        if (!reported.has(id)) reportFailure(ref, 'reading a document of the live show', error);
        reported.add(id);
        return [];
      }
    };
    const list = throttle(CONVERT_EVERY_MS, (documents: readonly StoredDocument[]) => {
      known = new Map(
        documents.map((document) => {
          const { id, data } = document;
          const former = known.get(id);
          return [id, former && equals(former.data, data) ? former : { data, items: convert(document) }];
        }),
      );
      next([...known.values()].flatMap(({ items }) => items));
    });
    const stop = ref.read(twistDatabaseProvider).watchCollection(path, [filter], list.give, fail);
    return () => {
      stop();
      list.stop();
    };
  };
}
