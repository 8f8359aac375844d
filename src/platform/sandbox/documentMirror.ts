import { equals } from '../../value/value.ts';
import type { DocumentData, DocumentDatabase, DocumentFilter, WrittenData } from '../documents.ts';
import {
  changedDocument,
  collectionOf,
  type DocumentChange,
  type DocumentVersion,
} from './documentChange.ts';

interface AllDocuments {
  /** The latest version among all documents. */
  readonly version: number;
  readonly documents: readonly DocumentVersion[];
}

interface DocumentSource {
  load(): Promise<AllDocuments>;
  send(change: DocumentChange): Promise<DocumentVersion>;
  /** Tells the documents that have changed, and nothing when all must be loaded again. */
  subscribe(listener: (news?: readonly DocumentVersion[]) => void): void;
}

/**
 * A window's own copy of the documents. Its own writes lie over what the sandbox has told until they are
 * acknowledged, so they show at once and never flicker when two follow each other quickly.
 */
export function createDocumentMirror(source: DocumentSource): (database: string) => DocumentDatabase {
  /** By collection and key: a board changes a hundred times a second, and nobody else must be searched for it. */
  let told = new Map<string, Map<string, DocumentVersion>>();
  let unsent: readonly DocumentChange[] = [];
  let loading: Promise<void> | undefined;
  let sending: Promise<unknown> = Promise.resolve();
  let isFollowing = false;
  /** Each with the key of its document or collection. */
  const watchers = new Map<() => void, string>();

  const lookAt = (keys: readonly string[]) => {
    const touched = new Set(keys.flatMap((key) => [key, collectionOf(key)]));
    for (const [watcher, of] of [...watchers]) if (touched.has(of)) watcher();
  };
  const take = (news: DocumentVersion) => {
    const collection = collectionOf(news.key);
    const documents = told.get(collection) ?? new Map<string, DocumentVersion>();
    told.set(collection, documents);
    if (news.version > (documents.get(news.key)?.version ?? 0)) documents.set(news.key, news);
  };
  const read = (key: string) =>
    unsent
      .filter((change) => change.key === key)
      .reduce<DocumentData | null>(changedDocument, told.get(collectionOf(key))?.get(key)?.data ?? null);

  const load = () => {
    const mine: Promise<void> = source.load().then(
      ({ version, documents }) => {
        if (loading !== mine) return loading;
        const known = [...told.values()].flatMap((some) => [...some.values()]);
        told = new Map();
        for (const one of [...documents, ...known.filter((one) => one.version > version)]) take(one);
        for (const watcher of [...watchers.keys()]) watcher();
      },
      (error) => {
        if (loading !== mine) return loading;
        loading = undefined;
        throw error;
      },
    );
    loading = mine;
    return mine;
  };
  const loaded = () => {
    if (!isFollowing) {
      isFollowing = true;
      source.subscribe((news) => {
        if (!news) return void load().catch(() => {});
        for (const one of news) take(one);
        lookAt(news.map(({ key }) => key));
      });
    }
    return loading ?? load();
  };

  /** Tells what `find` gives, now and whenever it gives something else. */
  const watch = <T>(
    key: string,
    find: () => T,
    listener: (value: T) => void,
    fail: (error: unknown) => void,
  ) => {
    let last: { readonly value: T } | undefined;
    let isStopped = false;
    const watcher = () => {
      const value = find();
      if (last && equals(last.value, value)) return;
      last = { value };
      listener(value);
    };
    loaded().then(
      () => {
        if (isStopped) return;
        watchers.set(watcher, key);
        watcher();
      },
      (error) => isStopped || fail(error),
    );
    return () => {
      isStopped = true;
      watchers.delete(watcher);
    };
  };

  const write = async (kind: DocumentChange['kind'], key: string, data: WrittenData) => {
    await loaded();
    const change: DocumentChange = { key, kind, data: JSON.parse(JSON.stringify(data)) };
    if (!changedDocument(read(key), change)) throw new Error(`There is no document "${key}"`);
    unsent = [...unsent, change];
    lookAt([key]);
    const sent = sending.then(() => source.send(change));
    sending = sent.catch(() => {});
    try {
      take(await sent);
    } finally {
      unsent = unsent.filter((one) => one !== change);
      lookAt([key]);
    }
  };

  return (database) => {
    const find = (path: string, passes: (id: string, data: DocumentData) => boolean) => {
      const collection = `${database}/${path}`;
      const unsentHere = unsent.map(({ key }) => key).filter((key) => collectionOf(key) === collection);
      return [...new Set([...(told.get(collection)?.keys() ?? []), ...unsentHere])].flatMap((key) => {
        const id = key.slice(collection.length + 1);
        const data = read(key);
        return data && passes(id, data) ? [{ id, data }] : [];
      });
    };
    return {
      watchDocument(path, listener, fail) {
        const key = `${database}/${path}`;
        return watch(key, () => read(key), listener, fail);
      },
      watchCollection: (path, filters, listener, fail) =>
        watch(
          `${database}/${path}`,
          () => find(path, (_, data) => filters.every((filter) => passes(data, filter))),
          listener,
          fail,
        ),
      readDocuments: async (path, ids) => {
        await loaded();
        return find(path, (id) => ids.includes(id));
      },
      merge: (path, data) => write('merge', `${database}/${path}`, data),
      update: (path, data) => write('update', `${database}/${path}`, data),
    };
  };
}

/** A field that is missing is not null. */
const passes = (data: DocumentData, filter: DocumentFilter): boolean =>
  'either' in filter
    ? filter.either.some((one) => passes(data, one))
    : filter.field in data && data[filter.field] === filter.equals;
