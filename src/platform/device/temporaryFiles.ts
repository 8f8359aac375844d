/*
 * Empties the app's cache folder, whatever put the files there.
 */
import { Directory, Filesystem } from '@capacitor/filesystem';
import type { TemporaryFilesPort } from '../temporaryFiles.ts';

const directory = Directory.Cache;

export const temporaryFiles: TemporaryFilesPort = {
  async clear() {
    const { files } = await Filesystem.readdir({ path: '', directory });
    // Folders need the recursive removal, as they may hold files. One failure rejects the whole,
    // though the other removals have already begun.
    await Promise.all(
      files.map(({ name: path, type }) =>
        type === 'directory'
          ? Filesystem.rmdir({ path, directory, recursive: true })
          : Filesystem.deleteFile({ path, directory }),
      ),
    );
  },
};
