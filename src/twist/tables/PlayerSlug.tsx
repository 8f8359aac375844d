import { useProvider } from '../../container/react.ts';
import { basicUserProvider } from '../../user/basicUser.ts';

const LETTERS_OF_ID = 5;

/** A player's name. The beginning of the id stands for one that is not known. */
export function PlayerSlug({ userId }: { readonly userId: string }) {
  const { data } = useProvider(basicUserProvider({ userId }));
  return data?.slug || userId.slice(0, LETTERS_OF_ID);
}
