// What older web views lack must be there before anything below is run.
import './value/supplyWebView.ts';
import { platform } from '#platform';
import { open } from './app/start/open.tsx';

/** A real phone has no panel to load beside the first page. */
const SHOW_PANEL_AFTER_MS = 1000;

open(platform);

if (!__DEVICE__) {
  setTimeout(async () => {
    const { showPanel } = await import('./platform/sandbox/panel/showPanel.tsx');
    showPanel();
  }, SHOW_PANEL_AFTER_MS);
}
