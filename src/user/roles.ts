import { apiProvider } from '../api/client.ts';
import { futureProvider, providerFamily } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';
import type { Ref } from '../container/ref.ts';
import type { TarvelinUser } from '../models/user.ts';
import type { Role } from '../navigation/pages.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { dogFoodEnable } from './operations.ts';

/** Staff who run the live tournaments. */
const hasTwistAdminRole = (user: TarvelinUser | null): boolean =>
  user?.tags?.includes('twist_admin') ?? false;

/** Whether the signed-in player leads others. */
const dogFoodEnableProvider = futureProvider('dogFoodEnableProvider', (ref) =>
  ref.read(apiProvider).send(dogFoodEnable, {}),
);

/** Undefined while the answer is on its way. */
const roleChecks: Readonly<Record<Role, (ref: Ref) => boolean | undefined>> = {
  staff: (ref) => ref.watch(currentUserStateNotifierProvider, hasTwistAdminRole),
  lead(ref) {
    if (!ref.watch(currentUserStateNotifierProvider, (user) => user !== null)) return false;
    const { status, data } = ref.watch(dogFoodEnableProvider);
    return status === 'error' ? false : data;
  },
  tester: (ref) => ref.watch(remoteConfigServiceProvider, (config) => config.getBool('enable_dev_menu')),
};

/** Whether the signed-in player has a role. Pages, menus, links and actions all ask this. */
export const hasRoleProvider = providerFamily(
  'hasRoleProvider',
  (ref, { role }: { readonly role: Role | undefined }) => role === undefined || roleChecks[role](ref),
);

/** `useHasRole('staff')`: also false until the answer is known. */
export const useHasRole = (role: Role): boolean =>
  useProvider(hasRoleProvider({ role }), (hasRole) => hasRole === true);
