import { checksum } from '../../value/checksum.ts';

export const FACES = ['meera', 'kabir', 'isha', 'dev', 'zoya', 'joseph', 'arun', 'lata', 'jaspal'] as const;

export type Face = (typeof FACES)[number];

/** The faces of players. They are the same on all phones, and no two players have the same one. */
export function facesOf(userIds: readonly string[]): readonly Face[] {
  const free: Face[] = [...FACES];
  return userIds.map((id) => free.splice(checksum(id) % free.length, 1)[0]!);
}
