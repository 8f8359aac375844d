/*
 * Samples of the small pieces that cards are built from. Each key is a title and each value a
 * function that returns the markup to show; some take `words` or `disabled` from whoever draws
 * them, so that text and state can be varied from outside.
 */
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { sampleEntry } from '../../testing/sampleContest.ts';
import type { Examples } from '../../ui/examples.ts';
import {
  BottomFadeOverlay,
  CancelledGameArt,
  CardSideStripFrame,
  DisabledPlayButton,
  DisqualifiedAvatar,
  FlaggedOverlay,
  LetterKBadge,
  MoneyPouchIcon,
  SideRailLayout,
} from './cardPieces.tsx';
import { MultiplierBox } from './MultiplierBox.tsx';

const dqData = CashBattleUserDQData({ banned: true, reason: 'Two phones', reasons: [] });

export default {
  'Side strip': ({ words }) => (
    <CardSideStripFrame strip="var(--green)" fill="var(--lift)">
      {words('Kills count')}
    </CardSideStripFrame>
  ),
  // The two avatars differ only in `dqData`, which puts the plain and the grey form side by side.
  Signs: () => (
    <div style={{ display: 'flex', alignItems: 'center', gap: 'calc(16 * var(--px))' }}>
      <MoneyPouchIcon />
      <MoneyPouchIcon sign="sparkle" />
      <MoneyPouchIcon sign="plus" />
      <LetterKBadge />
      <MultiplierBox text={'Up to\n:10x:'} />
      <DisqualifiedAvatar user={sampleEntry()} size={46} />
      <DisqualifiedAvatar user={sampleEntry({ dqData })} size={46} />
    </div>
  ),
  Rail: ({ words }) => (
    <SideRailLayout width={23} rail={null}>
      <p>{words('One')}</p>
      <p>Two</p>
      <p>Three</p>
    </SideRailLayout>
  ),
  // Only the first overlay follows `disabled`. The fade is fixed to on.
  Overlays: ({ disabled, words }) => (
    <>
      <FlaggedOverlay isOff={disabled}>{words('Switched off by "disabled"')}</FlaggedOverlay>
      <BottomFadeOverlay isOn height={31}>
        <p>{words('A long text')}</p>
        <p>that sinks into the page</p>
      </BottomFadeOverlay>
    </>
  ),
  'Out of play': () => (
    <>
      <CancelledGameArt />
      <DisabledPlayButton />
    </>
  ),
} satisfies Examples;
