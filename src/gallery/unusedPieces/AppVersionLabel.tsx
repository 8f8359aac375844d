/*
 * Reads the version and the build number from one provider and prints them in a span that the
 * caller may style.
 */
import { useProvider } from '../../container/react.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';

/** "1.2.3 (45)" */
export function AppVersionLabel({ className }: { readonly className?: string }) {
  const { version, buildNumber } = useProvider(packageInfoProvider);
  return (
    <span className={className}>
      {version} ({buildNumber})
    </span>
  );
}
