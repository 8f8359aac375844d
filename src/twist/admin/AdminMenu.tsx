/*
 * Loads the staff menu with a dynamic import once the user has the staff role, and draws nothing
 * until then.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { useHasRole } from '../../user/roles.ts';

/** The menu of staff. A player's phone never loads it. */
export function AdminMenu({ id }: { readonly id: string }) {
  const isStaff = useHasRole('staff');
  const container = useContainer();
  const [Menu, setMenu] = useState<ComponentType<{ readonly id: string }>>();
  useEffect(() => {
    if (!isStaff) return;
    // React calls a function that is given to a state setter, so the component is wrapped in
    // another one to be stored, not run.
    import('./TwistAdminMenu.tsx').then(
      (code) => setMenu(() => code.default),
      (error) => reportFailure(container, 'loading the menu of staff', error),
    );
  }, [isStaff, container]);
  // A loaded menu stays in the state, so the role is asked again here.
  return isStaff && Menu ? <Menu id={id} /> : null;
}
