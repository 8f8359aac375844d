import type { DocumentData } from '../src/platform/documents.ts';
import {
  changedDocument,
  type DocumentChange,
  type DocumentVersion,
} from '../src/platform/sandbox/documentChange.ts';
import type { Sandbox } from './sandbox.ts';

/** The document databases. The backend writes into them like everybody else: `merge('twist/users/7', {…})`. */
export class Documents {
  readonly #documents = new Map<string, DocumentVersion>();
  #version = 0;

  constructor(private readonly sandbox: Sandbox) {
    sandbox.route('/sandbox/documents', (request) => this.#answer(request));
    sandbox.command('readDocument', ({ key }) => this.read(String(key)));
    sandbox.command('mergeDocument', ({ key, data }) => this.merge(String(key), data as DocumentData));
    sandbox.onReset(() => {
      this.#documents.clear();
      sandbox.updates.send('document', null);
    });
  }

  read(key: string): DocumentData | undefined {
    return this.#documents.get(key)?.data;
  }

  /** A time is written as its ISO text in UTC. */
  merge(key: string, data: DocumentData): void {
    this.#change({ key, kind: 'merge', data });
  }

  #change(change: DocumentChange): DocumentVersion | undefined {
    const data = changedDocument(this.read(change.key), change);
    if (!data) return undefined;
    const news = { key: change.key, version: ++this.#version, data };
    this.#documents.set(change.key, news);
    this.sandbox.updates.send('document', news);
    return news;
  }

  async #answer(request: Request): Promise<Response> {
    if (request.method === 'GET')
      return Response.json({ version: this.#version, documents: [...this.#documents.values()] });
    const news = this.#change((await request.json()) as DocumentChange);
    return news ? Response.json(news) : new Response('There is no such document', { status: 404 });
  }
}
