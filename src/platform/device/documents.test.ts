import type { AddDocumentSnapshotListenerCallback } from '@capacitor-firebase/firestore';
import { expect, test, vi } from 'vitest';
import { documents } from './documents.ts';

type Tell = AddDocumentSnapshotListenerCallback<object>;

const service = vi.hoisted(() => ({ tell: (() => {}) as Tell }));
vi.mock('@capacitor-firebase/firestore', () => ({
  FirebaseFirestore: {
    async addDocumentSnapshotListener(_: object, tell: Tell) {
      service.tell = tell;
      return '1';
    },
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
