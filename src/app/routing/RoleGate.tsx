/*
 * Looks up the role a page needs, and draws its screen at once or asks first whether the player
 * has that role.
 */
import { useEffect } from 'react';
import { useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import type { PageName, Role } from '../../navigation/pages.ts';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { hasRoleProvider } from '../../user/roles.ts';
import { pages } from './allPages.ts';
import { Screen } from './Screen.tsx';

/** Shows the screen to players with the right role, and loads its code only for them. */
export function RoleGate({ name }: { readonly name: PageName }) {
  const { role } = pages.rowOf(name);
  // Pages without a role take the branch that never reads `hasRoleProvider`.
  return role ? <RestrictedScreen name={name} role={role} /> : <Screen name={name} />;
}

function RestrictedScreen({ name, role }: { readonly name: PageName; readonly role: Role }) {
  const navigation = useNavigation();
  const hasRole = useProvider(hasRoleProvider({ role }));
  useEffect(() => {
    // Undefined means that the answer is still awaited, so `!hasRole` would send players home too
    // early.
    if (hasRole === false) navigation.go('home');
  }, [hasRole, navigation]);
  if (hasRole) return <Screen name={name} />;
  return hasRole === undefined ? <LogoLoader /> : null;
}
