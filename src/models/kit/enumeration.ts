import type { Kind } from './kinds.ts';
import { ReadError } from './ReadError.ts';

export interface Enumeration<Member extends string> extends Kind<Member> {
  readonly members: readonly Member[];
}

/** An ordered table of members and their wire texts. The order is the one in which messages list them. */
/* @__NO_SIDE_EFFECTS__ */
export function enumeration<const Table extends Readonly<Record<string, string>>>(
  name: string,
  table: Table,
): Enumeration<keyof Table & string> {
  type Member = keyof Table & string;
  const members = Object.keys(table) as Member[];
  return {
    type: { name },
    members,
    read(json) {
      const member = members.find((candidate) => table[candidate] === json);
      if (member !== undefined) return member;
      const supported = Object.values(table).join(', ');
      throw new ReadError(
        json == null
          ? `A value must be provided. Supported values: ${supported}`
          : `\`${json}\` is not one of the supported values: ${supported}`,
      );
    },
    write: (member) => table[member],
    print: (member) => `${name}.${member}`,
  };
}

/** An unknown text reads as this member. A missing one still fails, unless the field has a default. */
export const lenient = <Member extends string>(
  kind: Enumeration<Member>,
  unknown: NoInfer<Member>,
): Kind<Member> => ({
  ...kind,
  read(json) {
    if (json == null) return kind.read(json);
    return kind.members.find((member) => kind.write(member) === json) ?? unknown;
  },
});

export type MemberOf<E> = E extends Enumeration<infer Member> ? Member : never;
