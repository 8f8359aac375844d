/*
 * Shows the draft as a tournament before it is created. The parts read the shared draft, the
 * limits and the prize breakup, and contestOf turns the draft into a contest so that the usual
 * card can draw it. Two of the parts defined here also act: the key in the summary leads back to
 * the entry step, and the visibility options write isPublicContest to the draft.
 */
import type { ReactNode } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { ContestCard } from '../../contests/card/ContestCard.tsx';
import { CustomTournamentType } from '../../contests/modes/contestFilter.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { formatNumber } from '../../ui/text/formatNumber.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { larger, NO_MONEY } from '../../value/paise.ts';
import { customTournamentInfoNotifierProvider } from '../data/draft.ts';
import {
  currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
  limitsProvider,
  useDraft,
} from '../data/draftFields.ts';
import { createTournamentStateNotifierProvider } from '../data/step.ts';
import { contestOf } from '../rules/contestOf.ts';
import { neededPlayers } from '../rules/creationOf.ts';
import css from './PreviewStep.module.css';
import { TournamentChatGroupSection } from './TournamentChatGroupSection.tsx';

/** The tournament as the organizer and other players will see it. */
export const PreviewStep = () => (
  <div className={css.preview}>
    <Summary />
    <Card />
    <Guidelines />
    <Visibility />
    <TournamentChatGroupSection />
  </div>
);

/**
 * The organizer's take, or NO_MONEY if that is larger. The summary and the guidelines both use it,
 * so they show the same amount. The hook stands inside the JSX but runs unconditionally on each
 * render, as hooks must.
 */
const Earnings = () => (
  <Money
    amount={larger(
      useProvider(
        currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
        ({ creatorTakeAmount }) => creatorTakeAmount,
      ),
      NO_MONEY,
    )}
  />
);

function Summary() {
  const say = useText();
  const container = useContainer();
  const place = useNotifier(createTournamentStateNotifierProvider);
  // The name is trimmed for display only. The name field lets spaces through, so the draft can
  // still hold them at either end.
  const { tournamentName, serviceTakeRate } = useProvider(customTournamentInfoNotifierProvider);
  // Leads to the entry step because the cut is set there. The name, which the summary shows as
  // well, is changed in the game step.
  const edit = () => {
    trackEvent(container, 'customTournamentEditEntry');
    place.go('entry');
  };
  return (
    <Board className={css.summary}>
      <p className={css.facts}>
        <span>{say('custom.nameIs', tournamentName.trim())}</span>
        <span>{say('custom.cutIs', formatNumber(serviceTakeRate))}</span>
      </p>
      <p className={css.get}>
        <span className={classes(text.small, text.soft)}>{say('custom.youWillGet')}</span>{' '}
        <span className={classes(text.green, css.earned)}>
          <Earnings />
        </span>
      </p>
      <GlyphKey glyph="edit" label={say.plain('custom.change')} onTap={edit} />
    </Board>
  );
}

/** The usual card. Nobody can join it yet. */
function Card() {
  // The container is needed for the server's clock. The time is read while drawing, so the contest
  // is built for the moment of the latest render.
  const container = useContainer();
  const draft = useProvider(customTournamentInfoNotifierProvider);
  const limits = useProvider(limitsProvider);
  // The card is the real component, with whatever can be tapped inside it. The inert attribute
  // keeps taps and focus away from all of it.
  return (
    <div inert>
      <ContestCard contest={contestOf(draft, readServerNow(container), limits)} />
    </div>
  );
}

/**
 * The two lines count different things: the first uses the number of players set in the draft, the
 * second the minimum that neededPlayers works out from the draft and the limits.
 */
function Guidelines() {
  const say = useText();
  const draft = useProvider(customTournamentInfoNotifierProvider);
  const limits = useProvider(limitsProvider);
  return (
    <Board roomy className={css.rules}>
      <h2 className={text.head}>{say('custom.guidelines')}</h2>
      <ul>
        <li>{say('custom.getUpTo', draft.playersCount, <Earnings key="earnings" />)}</li>
        <li>{say('custom.minimum', neededPlayers(draft, limits))}</li>
      </ul>
    </Board>
  );
}

/**
 * What one visibility option shows. Which type it stands for is not stored here, as that is its
 * key in the record below.
 */
interface Option {
  readonly sign: PictureName;
  readonly title: ReactNode;
  readonly note: ReactNode;
}

function Visibility() {
  const say = useText();
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  // The draft keeps a boolean, while the options are keyed by name. It becomes a key here, and the
  // comparison with 'public' in onTap turns a key back into the boolean.
  const chosen = useDraft(({ isPublicContest }) => (isPublicContest ? 'public' : 'private'));
  // The Record type demands an entry for each member of CustomTournamentType, so a new member does
  // not compile without one. The draft's boolean can tell only two apart: anything but 'public' is
  // stored as false.
  const options: Readonly<Record<CustomTournamentType, Option>> = {
    private: { sign: 'things/lock.svg', title: say('custom.private'), note: say('custom.privateNote') },
    public: { sign: 'things/horn.svg', title: say('custom.public'), note: say('custom.publicNote') },
  };
  // toReversed makes a copy. Reversing the shared list of members in place would flip the options
  // on each render and change the order for its other users.
  return (
    <div role="radiogroup" aria-label={say.plain('custom.visibility')} className={css.options}>
      {CustomTournamentType.members.toReversed().map((type) => (
        <Choice
          key={type}
          isChosen={type === chosen}
          className={classes(surface.key, type !== chosen && surface.plain, css.option)}
          onTap={() => draft.change({ isPublicContest: type === 'public' })}
        >
          <span className={surface.face}>
            <span className={css.title}>
              <Picture name={options[type].sign} className={css.sign} />
              {options[type].title}
              <i className={classes(css.mark, type === chosen && css.chosen)} />
            </span>{' '}
            <span className={css.note}>{options[type].note}</span>
          </span>
        </Choice>
      ))}
    </div>
  );
}
