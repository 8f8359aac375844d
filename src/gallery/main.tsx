/*
 * Draws either one frame or the overview into the root element, as the address says, and loads
 * only the module it needs.
 */
import { createRoot } from 'react-dom/client';
import { readPlace } from './address.ts';

if (!('Temporal' in globalThis)) await import('../value/temporal.ts');

const { view } = readPlace().isFrame ? await import('./frame.tsx') : await import('./overview.tsx');
createRoot(document.getElementById('root')!).render(await view());
