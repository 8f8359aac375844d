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
  /** Calls with the documents that have changed, or without any when all must be loaded again. */
  subscribe(listener: (news?: readonly DocumentVersion[]) => void): void;
}

/**
 * A window's own copy of the documents. Its own writes are laid over the sandbox's documents until they are
 * acknowledged, so they show at once and two quick ones do not flicker.
 */
export function createDocumentMirror(source: DocumentSource): (database: string) => DocumentDatabase {
  /** By collection and key: a leaderboard changes a hundred times a second, and a search through all would be slow. */
  let received = new Map<string, Map<string, DocumentVersion>>();
  let unsent: readonly DocumentChange[] = [];
  let loading: Promise<void> | undefined;
  let sending: Promise<unknown> = Promise.resolve();
  let isFollowing = false;
  /** Each with the key of the document or collection that it watches. */
  const watchers = new Map<() => void, string>();

  const notifyWatchers = (keys: readonly string[]) => {
    const touched = new Set(keys.flatMap((key) => [key, collectionOf(key)]));
    for (const [watcher, of] of [...watchers]) if (touched.has(of)) watcher();
  };
  const keepNewest = (news: DocumentVersion) => {
    const collection = collectionOf(news.key);
    const documents = received.get(collection) ?? new Map<string, DocumentVersion>();
    received.set(collection, documents);
    if (news.version > (documents.get(news.key)?.version ?? 0)) documents.set(news.key, news);
  };
  const read = (key: string) =>
    unsent
      .filter((change) => change.key === key)
      .reduce<DocumentData | null>(changedDocument, received.get(collectionOf(key))?.get(key)?.data ?? null);

  const load = () => {
    const thisLoad: Promise<void> = source.load().then(
      ({ version, documents }) => {
        if (loading !== thisLoad) return loading;
        const known = [...received.values()].flatMap((some) => [...some.values()]);
        received = new Map();
        for (const one of [...documents, ...known.filter((one) => one.version > version)]) keepNewest(one);
        for (const watcher of [...watchers.keys()]) watcher();
      },
      (error) => {
        if (loading !== thisLoad) return loading;
        loading = undefined;
        throw error;
      },
    );
    loading = thisLoad;
    return thisLoad;
  };
  const loaded = () => {
    if (!isFollowing) {
      isFollowing = true;
      source.subscribe((news) => {
        if (!news) return void load().catch(() => {});
        for (const one of news) keepNewest(one);
        notifyWatchers(news.map(({ key }) => key));
      });
    }
    return loading ?? load();
  };

  /** Calls `listener` with what `find` gives, now and after each change of it. */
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
    notifyWatchers([key]);
    const sent = sending.then(() => source.send(change));
    sending = sent.catch(() => {});
    try {
      keepNewest(await sent);
    } finally {
      unsent = unsent.filter((one) => one !== change);
      notifyWatchers([key]);
    }
  };

  return (database) => {
    const find = (path: string, passes: (id: string, data: DocumentData) => boolean) => {
      const collection = `${database}/${path}`;
      const unsentHere = unsent.map(({ key }) => key).filter((key) => collectionOf(key) === collection);
      return [...new Set([...(received.get(collection)?.keys() ?? []), ...unsentHere])].flatMap((key) => {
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
      async readDocument(path) {
        const { documents } = await source.load();
        return documents.find(({ key }) => key === `${database}/${path}`)?.data ?? null;
      },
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
