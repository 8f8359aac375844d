import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import { operationsPage } from './sandbox/page/build.ts';
import { sandboxServer } from './sandbox/server.ts';

/** In a browser the app plays a phone, from the first paint on. */
const playedPhone: Plugin = {
  name: 'tarvelin-played-phone',
  transformIndexHtml: (page) => page.replace('<html', '<html data-phone="portrait"'),
};

/** `--mode device` builds for the phone; everything else runs against the sandbox. */
export default defineConfig(({ mode }) => ({
  plugins: [react(), sandboxServer(), mode !== 'device' && [playedPhone, operationsPage()]],
  define: { __DEVICE__: JSON.stringify(mode === 'device') },
  server: { port: 5173 },
  preview: { port: 4173 },
  build: {
    target: 'chrome111',
    outDir: mode === 'device' ? 'dist/device' : 'dist/sandbox',
    emptyOutDir: true,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // The entry needs it to load all others, some of which must not run yet.
            { name: 'loader', test: /preload-helper/, priority: 1 },
            // Pages that load on demand share much with the first view. It would come in fifty pieces.
            { name: 'start', test: /src\/app\/open\.tsx$/ },
          ],
        },
      },
    },
  },
}));
