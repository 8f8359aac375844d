import { FirebaseFirestore, type QueryFilterConstraint, Timestamp } from '@capacitor-firebase/firestore';
import { throttle } from '../../value/throttle.ts';
import type { DocumentDatabase, DocumentFilter, DocumentsPort, StoredDocument } from '../documents.ts';
import { listen } from './listen.ts';

/** The plug-in opens the one database that the Capacitor configuration names. */
const CONFIGURED_DATABASE = 'twist';

/** Each change brings the whole collection again, and converting a hundred documents takes its time. */
const READ_EVERY_MS = 500;

/** The service refuses to look for more ids at once. */
const MAX_IDS = 30;

export const documents: DocumentsPort = {
  database(name) {
    if (name !== CONFIGURED_DATABASE) throw new Error(`This build has no document database "${name}"`);
    return database;
  },
};

const database: DocumentDatabase = {
  watchDocument(reference, listener, fail) {
    // Without it, there is no event when the server has no such document either.
    const options = { reference, includeMetadataChanges: true };
    const id = FirebaseFirestore.addDocumentSnapshotListener(options, (event, error) => {
      if (!event) return fail(error);
      const { data, metadata } = event.snapshot;
      // As long as the server cannot be reached, the service calls missing whatever the phone does not keep.
      if (data || !metadata.fromCache) listener(data && read(data));
    });
    return stopper(id, fail);
  },
  watchCollection(reference, filters, listener, fail) {
    const snapshots = throttle(READ_EVERY_MS, (found: Parameters<typeof stored>[0][]) =>
      listener(found.map(stored)),
    );
    const stop = stopper(
      FirebaseFirestore.addCollectionSnapshotListener(
        { reference, ...(filters.length > 0 && { compositeFilter: all(filters) }) },
        (event, error) => (event ? snapshots.give(event.snapshots) : fail(error)),
      ),
      fail,
    );
    return () => {
      stop();
      snapshots.stop();
    };
  },
  async readDocument(reference) {
    const end = reference.lastIndexOf('/');
    // Of a document that is watched, the service would repeat what it has heard last. It has to ask for a search.
    const [found] = await find(reference.slice(0, end), [reference.slice(end + 1)]);
    // Nobody says of an empty answer where it comes from.
    const { data, metadata } = found ?? (await FirebaseFirestore.getDocument({ reference })).snapshot;
    if (metadata.fromCache) throw new Error('The server of the documents cannot be reached');
    return data && read(data);
  },
  async readDocuments(reference, ids) {
    const parts = Array.from({ length: Math.ceil(ids.length / MAX_IDS) }, (_, part) =>
      ids.slice(part * MAX_IDS, (part + 1) * MAX_IDS),
    );
    const found = await Promise.all(parts.map((some) => find(reference, some)));
    return found.flat().map(stored);
  },
  merge: (reference, data) => FirebaseFirestore.setDocument({ reference, data: write(data), merge: true }),
  update: (reference, data) => FirebaseFirestore.updateDocument({ reference, data: write(data) }),
};

async function find(reference: string, ids: readonly string[]) {
  const byId = { type: 'where', fieldPath: '__name__', opStr: 'in', value: ids } as const;
  const { snapshots } = await FirebaseFirestore.getCollection({
    reference,
    compositeFilter: { type: 'and', queryConstraints: [byId] },
  });
  return snapshots;
}

function stopper(id: Promise<string>, fail: (error: unknown) => void): () => void {
  id.catch(fail);
  const remove = async () => FirebaseFirestore.removeSnapshotListener({ callbackId: await id });
  return listen(id.then(() => ({ remove })));
}

const all = (filters: readonly DocumentFilter[]) => ({
  type: 'and' as const,
  queryConstraints: filters.map(constraint),
});

const constraint = (filter: DocumentFilter): QueryFilterConstraint =>
  'either' in filter
    ? { type: 'or', queryConstraints: filter.either.map(constraint) }
    : { type: 'where', fieldPath: filter.field, opStr: '==', value: filter.equals };

const stored = ({ id, data }: { id: string; data: object | null }): StoredDocument => ({
  id,
  data: read(data ?? {}),
});

const BILLION = 1_000_000_000n;

const read = (data: object) =>
  convert(data, (value) =>
    value instanceof Timestamp
      ? new Temporal.Instant(BigInt(value.seconds) * BILLION + BigInt(value.nanoseconds)).toString()
      : undefined,
  );

const write = (data: object) =>
  convert(data, (value) => {
    if (!(value instanceof Temporal.Instant)) return undefined;
    // Floored, so that the nanoseconds count forward before 1970 too.
    const seconds = Math.floor(value.epochMilliseconds / 1000);
    return new Timestamp(seconds, Number(value.epochNanoseconds - BigInt(seconds) * BILLION));
  });

/** A copy, with another value wherever `replace` gives one. */
function convert(data: object, replace: (value: unknown) => unknown): Record<string, unknown> {
  const each = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    return replace(value) ?? (Array.isArray(value) ? value.map(each) : convert(value, replace));
  };
  return Object.fromEntries(Object.entries(data).map(([field, value]) => [field, each(value)]));
}
