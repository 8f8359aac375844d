import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import { operationsPage } from './sandbox/page/build.ts';
import { sandboxServer } from './sandbox/server.ts';

/** In a browser the app plays a phone, from the first paint on. */
const playedPhone: Plugin = {
  name: 'tarvelin-played-phone',
  transformIndexHtml: (page) => page.replace('<html', '<html data-phone="portrait"'),
};

const FIRST_SCRIPTS = ['rolldown-runtime', 'start', 'platform', 'en-US'];
const FIRST_FONTS = /poppins-latin-(500|600|700|800|900)-(normal|italic)/;

/** Names in the page what the first view needs, which the browser else learns of one after the other. */
const firstFiles: Plugin = {
  name: 'tarvelin-first-files',
  transformIndexHtml: {
    order: 'post',
    handler: (_, { bundle = {} }) =>
      Object.values(bundle).flatMap((file) => {
        const link = (href: string, attrs: Record<string, string>) => ({
          tag: 'link',
          attrs: { ...attrs, crossorigin: true, href: `/${href}` },
        });
        if (file.type === 'asset') {
          return FIRST_FONTS.test(file.fileName) ? link(file.fileName, { rel: 'preload', as: 'font' }) : [];
        }
        if (!FIRST_SCRIPTS.includes(file.name)) return [];
        const styles = [...(file.viteMetadata?.importedCss ?? [])];
        return [
          link(file.fileName, { rel: 'modulepreload' }),
          ...styles.map((style) => link(style, { rel: 'preload', as: 'style' })),
        ];
      }),
  },
};

/** `--mode device` builds for the phone; everything else runs against the sandbox. */
export default defineConfig(({ mode }) => ({
  plugins: [react(), sandboxServer(), firstFiles, mode !== 'device' && [playedPhone, operationsPage()]],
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
            // What pages share would else come in fifty pieces, and each is asked for on its own. Those that
            // a start leads to, in the order in which it needs them.
            {
              name: 'start',
              test: /src\/(app\/(open|SplashLoadingView)|auth\/(SignIn|OtpVerification)Screen)\.tsx$/,
            },
            { name: 'platform', test: /src\/platform\/(device|sandbox)\/platform\.ts$/ },
            { name: 'home', test: /src\/home\/(HomeScreen\.tsx|fillHome\.ts)$/ },
          ],
        },
      },
    },
  },
}));
