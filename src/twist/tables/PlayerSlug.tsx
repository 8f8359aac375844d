import { useProvider } from '../../container/react.ts';
import { tarvelinUserForDozeriProvider } from '../../user/basicUser.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';

const LETTERS_OF_ID = 5;

/** A player's name. The beginning of the id stands for one that is not known. */
export function PlayerSlug({ userId }: { readonly userId: string }) {
  const { data } = useProvider(tarvelinUserForDozeriProvider({ userId }));
  // The player's own name is known from the start.
  const own = useProvider(currentUserStateNotifierProvider, (user) =>
    user?.id === userId ? user.slug : undefined,
  );
  return data?.slug || own || userId.slice(0, LETTERS_OF_ID);
}
