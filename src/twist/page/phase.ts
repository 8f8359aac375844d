import type { CurrentTournamentState } from '../rules/currentTournament.ts';

export type PhaseKind = CurrentTournamentState['kind'];

/** What the view of a phase is given. */
export interface PhaseProps<Kind extends PhaseKind> {
  readonly id: string;
  readonly state: Extract<CurrentTournamentState, { readonly kind: Kind }>;
}
