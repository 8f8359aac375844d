import type { AddDocumentSnapshotListenerCallback } from '@capacitor-firebase/firestore';
import { expect, test, vi } from 'vitest';
import { documents } from './documents.ts';

type Tell = AddDocumentSnapshotListenerCallback<object>;

interface Snapshot {
  readonly data: object | null;
  readonly metadata: { readonly fromCache: boolean };
}

const service = vi.hoisted(() => ({
  tell: (() => {}) as Tell,
  /** What it finds, and what it says of a single document. */
  found: [] as readonly Snapshot[],
  known: undefined as Snapshot | undefined,
}));
vi.mock('@capacitor-firebase/firestore', () => ({
  FirebaseFirestore: {
    async addDocumentSnapshotListener(_: object, tell: Tell) {
      service.tell = tell;
      return '1';
    },
    getCollection: async () => ({ snapshots: service.found }),
    getDocument: async () => ({ snapshot: service.known }),
  },
  Timestamp: class {},
}));

test('a document is missing only when the server says so', () => {
  const told = vi.fn();
  documents.database('twist').watchDocument('users/7', told, () => {});
  const tell = (data: object | null, fromCache: boolean) => {
    const metadata = { fromCache, hasPendingWrites: false };
    service.tell({ snapshot: { id: '7', path: 'users/7', data, metadata } }, undefined);
  };
  tell(null, true);
  expect(told).not.toHaveBeenCalled();
  tell({ level: 2 }, true);
  tell(null, false);
  expect(told.mock.calls).toEqual([[{ level: 2 }], [null]]);
});

const snapshot = (data: object | null, fromCache: boolean): Snapshot => ({ data, metadata: { fromCache } });

test.each([
  ['the server has it', [snapshot({ level: 2 }, false)], undefined, { level: 2 }],
  ['only the phone has it', [snapshot({ level: 2 }, true)], undefined, undefined],
  ['the server has none', [], snapshot(null, false), null],
  ['the phone has none', [], snapshot(null, true), undefined],
])('a document is read as the server has it, or not at all: %s', async (_, found, known, data) => {
  Object.assign(service, { found, known });
  const reading = documents.database('twist').readDocument('users/7');
  if (data === undefined) await expect(reading).rejects.toThrow('cannot be reached');
  else expect(await reading).toEqual(data);
});
