import { registerPlugin } from '@capacitor/core';
import { FileTransfer } from '@capacitor/file-transfer';
import type { AppUpdateEvent, AppUpdatePort } from '../appUpdate.ts';

interface AppInstallerPlugin {
  /** Where the package goes, out of reach of other apps. None while the player does not let the app install. */
  prepare(): Promise<{ path?: string }>;
  /** Resolves when the player declines; if they accept, the app is closed. */
  install(): Promise<void>;
}

const AppInstaller = registerPlugin<AppInstallerPlugin>('AppInstaller');

const CONNECT_TIMEOUT_MS = 15_000;

/** The error codes of the two plug-ins. */
const failures: Readonly<Record<string, AppUpdateEvent['kind']>> = {
  CHECKSUM_ERROR: 'CHECKSUM_ERROR',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
  PERMISSION_NOT_GRANTED_ERROR: 'PERMISSION_NOT_GRANTED_ERROR',
  'OS-PLUG-FLTR-0006': 'PERMISSION_NOT_GRANTED_ERROR',
};

let isRunning = false;

export const appUpdate: AppUpdatePort = {
  async execute(url, onEvent) {
    if (isRunning) return onEvent({ kind: 'ALREADY_RUNNING_ERROR' });
    isRunning = true;
    try {
      // The phone's question may stay open for as long as the player likes, and they may start again meanwhile.
      const isLoaded = await load(url, onEvent).finally(() => {
        isRunning = false;
      });
      if (!isLoaded) return onEvent({ kind: 'PERMISSION_NOT_GRANTED_ERROR' });
      onEvent({ kind: 'INSTALLING' });
      await AppInstaller.install();
    } catch (error) {
      onEvent({ kind: failures[String(Object(error).code)] ?? 'DOWNLOAD_ERROR' });
    }
  },
};

/** False while the player does not let the app install. */
async function load(url: string, onEvent: (event: AppUpdateEvent) => void): Promise<boolean> {
  const { path } = await AppInstaller.prepare();
  if (path === undefined) return false;
  const progress = await FileTransfer.addListener('progress', ({ bytes, contentLength }) =>
    onEvent({ kind: 'DOWNLOADING', value: String(contentLength > 0 ? (100 * bytes) / contentLength : 0) }),
  );
  try {
    await FileTransfer.downloadFile({ url, path, progress: true, connectTimeout: CONNECT_TIMEOUT_MS });
  } finally {
    await progress.remove();
  }
  return true;
}
