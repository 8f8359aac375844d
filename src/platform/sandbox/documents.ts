import type { DocumentsPort } from '../documents.ts';
import type { DocumentVersion } from './documentChange.ts';
import { createDocumentMirror } from './documentMirror.ts';
import { answerAs, onUpdate, onUpdatesOpen } from './phone.ts';

const ask = (init?: RequestInit) =>
  answerAs('documents', async () => {
    const answer = await fetch('/sandbox/documents', init);
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  });

export const documents: DocumentsPort = {
  database: createDocumentMirror({
    load: () => ask(),
    send: (change) => ask({ method: 'POST', body: JSON.stringify(change) }),
    subscribe(listener) {
      onUpdate<readonly DocumentVersion[] | null>('documents', (news) => listener(news ?? undefined));
      // Changes during a lost connection were missed.
      onUpdatesOpen(() => listener());
    },
  }),
};
