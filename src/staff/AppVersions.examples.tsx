import type { Examples } from '../ui/examples.ts';
import { AppVersions } from './AppVersions.tsx';

export default {
  Published: () => <AppVersions />,
} satisfies Examples;
