import type { CSSProperties } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { Picture } from '../../ui/pictures/Picture.tsx';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { isSpecialSlot, slotOf } from '../rules/slots.ts';
import css from './SpecialSupplySlotTag.module.css';

interface SlotTagProps {
  readonly slot: ContestSlotTypeEnum | undefined;
  /** What the server calls it. */
  readonly name?: string;
}

/** The special time or offer that a contest belongs to. Without one its place stays free. */
export function SpecialSupplySlotTag({ slot, name }: SlotTagProps) {
  if (!slot) return <span className={css.free} />;
  const { art, color, name: usual } = slotOf(slot);
  return (
    <span className={surface.tag} style={{ '--plate': color } as CSSProperties}>
      {isSpecialSlot(slot) && <Picture name={art} className={css.art} />}
      {name || usual}
    </span>
  );
}
