import type { ReactNode } from 'react';
import { useIsPainted } from './useIsPainted.ts';

/**
 * What is much to draw on a page, or a part that unfolds. It comes a frame later, so that the tap is answered by the
 * rest.
 */
export const AfterPaint = ({ children }: { children: ReactNode }) => useIsPainted() && children;
