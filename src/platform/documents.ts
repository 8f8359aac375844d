/** As JSON. A time reads as its text in UTC, exact to the microsecond, like the times of the API. */
export type DocumentData = Readonly<Record<string, unknown>>;

/** What is written as a `Temporal.Instant` is a time to everybody who reads it. */
export type WrittenData = Readonly<Record<string, unknown>>;

export interface StoredDocument {
  readonly id: string;
  readonly data: DocumentData;
}

export type DocumentFilter =
  | { readonly field: string; readonly equals: string | number | boolean | null }
  | { readonly either: readonly DocumentFilter[] };

/** Documents and collections are named by their paths: "tournaments/7", "tournaments/7/leaderboard/round1/users". */
export interface DocumentDatabase {
  /** Calls with the document's data now and at each change, with null while it does not exist. */
  watchDocument(
    path: string,
    listener: (data: DocumentData | null) => void,
    fail: (error: unknown) => void,
  ): () => void;
  /** Calls with the documents that pass all filters, now and at each change. */
  watchCollection(
    path: string,
    filters: readonly DocumentFilter[],
    listener: (documents: readonly StoredDocument[]) => void,
    fail: (error: unknown) => void,
  ): () => void;
  /** A document as the server has it now, or null. Fails while only the phone's own copy can be read. */
  readDocument(path: string): Promise<DocumentData | null>;
  /** Those that exist among the named documents of a collection, once. Without a network they may be old. */
  readDocuments(path: string, ids: readonly string[]): Promise<readonly StoredDocument[]>;
  /** Writes these fields beside the ones that are there, and makes the document when it is missing. */
  merge(path: string, data: WrittenData): Promise<void>;
  /** Replaces these fields as a whole. Fails when there is no such document. */
  update(path: string, data: WrittenData): Promise<void>;
}

export interface DocumentsPort {
  /** The same name gives the same database. */
  database(name: string): DocumentDatabase;
}
