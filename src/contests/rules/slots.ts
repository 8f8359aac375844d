/*
 * Gives special times and offers their name, picture and colour. `slotOf` has an answer for every
 * type, also for those that are not in the table; `isSpecialSlot` tells beforehand whether there
 * is anything special to show.
 */
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';

interface Slot {
  readonly name: string;
  readonly art: PictureName;
  readonly color: string;
}

const HAPPY_HOURS = 'contest/special_supply/happy_hours.webp';
/**
 * The picture comes last so that slots without their own can leave it out.
 */
const slot = (name: string, color: string, art: PictureName = HAPPY_HOURS): Slot => ({ name, art, color });

/**
 * Partial, so a new type compiles without a line here and gets the grey fallback of `slotOf`.
 */
const SLOTS: Partial<Record<ContestSlotTypeEnum, Slot>> = {
  highNoon: slot('High Noon', '#a8541c', 'contest/special_supply/high_noon.webp'),
  happyHours: slot('Happy Hours', '#a23a6b'),
  peakTime: slot('Peak Time Gaming', '#6263c0', 'contest/special_supply/peak_time.webp'),
  midnightMadness: slot('Midnight Madness', '#3f4f9e', 'contest/special_supply/midnight_maddness.webp'),
  guaranteed: slot('Guaranteed', '#257a3a'),
  slashOnEntry: slot('Slash on Entry', '#d4364a'),
  highRoller: slot('High Roller', '#7a5a12'),
};

/** How a special time or offer is called and drawn. */
export const slotOf = (type: ContestSlotTypeEnum): Slot => SLOTS[type] ?? slot('Peak Time Gaming', '#46515e');

/**
 * As a type guard it also rules out undefined, so the type can go straight to `slotOf`.
 */
export const isSpecialSlot = (type: ContestSlotTypeEnum | undefined): type is ContestSlotTypeEnum =>
  type !== undefined && type !== 'defaultSlot';
