import { apiBaseAddress } from '../../api/apiBaseAddress.ts';
import type { UserTelemetry } from '../../models/gameSession.ts';

/** Where the server keeps a picture that the player's phone has sent. */
export const guardianImageUrl = (objectId: string): string =>
  `${apiBaseAddress}/guardian_image?checksum=${encodeURIComponent(objectId.replace(/\.(jpeg|png|jpg)$/, ''))}`;

/** Undefined when the phone has sent none. */
const mediaObjectId = ({ type, data }: UserTelemetry): string | undefined =>
  (type === 'video' ? data.video : data.screenshot)?.objectID || undefined;

/** Undefined for one that was never sent. */
export function pictureAddress(picture: UserTelemetry): string | undefined {
  const id = mediaObjectId(picture);
  return id && guardianImageUrl(id);
}

/** How many kills the game had counted when the picture was taken; undefined when it does not say. */
export function killsOn({ data }: UserTelemetry): number | undefined {
  const kills = String(fieldsOf(data.screenshot).kills ?? '');
  return /^[+-]?\d+$/.test(kills) ? Number(kills) : undefined;
}

/** Whether it shows the game's list of results and not a kill. */
export const isResult = ({ data }: UserTelemetry): boolean => fieldsOf(data.screenshot).to === 'RESULT';

const fieldsOf = (screenshot: UserTelemetry['data']['screenshot']): Readonly<Record<string, unknown>> =>
  Object(screenshot?.data);
