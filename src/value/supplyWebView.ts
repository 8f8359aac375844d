if (!('Temporal' in globalThis)) await import('./olderWebViews.ts');

export {};
