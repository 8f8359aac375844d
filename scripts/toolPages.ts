import { build, type Plugin, type ResolvedConfig } from 'vite';
import { preact } from '../preact.ts';

/**
 * Builds the operations page and the gallery beside the app, on their own, so that the app's chunks stay as on a phone.
 */
export function toolPages(): Plugin {
  let config: ResolvedConfig;
  return {
    name: 'tarvelin-tool-pages',
    apply: 'build',
    configResolved(resolved) {
      config = resolved;
    },
    async closeBundle() {
      await build({
        configFile: false,
        root: config.root,
        publicDir: false,
        plugins: [preact],
        define: { __DEVICE__: 'false', __CHECKS_READS__: 'false' },
        logLevel: config.logLevel,
        build: {
          target: config.build.target || undefined,
          outDir: config.build.outDir,
          emptyOutDir: false,
          rolldownOptions: { input: ['operations.html', 'gallery.html'] },
        },
      });
    },
  };
}
