import type { CodePatchesPort } from '../codePatches.ts';

/** The app is repaired by new versions only, so there is never a patch. */
export const codePatches: CodePatchesPort = {
  isAvailable: async () => false,
  download: async () => {},
};
