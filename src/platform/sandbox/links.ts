import type { LinksPort } from '../links.ts';
import { unlessOpenedBefore } from '../unlessOpenedBefore.ts';
import { answerAs, onPhoneEvent, record, setting } from './phone.ts';

export const links: LinksPort = {
  initial: () =>
    answerAs('links', async () =>
      unlessOpenedBefore(await setting<string | undefined>('initialLink', undefined)),
    ),
  onLink: (listener) => onPhoneEvent('link', listener),
  canOpen: () => answerAs('links', () => setting('canOpenLinks', true)),
  open: (url, mode) => answerAs('links', () => record('link', { url, mode })),
};
