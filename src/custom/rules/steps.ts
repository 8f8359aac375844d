/*
 * Describes the creation of a custom tournament as a table of steps: for each one its texts, the
 * fields it asks for, and the button and properties for analytics. The functions below the table
 * move through the steps in the order of the enumeration's members: forward, back, or to the first
 * step that has a field among the faults.
 */
import { readGroupLink } from '../../contests/rules/groupLink.ts';
import { TierEnum } from '../../models/contestConfig.ts';
import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import type { AnalyticsButton } from '../../services/analytics/analyticsNames.ts';
import { english, type TextKey } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { toRupees } from '../../value/paise.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import type { Faults, Field } from './faults.ts';

export type CreateTournamentState = MemberOf<typeof CreateTournamentState>;
export const CreateTournamentState = enumeration('CreateTournamentState', {
  entry: 'entry',
  game: 'game',
  time: 'time',
  preview: 'preview',
});

interface Step {
  readonly title: TextKey;
  /** The label of the key for the next step. */
  readonly key: TextKey;
  /**
   * Each field belongs to one step, which is where stepToMend looks for its fault. A field that no
   * step lists would have a fault that opens nothing.
   */
  readonly fields: readonly Field[];
  readonly button: AnalyticsButton;
  /**
   * The start is passed apart from the draft, whose own startTime is null until one is chosen.
   */
  readonly properties: (draft: CustomTournamentInfo, start: number) => Attributes;
}

export const steps: Readonly<Record<CreateTournamentState, Step>> = {
  entry: {
    title: 'custom.create',
    key: 'cntinue',
    fields: ['fee', 'players'],
    button: 'continueEntryCustomContest',
    properties: ({ entryFee, playersCount, serviceTakeRate }) => ({
      entryFee: toRupees(entryFee),
      playerCount: playersCount,
      serviceFee: serviceTakeRate,
    }),
  },
  game: {
    title: 'custom.create',
    key: 'cntinue',
    fields: ['name', 'tiers'],
    button: 'continueGameCustomContest',
    properties: ({ supportedTiers, supportedMap }) => ({
      tiers: supportedTiers.join(', '),
      map: supportedMap,
    }),
  },
  time: {
    title: 'custom.create',
    key: 'custom.createKey',
    fields: ['start', 'duration'],
    button: 'continueTimeCustomContest',
    properties: ({ duration }, start) => ({
      startTime: formatDate(start, 'yyyy-MM-dd hh:mm a', english),
      duration,
    }),
  },
  preview: {
    title: 'custom.confirmTitle',
    key: 'custom.confirm',
    fields: [],
    button: 'confirmCustomContest',
    // A link that readGroupLink does not recognise leaves an empty place in the text: a Discord
    // link and an unknown one give "Discord, ".
    properties: ({ groupLinks }) => ({
      chatRoom: groupLinks.map((link) => readGroupLink(link)?.platform).join(', '),
    }),
  },
};

/**
 * Moving forward and back and finding the step to mend all count on this order.
 */
const order = CreateTournamentState.members;

/**
 * The last step has nothing after it and returns itself, so preview stays preview.
 */
export const stepAfter = (step: CreateTournamentState): CreateTournamentState =>
  order[order.indexOf(step) + 1] ?? step;

/** Undefined before the first. */
export const stepBefore = (step: CreateTournamentState): CreateTournamentState | undefined =>
  order[order.indexOf(step) - 1];

/** The first step with an error, which Confirm opens. */
export const stepToMend = (faults: Faults): CreateTournamentState | undefined =>
  order.find((step) => steps[step].fields.some((field) => faults[field]));

/** The tiers that can be allowed, the lowest first. */
export const TIERS = TierEnum.members.slice(TierEnum.members.indexOf('bronze'));
