/*
 * Describes how contests on offer are grouped: by day, then by slot, each group with its metadata
 * and its contests. `contestsIn` takes such a day-wise answer apart again into one flat list.
 * `ContestPromotionTheme` carries the slots with a theme but without contests. Unknown themes and
 * slot types fall back to the default members, so a new one does not make its record unreadable.
 */
import { ContestGameModeMapData } from '../models/contestConfig.ts';
import { enumeration, lenient, type MemberOf } from '../models/kit/enumeration.ts';
import { flag, keyed, list, maybe, or, text, whole } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { time } from '../models/kit/time.ts';
import { type Contest, JoinableContest } from './contest.ts';

/** Any theme but the default one means that a promotion is on. */
export type ContestThemeEnum = MemberOf<typeof ContestThemeEnum>;
/**
 * An answer says `weekend_bonanza` where the code says `weekendBonanza`. The fallback passed to
 * `lenient` is a name from the left side.
 */
export const ContestThemeEnum = enumeration('ContestThemeEnum', {
  defaultTheme: 'default',
  weekendBonanza: 'weekend_bonanza',
  splashAndShoot: 'splash_and_shoot',
  arabianNightSpecials: 'arabian_night_specials',
});

export type ContestSlotTypeEnum = MemberOf<typeof ContestSlotTypeEnum>;
export const ContestSlotTypeEnum = enumeration('ContestSlotTypeEnum', {
  defaultSlot: 'default',
  highNoon: 'high_noon',
  happyHours: 'happy_hours',
  peakTime: 'peak_time_gaming',
  midnightMadness: 'midnight_madness',
  guaranteed: 'guaranteed',
  slashOnEntry: 'slash_on_entry',
  highRoller: 'high_roller',
  mapBased: 'map_based',
  multiplier: 'multiplier',
});

export type TemporalRange = RecordOf<typeof TemporalRange>;
/**
 * Both ends are required, so a slot cannot be read with an open span.
 */
export const TemporalRange = record('TemporalRange', () => ({ startTime: time, endTime: time }));

/** A stretch of the day with contests of its own, such as high noon. */
export type ContestSlotDesc = RecordOf<typeof ContestSlotDesc>;
/**
 * `isLive` is false when left out and `expiresInSeconds` may be null; the texts and the span must
 * be there.
 */
export const ContestSlotDesc = record('ContestSlotDesc', () => ({
  id: text,
  name: text,
  caption: text,
  isLive: or(flag, false),
  slotType: lenient(ContestSlotTypeEnum, 'defaultSlot'),
  span: TemporalRange,
  supportedGameModeMaps: list(ContestGameModeMapData),
  expiresInSeconds: maybe(whole),
}));

export type ContestPromotionTheme = RecordOf<typeof ContestPromotionTheme>;
/**
 * Missing slots read as an empty list, so `slotGroups` can be walked without a check.
 */
export const ContestPromotionTheme = record('ContestPromotionTheme', () => ({
  theme: lenient(ContestThemeEnum, 'defaultTheme'),
  slotGroups: keyed('slotGroupDescriptions', or(readableItems(ContestSlotDesc), [])),
}));

export type ContestGroupMetadata = RecordOf<typeof ContestGroupMetadata>;
/**
 * Takes a single slot, which is required, unlike the list in `ContestPromotionTheme`.
 */
export const ContestGroupMetadata = record('ContestGroupMetadata', () => ({
  theme: lenient(ContestThemeEnum, 'defaultTheme'),
  timeSlot: keyed('slotGroupDescription', ContestSlotDesc),
}));

export type TimeSlottedContestGroup = RecordOf<typeof TimeSlottedContestGroup>;
/**
 * Existing and planned contests can stand side by side here. Planned ones all have an empty `id`,
 * so that field alone cannot tell them apart.
 */
export const TimeSlottedContestGroup = record('TimeSlottedContestGroup', () => ({
  metadata: ContestGroupMetadata,
  joinableContests: readableItems(JoinableContest),
}));

export type DayWiseContestGroup = RecordOf<typeof DayWiseContestGroup>;
/**
 * A day that is left out becomes an empty list, which `contestsIn` relies on when it spreads all
 * three. With 2, 0 and 1 groups it walks three groups, and today's contests come before the later
 * ones.
 */
export const DayWiseContestGroup = record('DayWiseContestGroup', () => ({
  today: or(readableItems(TimeSlottedContestGroup), []),
  tomorrow: or(readableItems(TimeSlottedContestGroup), []),
  later: or(readableItems(TimeSlottedContestGroup), []),
}));

/** All contests of a list, by day. */
export const contestsIn = ({ today, tomorrow, later }: DayWiseContestGroup): readonly Contest[] =>
  [...today, ...tomorrow, ...later].flatMap(({ joinableContests }) => joinableContests);
