import type { DocumentData } from '../src/platform/documents.ts';
import {
  changedDocument,
  type DocumentChange,
  type DocumentVersion,
} from '../src/platform/sandbox/documentChange.ts';
import type { Sandbox } from './sandbox.ts';

/** A hundred players change a hundred documents a second. The browsers hear of them together. */
const TELL_EVERY_MS = 100;

/** The document databases. The backend writes into them like everybody else: `merge('twist/users/7', {…})`. */
export class Documents {
  readonly #documents = new Map<string, DocumentVersion & { readonly data: DocumentData }>();
  readonly #untold = new Map<string, DocumentVersion>();
  #version = 0;

  constructor(private readonly sandbox: Sandbox) {
    sandbox.route('/sandbox/documents', (request) => this.#answer(request));
    sandbox.command('readDocument', ({ key }) => this.read(String(key)));
    sandbox.command('mergeDocument', ({ key, data }) => this.merge(String(key), data as DocumentData));
    sandbox.onReset(() => {
      this.#documents.clear();
      this.#untold.clear();
      sandbox.updates.send('documents', null);
    });
  }

  read(key: string): DocumentData | undefined {
    return this.#documents.get(key)?.data;
  }

  /** A time is written as its ISO text in UTC. */
  merge(key: string, data: DocumentData): void {
    this.#change({ key, kind: 'merge', data });
  }

  /** Writes the whole document. */
  set(key: string, data: DocumentData): DocumentVersion {
    const news = { key, version: ++this.#version, data };
    this.#documents.set(key, news);
    this.#tell(news);
    return news;
  }

  /** Removes the document, and all in the collections below it. */
  remove(key: string): void {
    for (const one of this.#documents.keys())
      if (one === key || one.startsWith(`${key}/`)) {
        this.#documents.delete(one);
        this.#tell({ key: one, version: ++this.#version, data: null });
      }
  }

  #change(change: DocumentChange): DocumentVersion | undefined {
    const data = changedDocument(this.read(change.key) ?? null, change);
    return data ? this.set(change.key, data) : undefined;
  }

  #tell(news: DocumentVersion): void {
    if (this.#untold.size === 0) {
      setTimeout(() => {
        if (this.#untold.size > 0) this.sandbox.updates.send('documents', [...this.#untold.values()]);
        this.#untold.clear();
      }, TELL_EVERY_MS).unref();
    }
    this.#untold.set(news.key, news);
  }

  async #answer(request: Request): Promise<Response> {
    if (request.method === 'GET')
      return Response.json({ version: this.#version, documents: [...this.#documents.values()] });
    const news = this.#change((await request.json()) as DocumentChange);
    return news ? Response.json(news) : new Response('There is no such document', { status: 404 });
  }
}
