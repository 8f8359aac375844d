/*
 * Builds the app in device mode, in memory, and looks at which modules went into it.
 */
import { build, type Rolldown } from 'vite';
import { expect, test, vi } from 'vitest';

test('the build for the phone runs on the phone’s plug-ins, and holds nothing of the sandbox', async () => {
  vi.stubEnv('VITE_API_BASE_ADDRESS', 'https://api.example.com');
  vi.stubEnv('VITE_PAYMENT_ENVIRONMENT', 'sandbox');
  const options = { write: false, minify: false, reportCompressedSize: false, copyPublicDir: false };
  const built = await build({ mode: 'device', logLevel: 'silent', build: options });
  const { output } = built as Rolldown.RolldownOutput;
  const modules = output.flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []));
  // Keeps the platform.ts that sits directly in a platform's folder. Exactly one may remain, the
  // device's; a second would mean that another platform was bundled as well.
  const platforms = modules.filter((id) => /src\/platform\/\w+\/platform\.ts$/.test(id));
  expect(platforms).toEqual([expect.stringContaining('/device/')]);
});
