import { readFileSync } from 'node:fs';
import prefresh from '@prefresh/vite';
import { defaultClientConditions, defineConfig, type Plugin } from 'vite';
import { preact } from './preact.ts';
import { sandboxServer } from './sandbox/server.ts';
import { contentPolicy } from './scripts/contentPolicy.ts';
import { deviceSettings } from './scripts/deviceSettings.ts';
import { toolPages } from './scripts/toolPages.ts';

const link = (rel: string, href: string, attrs = {}) => ({
  tag: 'link',
  attrs: { rel, ...attrs, crossorigin: true, href },
});

const ICON = `data:image/webp;base64,${readFileSync('public/assets/logo/icon.webp', 'base64')}`;

/** In a browser the app plays a phone, from the first paint on. */
const playedPhone: Plugin = {
  name: 'tarvelin-played-phone',
  transformIndexHtml: (page) => ({
    html: page.replace('<html', '<html data-phone="portrait"'),
    // A real phone answers at once.
    tags: [
      ...['phone', 'config'].map((name) => link('preload', `/sandbox/${name}`, { as: 'fetch' })),
      { tag: 'link', attrs: { rel: 'icon', href: ICON } },
    ],
  }),
};

const FIRST_FONTS = /poppins-latin-(?!900-normal)/;

/** Names in the page the fonts of the first view, which the browser else learns of when it draws that. */
const firstFonts: Plugin = {
  name: 'tarvelin-first-fonts',
  transformIndexHtml: {
    order: 'post',
    handler: (_, { bundle = {} }) =>
      Object.keys(bundle)
        .filter((file) => FIRST_FONTS.test(file))
        .map((file) => link('preload', `/${file}`, { as: 'font' })),
  },
};

/**
 * Most functions of a page run when it opens. Unasked, the browser would compile each at its first call, on the thread
 * that draws.
 */
const compileAtOnce: Plugin = {
  name: 'tarvelin-compile-at-once',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
};

/** `--mode device` builds for the phone, `--mode journeys` for the tests; all but the first run against the sandbox. */
export default defineConfig(async ({ mode }) => ({
  plugins: [
    preact,
    await prefresh(),
    sandboxServer(),
    firstFonts,
    compileAtOnce,
    mode === 'device' ? deviceSettings() : [playedPhone, toolPages()],
    contentPolicy(),
  ],
  define: {
    __DEVICE__: JSON.stringify(mode === 'device'),
    __CHECKS_READS__: JSON.stringify(mode === 'journeys'),
  },
  // It chooses the platform, by the "imports" of package.json.
  resolve: { conditions: [...defaultClientConditions, ...(mode === 'device' ? ['device'] : [])] },
  build: {
    target: 'chrome111',
    modulePreload: { polyfill: false },
    outDir: `dist/${mode === 'device' || mode === 'journeys' ? mode : 'sandbox'}`,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // What pages share would else come in fifty pieces, each asked for on its own.
            { name: 'start', test: /src\/main\.tsx$/ },
            {
              name: 'home',
              test: /src\/(home\/(HomeScreen\.tsx|preloadHome\.ts)|ui\/layers\/ScrollPage\.tsx)$/,
            },
          ],
        },
      },
    },
  },
}));
