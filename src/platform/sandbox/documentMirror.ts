import { equals } from '../../value/value.ts';
import type { DocumentData, DocumentDatabase, DocumentFilter, WrittenData } from '../documents.ts';
import { changedDocument, type DocumentChange, type DocumentVersion } from './documentChange.ts';

interface AllDocuments {
  /** The latest version among all documents. */
  readonly version: number;
  readonly documents: readonly DocumentVersion[];
}

interface DocumentSource {
  load(): Promise<AllDocuments>;
  send(change: DocumentChange): Promise<DocumentVersion>;
  /** Tells each changed document, and nothing when all must be loaded again. */
  subscribe(listener: (news?: DocumentVersion) => void): void;
}

/**
 * A window's own copy of the documents. Its own writes lie over what the sandbox has told until they are
 * acknowledged, so they show at once and never flicker when two follow each other quickly.
 */
export function createDocumentMirror(source: DocumentSource): (database: string) => DocumentDatabase {
  let told = new Map<string, DocumentVersion>();
  let unsent: readonly DocumentChange[] = [];
  let loading: Promise<void> | undefined;
  let sending: Promise<unknown> = Promise.resolve();
  let isFollowing = false;
  const watchers = new Set<() => void>();

  const look = () => {
    for (const watcher of [...watchers]) watcher();
  };
  const take = (news: DocumentVersion) => {
    if (news.version > (told.get(news.key)?.version ?? 0)) told.set(news.key, news);
  };
  const read = (key: string) =>
    unsent
      .filter((change) => change.key === key)
      .reduce<DocumentData | undefined>(changedDocument, told.get(key)?.data);

  const load = () => {
    const mine: Promise<void> = source.load().then(
      ({ version, documents }) => {
        if (loading !== mine) return loading;
        const later = [...told.values()].filter((one) => one.version > version);
        told = new Map([...documents, ...later].map((one) => [one.key, one]));
        look();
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
        take(news);
        look();
      });
    }
    return loading ?? load();
  };

  /** Tells what `find` gives, now and whenever it gives something else. */
  const watch = <T>(find: () => T, listener: (value: T) => void, fail: (error: unknown) => void) => {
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
        watchers.add(watcher);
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
    look();
    const sent = sending.then(() => source.send(change));
    sending = sent.catch(() => {});
    try {
      take(await sent);
    } finally {
      unsent = unsent.filter((one) => one !== change);
      look();
    }
  };

  return (database) => {
    const find = (collection: string, passes: (id: string, data: DocumentData) => boolean) => {
      const start = `${database}/${collection}/`;
      const keys = new Set([...told.keys(), ...unsent.map(({ key }) => key)]);
      return [...keys].flatMap((key) => {
        const id = key.slice(start.length);
        const data = key.startsWith(start) && !id.includes('/') ? read(key) : undefined;
        return data && passes(id, data) ? [{ id, data }] : [];
      });
    };
    return {
      watchDocument: (path, listener, fail) =>
        watch(() => read(`${database}/${path}`) ?? null, listener, fail),
      watchCollection: (path, filters, listener, fail) =>
        watch(() => find(path, (_, data) => filters.every((filter) => passes(data, filter))), listener, fail),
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
