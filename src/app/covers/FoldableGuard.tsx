/*
 * Lays the page for unsupported devices over its children while the fold stream's latest value is
 * true.
 */
import { type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { Cover } from './Cover.tsx';
import { hasFoldProvider } from './hasFold.ts';
import { lazyCover } from './lazyCover.ts';

const UnsupportedDevice = lazyCover(() => import('./UnsupportedDevice.tsx'));

/** Covers the app on phones that fold, which it does not support. */
export function FoldableGuard({ children }: { children: ReactNode }) {
  // Before the stream has given a value, `data` is not true, so the app stays uncovered until a
  // fold is reported.
  const hasFold = useProvider(hasFoldProvider, ({ data }) => data === true);
  const notice = hasFold && (
    <Suspense fallback={null}>
      <UnsupportedDevice />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
