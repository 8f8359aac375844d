import { apiProvider } from '../../api/client.ts';
import { journalProvider } from '../../api/journal.ts';
import {
  ask,
  type EffectsOf,
  type Machine,
  MachineNotifier,
  type RunnerEvent,
  type Step,
} from '../../api/machine.ts';
import { sendOnce } from '../../api/sendOnce.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Contest } from '../../contests/contest.ts';
import { contestRepositoryProvider } from '../../contests/data/contestRepository.ts';
import { contestStateNotifierProvider } from '../../contests/data/contestState.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { showMessage, withdrawMessage } from '../../ui/layers/messages.ts';
import { MINUTE_MS } from '../../value/moment.ts';
import { wait } from '../../value/wait.ts';
import { showTournamentOpen } from '../create/showTournamentOpen.tsx';
import { createAndScheduleUserCreatedContest } from '../operations.ts';
import type { Creation } from '../rules/creationOf.ts';
import { customTournamentInfoNotifierProvider } from './draft.ts';
import { fetchOwnTournaments, ownTournamentsProvider } from './ownTournaments.ts';
import { privateContestCreatedNotifierProvider } from './privateContests.ts';
import { createTournamentStateNotifierProvider } from './step.ts';

interface CreationFlow {
  /** What is being created or looked for. It stays until the form is cleared, which else could create it again. */
  readonly creation?: Creation;
  /** What was sent last, while nobody knows whether it was created. The form may hold something else by now. */
  readonly lost?: Creation;
  readonly asked?: number | undefined;
}

/** Checks the form, and calls `create` if it has no fault. */
type CheckForm = () => void;

type CreationEvent =
  | { readonly kind: 'confirmed' | 'neverCreated'; readonly checkForm: CheckForm }
  | { readonly kind: 'checked'; readonly creation: Creation }
  | { readonly kind: 'created'; readonly id: string }
  | { readonly kind: 'cleared' }
  | { readonly kind: 'refused' | 'unclear'; readonly reason: string }
  | RunnerEvent;

type CreationEffect =
  | { readonly kind: 'find'; readonly lost: Creation; readonly checkForm: CheckForm }
  | { readonly kind: 'checkForm'; readonly checkForm: CheckForm }
  | { readonly kind: 'send'; readonly creation: Creation }
  | { readonly kind: 'open'; readonly id: string }
  | { readonly kind: 'showReason'; readonly reason: string };

export const isCreating = ({ creation }: CreationFlow): boolean => creation !== undefined;

function next(flow: CreationFlow, event: CreationEvent, now: number): Step<CreationFlow, CreationEffect> {
  const { creation, lost } = flow;
  if (!creation) {
    if (event.kind === 'confirmed') {
      const { checkForm } = event;
      if (!lost) return [flow, [{ kind: 'checkForm', checkForm }]];
      return ask({ creation: lost }, { kind: 'find', lost, checkForm }, now);
    }
    if (event.kind !== 'checked') return [flow, []];
    return ask({ creation: event.creation }, { kind: 'send', creation: event.creation }, now);
  }
  if (event.kind === 'neverCreated') return [{}, [{ kind: 'checkForm', checkForm: event.checkForm }]];
  if (event.kind === 'created') return [flow, [{ kind: 'open', id: event.id }]];
  if (event.kind === 'cleared') return [{}, []];
  if (event.kind !== 'refused' && event.kind !== 'unclear') return [flow, []];
  return [event.kind === 'unclear' ? { lost: creation } : {}, [{ kind: 'showReason', reason: event.reason }]];
}

const creationMachine: Machine<CreationFlow, CreationEvent, CreationEffect> = {
  name: 'create a tournament',
  initial: {},
  next,
  isRunning: isCreating,
};

/** In the log, and in the phone's journal. */
const ACTION = 'creating a tournament';
/** The start is chosen in whole minutes, and a server need not keep it more exactly. */
const minuteOf = (start: Temporal.ZonedDateTime | null) =>
  start && Math.round(start.epochMilliseconds / MINUTE_MS);

/** For this long, a request whose answer was lost can still take effect. */
const LOOK_FOR_MS = 10_000;
/** The page of the new tournament opens once it is loaded, or after this time. */
const LOAD_FOR_MS = 2000;
/** By then the page has covered the form, and the host has seen it. */
const SEEN_AFTER_MS = 1000;

class CreatingTournamentNotifier extends MachineNotifier<CreationFlow, CreationEvent, CreationEffect> {
  protected readonly machine = creationMachine;
  protected readonly effects: EffectsOf<CreationEvent, CreationEffect> = {
    find: ({ lost, checkForm }) => this.#findLost(lost, checkForm),
    checkForm: ({ checkForm }) => checkForm(),
    send: ({ creation }) => this.#send(creation),
    open: async ({ id }, isWanted) => {
      trackEvent(this.ref, 'customContestCreated', { id });
      // The lists may lack it until then, too.
      this.#load(id).then(() => {
        if (!isWanted()) return;
        this.ref.invalidate(ownTournamentsProvider);
        this.ref.invalidate(privateContestCreatedNotifierProvider);
      });
      const draft = this.ref.notifier(customTournamentInfoNotifierProvider);
      draft.forgetStored();
      const navigation = this.ref.read(navigationProvider);
      const isFormOnTop = navigation.isOnTop('createCustomContest');
      if (isFormOnTop) navigation.go('tournament', { id });
      // To open it would close a round that the player has started meanwhile.
      else showMessage(this.ref, this.ref.read(textsProvider)('custom.isReady'));
      await wait(SEEN_AFTER_MS);
      if (!isWanted()) return;
      draft.clear();
      this.ref.invalidate(createTournamentStateNotifierProvider);
      if (isFormOnTop) this.#greet(id);
      return { kind: 'cleared' };
    },
    showReason: ({ reason }) => showMessage(this.ref, reason),
  };

  /** Opens what was sent last if it exists after all, whatever the form holds by now. Else the form is checked. */
  confirm = (checkForm: CheckForm) => this.dispatch({ kind: 'confirmed', checkForm });

  create = (creation: Creation) => this.dispatch({ kind: 'checked', creation });

  async #findLost(lost: Creation, checkForm: CheckForm): Promise<CreationEvent> {
    const journal = this.ref.read(journalProvider);
    const unclear = this.ref.read(textsProvider)('custom.unclear');
    withdrawMessage(this.ref, unclear);
    let id: string | undefined;
    try {
      id = await this.#find(lost);
    } catch (error) {
      reportFailure(this.ref, `finding out about ${ACTION}`, error);
      return { kind: 'unclear', reason: unclear };
    }
    journal.close(ACTION);
    return id === undefined ? { kind: 'neverCreated', checkForm } : this.#created(id);
  }

  async #send(creation: Creation): Promise<CreationEvent> {
    const api = this.ref.read(apiProvider);
    const unclear = this.ref.read(textsProvider)('custom.unclear');
    withdrawMessage(this.ref, unclear);
    let id: string | undefined;
    let isLost = false;
    const find = async () => {
      isLost = true;
      id = await this.#find(creation);
      return id !== undefined;
    };
    const outcome = await sendOnce(this.ref, {
      action: ACTION,
      keptAs: ACTION,
      send: async () => {
        isLost = false;
        id = await api.send(createAndScheduleUserCreatedContest, { createAndScheduleContesOpts: creation });
      },
      hasHappened: find,
      lookForMs: LOOK_FOR_MS,
      notDone: unclear,
      unclear,
    });
    if (outcome.kind === 'done' && id !== undefined) return this.#created(id);
    const reason = outcome.kind === 'done' ? unclear : outcome.reason;
    // If it does not exist yet, it may still be created.
    return { kind: isLost ? 'unclear' : 'refused', reason };
  }

  async #created(id: string): Promise<CreationEvent> {
    this.ref.read(contestRepositoryProvider).expectNew(id);
    await Promise.race([this.#load(id), wait(LOAD_FOR_MS)]);
    return { kind: 'created', id };
  }

  /** Loads the tournament for its page. Undefined if that fails, of which the page tells. */
  #load = (id: string): Promise<Contest | undefined> =>
    this.ref.settled(contestStateNotifierProvider({ id })).catch(() => undefined);

  async #greet(id: string): Promise<void> {
    const contest = await this.#load(id);
    if (contest && this.ref.read(navigationProvider).isOnTop('tournament', { id }))
      showTournamentOpen(this.ref, contest);
  }

  async #find({ name, startsAt, entryFee, size }: Creation): Promise<string | undefined> {
    const own = await fetchOwnTournaments(this.ref, { attempts: 1 });
    return own.find(
      (contest) =>
        contest.name === name &&
        minuteOf(contest.startsAt) === minuteOf(startsAt) &&
        contest.fee.full === entryFee &&
        contest.maxPlayers === size.totalSize,
    )?.id;
  }
}

/** Creates the tournament once, and opens its page. */
export const creatingTournamentNotifierProvider = notifierProvider(
  'creatingTournamentNotifierProvider',
  CreatingTournamentNotifier,
  // An unknown outcome stays noted after the page is closed.
  { keepAlive: true },
);
