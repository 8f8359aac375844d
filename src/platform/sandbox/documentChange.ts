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
  readonly data: DocumentData;
}

/** A merge goes into maps, an update replaces them. Nothing comes of updating a document that does not exist. */
export function changedDocument(
  before: DocumentData | undefined,
  { kind, data }: DocumentChange,
): DocumentData | undefined {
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
