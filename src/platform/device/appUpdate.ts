import { registerPlugin } from '@capacitor/core';
import { FileTransfer } from '@capacitor/file-transfer';
import type { AppUpdateEvent, AppUpdatePort } from '../appUpdate.ts';

interface AppInstallerPlugin {
  /** Where the package goes, out of reach of other apps. None while the player does not let the app install. */
  prepare(): Promise<{ path?: string }>;
  /** Settles after a no to the phone's question; a yes ends the app. */
  install(): Promise<void>;
}

const AppInstaller = registerPlugin<AppInstallerPlugin>('AppInstaller');

const CONNECT_WITHIN_MS = 15_000;

/** What the two plug-ins call their failures. */
const failures: Readonly<Record<string, AppUpdateEvent['kind']>> = {
  CHECKSUM_ERROR: 'CHECKSUM_ERROR',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
  'OS-PLUG-FLTR-0006': 'PERMISSION_NOT_GRANTED_ERROR',
};

let isRunning = false;

export const appUpdate: AppUpdatePort = {
  async execute(url, tell) {
    if (isRunning) return tell({ kind: 'ALREADY_RUNNING_ERROR' });
    isRunning = true;
    try {
      // The phone's question may stay open for as long as the player likes, and he may begin anew meanwhile.
      const isLoaded = await load(url, tell).finally(() => {
        isRunning = false;
      });
      if (!isLoaded) return tell({ kind: 'PERMISSION_NOT_GRANTED_ERROR' });
      tell({ kind: 'INSTALLING' });
      await AppInstaller.install();
    } catch (error) {
      tell({ kind: failures[String(Object(error).code)] ?? 'DOWNLOAD_ERROR' });
    }
  },
};

/** False while the player does not let the app install. */
async function load(url: string, tell: (event: AppUpdateEvent) => void): Promise<boolean> {
  const { path } = await AppInstaller.prepare();
  if (path === undefined) return false;
  const progress = await FileTransfer.addListener('progress', ({ bytes, contentLength }) =>
    tell({ kind: 'DOWNLOADING', value: String(contentLength > 0 ? (100 * bytes) / contentLength : 0) }),
  );
  try {
    await FileTransfer.downloadFile({ url, path, progress: true, connectTimeout: CONNECT_WITHIN_MS });
  } finally {
    await progress.remove();
  }
  return true;
}
