import type { DocumentData } from '../documents.ts';

/** One write, as it travels from a window to the sandbox. The key is the database and the path: "twist/users/7". */
export interface DocumentChange {
  readonly key: string;
  readonly kind: 'merge' | 'update';
  readonly data: DocumentData;
}

/** What a document holds since a change. Of two versions the higher one is the later. */
export interface DocumentVersion {
  readonly key: string;
  readonly version: number;
  /** Null once the document was removed. */
  readonly data: DocumentData | null;
}

/** The collection of a document: "twist/users". */
export const collectionOf = (key: string): string => key.slice(0, key.lastIndexOf('/'));

/** A merge goes into maps, an update replaces them. Nothing comes of updating a document that does not exist. */
export function changedDocument(
  before: DocumentData | null,
  { kind, data }: DocumentChange,
): DocumentData | null {
  if (kind === 'merge') return merged(before, data);
  return before && { ...before, ...data };
}

const isMap = (value: unknown): value is DocumentData =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const merged = (before: unknown, data: DocumentData): DocumentData => {
  const old = isMap(before) ? before : {};
  const added = Object.entries(data).map(([field, value]) => [
    field,
    isMap(value) ? merged(old[field], value) : value,
  ]);
  return { ...old, ...Object.fromEntries(added) };
};
