import type { ReactNode } from 'react';
import { useIsPainted } from './useIsPainted.ts';

/**
 * For heavy parts of a page. They are drawn one frame later, so that the rest responds to the tap first.
 */
export const AfterPaint = ({ children }: { children: ReactNode }) => useIsPainted() && children;
