import { type PictureName, preparePicture } from './Picture.tsx';

/**
 * The code of a popup or sheet that opens by itself, once the pictures are decoded that it names as its first ones:
 * `const { showReminder } = await withFirstPictures(import('./showReminder.tsx'))`.
 */
export async function withFirstPictures<Code extends { readonly firstPictures: readonly PictureName[] }>(
  loading: Promise<Code>,
): Promise<Code> {
  const code = await loading;
  await Promise.all(code.firstPictures.map(preparePicture));
  return code;
}
