/*
 * Checks that a tap on the fee opens the join drawer only if the tapped page is still on top once
 * the drawer's code has loaded. A small component hands the hook's callback out to the test, which
 * taps twice and changes the page's position in between.
 */
import renderToString from 'preact-render-to-string';
import { expect, test, vi } from 'vitest';
import { ContainerScope } from '../../container/react.ts';
import { type Page, PageScope } from '../../navigation/navigation.ts';
import { settle, TestPhone } from '../../testing/phone.ts';
import { sampleContest } from '../../testing/sampleContest.ts';
import { showJoinDrawer } from './showJoinDrawer.tsx';
import { useFeeTap } from './useFeeTap.ts';

vi.mock('../../services/log/log.ts');
// Replaces the module for the hook's dynamic import as well, so no real drawer opens.
vi.mock('./showJoinDrawer.tsx', () => ({ showJoinDrawer: vi.fn() }));

/**
 * Set during rendering, since rendering to a string leaves no element to tap.
 */
let tap = () => {};
function Fee() {
  tap = useFeeTap(sampleContest());
  return null;
}

test('the drawer opens over the page of the tap, and over no other that has come before its code', async () => {
  const { container } = new TestPhone();
  let isOnTop = true;
  const page = { navigation: {}, isOnTop: () => isOnTop } as Page;
  renderToString(
    <ContainerScope container={container}>
      <PageScope value={page}>
        <Fee />
      </PageScope>
    </ContainerScope>,
  );
  tap();
  // Changed while the tap still waits for the import; the hook asks `isOnTop` only after that.
  isOnTop = false;
  await settle();
  expect(showJoinDrawer).not.toHaveBeenCalled();
  isOnTop = true;
  tap();
  await settle();
  expect(showJoinDrawer).toHaveBeenCalledOnce();
});
