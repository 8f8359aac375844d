import { options } from 'preact';
import { afterPaint } from './afterPaint.ts';

/**
 * Effects begin once the frame is painted, however long it takes. The view library gives it 35 ms, which is too little
 * for a slow phone: requests and listeners would come before the page that the player waits for.
 */
export function runEffectsAfterPaint(): void {
  options.requestAnimationFrame = afterPaint;
}
