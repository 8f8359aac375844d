import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import type { FoldPort } from '../fold.ts';
import { listen } from './listen.ts';

interface FoldPlugin {
  watch(): Promise<void>;
  addListener(event: 'change', listener: (news: { hasFold: boolean }) => void): Promise<PluginListenerHandle>;
}

const Fold = registerPlugin<FoldPlugin>('Fold');

export const fold: FoldPort = {
  subscribe(listener) {
    const stop = listen(Fold.addListener('change', ({ hasFold }) => listener(hasFold)));
    // A phone that does not answer counts as one without a fold.
    Fold.watch().catch(() => {});
    return stop;
  },
};
