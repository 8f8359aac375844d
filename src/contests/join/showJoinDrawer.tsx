import type { Container } from '../../container/container.ts';
import { textsProvider } from '../../services/localization.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { DrawerFigure, JoinDrawer } from './JoinDrawer.tsx';

export interface JoinDrawerOptions {
  /** Of a contest that only those can join who know it. */
  readonly privateCode?: string | undefined;
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** Asks for the entry fee of a contest, and for the cash that is missing. Ends when the drawer is closed. */
export const showJoinDrawer = (
  container: Container,
  contest: Contest,
  options: JoinDrawerOptions = {},
): Promise<void> =>
  showAppBottomSheet(container, () => <JoinDrawer contest={contest} {...options} />, {
    closeButton: false,
    label: container.read(textsProvider)('joinDrawer.title'),
    figure: <DrawerFigure contest={contest} />,
  });
