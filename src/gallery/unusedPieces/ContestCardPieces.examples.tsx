/*
 * Sample states of the contest card pieces, as a map from a state's name to the function that
 * draws it. Sample text goes through `words` where a state takes it, and `disabled` drives one
 * overlay; the other states draw fixed pieces.
 */
import type { Examples } from '../../ui/examples.ts';
import {
  BottomFadeOverlay,
  CancelledGameArt,
  CardSideStripFrame,
  DisabledPlayButton,
  FlaggedOverlay,
  LetterKBadge,
  MoneyPouchIcon,
  SideRailLayout,
} from './contestCardPieces.tsx';

export default {
  'Side strip': ({ words }) => (
    <CardSideStripFrame strip="var(--green)" fill="var(--lift)">
      {words('Kills count')}
    </CardSideStripFrame>
  ),
  Signs: () => (
    <div style={{ display: 'flex', alignItems: 'center', gap: 'calc(16 * var(--px))' }}>
      <MoneyPouchIcon />
      <MoneyPouchIcon sign="sparkle" />
      <MoneyPouchIcon sign="plus" />
      <LetterKBadge />
    </div>
  ),
  Rail: ({ words }) => (
    <SideRailLayout width={23} rail={null}>
      <p>{words('One')}</p>
      <p>Two</p>
      <p>Three</p>
    </SideRailLayout>
  ),
  // `disabled` reaches only the first overlay. The second is fixed on, because with `isOn` false
  // it would return its children bare.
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
