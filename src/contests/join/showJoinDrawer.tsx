import type { Container } from '../../container/container.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { closeJoinLayers } from '../../ticket/joinLayers.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { ContestDrawer, ContestFigure } from './ContestDrawer.tsx';

export const firstPictures: readonly PictureName[] = [
  'people/peek_keen.svg',
  'people/peek_sad.svg',
  'things/pouch.svg',
  'things/coin.svg',
];

interface JoinDrawerOptions {
  /** Of a contest that only those can join who know it. */
  readonly privateCode?: string | undefined;
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** Asks for the entry fee of a contest, and for the cash that is missing. Ends when the drawer is closed. */
export function showJoinDrawer(
  container: Container,
  contest: Contest,
  options: JoinDrawerOptions = {},
): Promise<void> {
  // Who has come from another drawer does not see this contest on the page.
  const isNamed = closeJoinLayers(container);
  return showAppBottomSheet(
    container,
    (sheet) => (
      <ContestDrawer contest={contest} isNamed={isNamed} onReplaced={() => sheet.close()} {...options} />
    ),
    {
      closeButton: false,
      label: container.read(textsProvider)('joinDrawer.title'),
      figure: <ContestFigure contest={contest} />,
    },
  );
}
