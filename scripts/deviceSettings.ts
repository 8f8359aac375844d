import type { Plugin } from 'vite';

const NEEDED = {
  VITE_API_BASE_ADDRESS: 'the address of the API',
  VITE_PAYMENT_ENVIRONMENT: '"production", or "sandbox" for a build that moves no money',
};

/** Ends a build for the phone that would run without one of these, and wrongly. */
export const deviceSettings: Plugin = {
  name: 'tarvelin-device-settings',
  apply: 'build',
  configResolved({ env }) {
    const missing = Object.entries(NEEDED).filter(([name]) => !env[name]);
    if (missing.length === 0) return;
    const wanted = missing.map(([name, meaning]) => `${name} (${meaning})`);
    throw new Error(
      `A build for the phone needs ${wanted.join(' and ')}, in the environment or in .env.device.`,
    );
  },
};
