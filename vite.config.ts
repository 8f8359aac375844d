import prefresh from '@prefresh/vite';
import { defineConfig, type Plugin } from 'vite';
import { preact } from './preact.ts';
import { operationsPage } from './sandbox/page/build.ts';
import { sandboxServer } from './sandbox/server.ts';
import { contentPolicy } from './scripts/contentPolicy.ts';
import { deviceSettings } from './scripts/deviceSettings.ts';

/** In a browser the app plays a phone, from the first paint on. */
const playedPhone: Plugin = {
  name: 'tarvelin-played-phone',
  transformIndexHtml: (page) => page.replace('<html', '<html data-phone="portrait"'),
};

const FIRST_SCRIPTS = ['rolldown-runtime', 'start', 'platform'];
const FIRST_FONTS = /poppins-latin-/;

const preload = (file: string, attrs: Record<string, string>) => ({
  tag: 'link',
  attrs: { rel: 'preload', ...attrs, crossorigin: true, href: `/${file}` },
});

/** Names in the page what the first view needs, which the browser else learns of one after the other. */
const firstFiles: Plugin = {
  name: 'tarvelin-first-files',
  transformIndexHtml: {
    order: 'post',
    handler: (_, { bundle = {} }) =>
      Object.values(bundle).flatMap((file) => {
        if (file.type === 'asset') {
          return FIRST_FONTS.test(file.fileName) ? [preload(file.fileName, { as: 'font' })] : [];
        }
        if (!FIRST_SCRIPTS.includes(file.name)) return [];
        const sheets = [...(file.viteMetadata?.importedCss ?? [])];
        return [
          preload(file.fileName, { rel: 'modulepreload' }),
          ...sheets.map((sheet) => preload(sheet, { as: 'style' })),
        ];
      }),
  },
};

/** `--mode device` builds for the phone; everything else runs against the sandbox. */
export default defineConfig(async ({ mode }) => ({
  plugins: [
    preact,
    await prefresh(),
    sandboxServer(),
    firstFiles,
    mode === 'device' ? deviceSettings : [playedPhone, operationsPage()],
    contentPolicy(),
  ],
  define: { __DEVICE__: JSON.stringify(mode === 'device') },
  build: {
    target: 'chrome111',
    outDir: mode === 'device' ? 'dist/device' : 'dist/sandbox',
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // The entry loads everything else by this. As a part of 'start' it would bring all of that along,
            // before older web views have been given what they lack.
            { name: 'loader', test: /preload-helper/, priority: 1 },
            // What pages share would else come in fifty pieces, each asked for on its own. These are the pages
            // that a start leads to, in the order in which it needs them.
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
