import { checksum } from '../../value/checksum.ts';

export const FACES = ['meera', 'kabir', 'isha', 'dev', 'zoya', 'joseph', 'arun', 'lata', 'jaspal'] as const;

export type Face = (typeof FACES)[number];

/** Who stands for whom. All phones show the same people, and no two players look alike. */
export function facesOf(userIds: readonly string[]): readonly Face[] {
  const free: Face[] = [...FACES];
  return userIds.map((id) => free.splice(checksum(id) % free.length, 1)[0]!);
}
