import type { PageRows } from '../navigation/pages.ts';
import { isTrue } from '../navigation/paramKinds.ts';

export const userPages = {
  set_username: {
    parent: 'home',
    path: 'setUsername',
    params: { onboarding: isTrue },
    load: () => import('./name/SetUsernameScreen.tsx'),
  },
} as const satisfies PageRows;
