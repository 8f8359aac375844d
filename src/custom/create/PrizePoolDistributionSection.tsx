/*
 * Shows how the prize pool is divided and lets the organizer change it. One state drives
 * everything: its kind picks the body, the sums in the header and the keys on offer, and each tap
 * that changes prizes goes to the notifier of the same provider. The header offers Edit for
 * finalized prizes and Save in edit mode. PrizeTable draws the ranks in both, and its open row
 * reports to that notifier too. A failure without a proposal can only be retried, while one with a
 * proposal can be discarded or edited further.
 */
import { useEffect, useRef } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { sumOf } from '../../contests/rules/prizes.ts';
import { usePageEvents } from '../../navigation/navigation.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { bringIntoView } from '../../ui/lists/bringIntoView.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { type Paise, wholeRupees } from '../../value/paise.ts';
import {
  currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
  useDraft,
} from '../data/draftFields.ts';
import { customPrizePoolNotifierProvider } from '../data/prizes.ts';
import { prizesOf } from '../rules/pool.ts';
import {
  type CustomPrizePoolState,
  excessOf,
  isSettled,
  leftToGive,
  nextRank,
  poolForPrizes,
  refusalOf,
} from '../rules/prizeEditor.ts';
import css from './PrizePoolDistributionSection.module.css';
import { PrizeTable } from './PrizeTable.tsx';
import { showPrizePoolHelp } from './showPrizePoolHelp.tsx';

/** The prizes, and a key to change them. */
export function PrizePoolDistributionSection() {
  const say = useText();
  const state = useProvider(customPrizePoolNotifierProvider);
  const editor = useNotifier(customPrizePoolNotifierProvider);
  // A failure that has a proposal is left alone. It concerns the prizes as edited, and the body
  // then offers to discard them or to go on editing.
  usePageEvents((event) => {
    // The page is drawn before it is opened, when a failure is not visible yet.
    if (event === 'pushed' && state.kind === 'error' && !state.proposal) editor.retry();
  });
  return (
    <Board className={classes(css.prizes, state.kind === 'editMode' && css.editing)}>
      <h2 className={classes(text.head, css.title)}>{say('custom.prizes')}</h2>
      <PrizePoolHeaderRow state={state} />
      <div className={css.body}>
        <Body state={state} />
      </div>
    </Board>
  );
}

function PrizePoolHeaderRow({ state }: { state: CustomPrizePoolState }) {
  const say = useText();
  const container = useContainer();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  // Shows an estimate until the prizes have loaded.
  const estimate = useProvider(
    currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
    ({ actualNetPrizePool }) => wholeRupees(actualNetPrizePool),
  );
  // Some kinds of state have no proposal or no prizes. The test with "in" covers that and also
  // narrows the type, so the property can be read.
  const proposal = 'proposal' in state ? state.proposal : undefined;
  // As soon as there is a proposal, its pool replaces the estimate.
  const net = proposal ? poolForPrizes(proposal) : estimate;
  // Without prizes the given sum equals the net sum, so the header never turns red while loading.
  // If the prizes add up to 800 rupees and the net pool is 700, the header reads 800 / 700 in red;
  // at exactly 700 it is not red.
  const given = 'prizes' in state && state.prizes ? sumOf(state.prizes) : net;
  const tone = given > net ? text.red : undefined;
  // Save has no onTap while a row is open. The open row keeps its typed numbers to itself until it
  // is closed, so saving earlier would leave them out. A state with asked set shows the key as
  // busy.
  return (
    <div className={css.row}>
      <TrackedTapArea
        label={say.plain('custom.help')}
        onTap={() => showPrizePoolHelp(container)}
        className={css.info}
      >
        <Glyph name="info" />
      </TrackedTapArea>
      <p className={classes(css.sums, tone)}>
        <Amount of={given} />{' '}
        <span className={classes(css.net, !tone && text.soft)}>
          / <Amount of={net} />
        </span>
      </p>
      {state.kind === 'finalized' && (
        <OutlinedButton width="text" button="customPPDEdit" onTap={editor.edit} className={css.key}>
          <Glyph name="edit" />
          {say('custom.edit')}
        </OutlinedButton>
      )}
      {state.kind === 'editMode' && (
        <OutlinedButton
          width="text"
          button="customPPDSave"
          busy={state.asked !== undefined}
          onTap={state.editingRank === undefined ? editor.save : undefined}
          className={css.key}
        >
          {state.errorMes && <Picture name="things/warning.svg" className={css.warning} />}
          {say('custom.save')}
        </OutlinedButton>
      )}
    </div>
  );
}

const Amount = ({ of: amount }: { of: Paise }) => <Money amount={amount} />;

/**
 * The switch has no default, so a new kind of state needs its own case here.
 */
function Body({ state }: { state: CustomPrizePoolState }) {
  const say = useText();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  switch (state.kind) {
    case 'loading':
      return (
        <div aria-busy="true" className={css.waiting}>
          <Skeleton />
          <Skeleton />
          <Skeleton />
        </div>
      );
    case 'finalized':
      return <PrizeTable prizes={state.prizes} />;
    case 'error':
      // Without a proposal there is nothing to measure the prizes against, so a retry is the only
      // way on. This check is also what lets PrizePoolErrorView use its proposal without testing
      // it.
      if (!state.proposal) {
        return <ErrorRetryView message={say('custom.prizesFailed')} onRetry={editor.retry} />;
      }
      return <PrizePoolErrorView state={state} />;
    case 'editMode':
      return <Editor state={state} />;
  }
}

function Editor({ state }: { state: Extract<CustomPrizePoolState, { kind: 'editMode' }> }) {
  const say = useText();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  // The prizes held in the draft. The edited ones are compared with them to decide whether Discard
  // is shown and which rank has an excess.
  const saved = useDraft(prizesOf);
  const { prizes, proposal, editingRank, errorMes } = state;
  // No rank can be added while a row is open, or when the players have run out. With 10 players a
  // next rank of 10 is still offered, but 11 is not.
  const mayAdd = editingRank === undefined && nextRank(prizes) <= proposal.terms.playersCount;
  // The message is either finished text or a Sentence, which is a key with its arguments and is
  // put into words here. No message, or an empty one, counts as nothing told.
  const told = errorMes && (typeof errorMes === 'string' ? errorMes : say(...(errorMes as Sentence)));
  const excess = excessOf(state, saved);
  // An open row takes precedence: the fault belongs to it and carries the editor's message, and
  // any excess waits until it is closed. With no row open, the excess stands under the rank that
  // excessOf names. A fault without text is not passed to the table.
  const fault =
    editingRank !== undefined
      ? { rank: editingRank, text: told }
      : excess && { rank: excess.rank, text: say('custom.tooMuch', <Amount of={excess.by} />) };
  // The editor's message appears in one place only: under the open row, or in the alert at the end
  // if no row is open. The amount still left to give also waits until the rows are closed.
  return (
    <>
      <PrizeTable prizes={prizes} editingRank={editingRank} fault={fault?.text ? fault : undefined} />
      <div className={css.adds}>
        {!isSettled(state, saved) && (
          <OutlinedButton width="text" kind="red" button="customPPDDiscarded" onTap={editor.discard}>
            {say('custom.discard')}
          </OutlinedButton>
        )}
        {mayAdd && (
          <OutlinedButton width="text" kind="plain" onTap={editor.addRank}>
            {say('custom.addRank')}
          </OutlinedButton>
        )}
      </div>
      {editingRank === undefined && refusalOf(prizes, proposal) === 'prizePoolLower' && (
        <p role="status" className={classes(text.bold, css.trouble)}>
          {say(
            'custom.left',
            <span key="left" className={text.green}>
              <Amount of={leftToGive(prizes, proposal)} />
            </span>,
          )}
        </p>
      )}
      {told && editingRank === undefined && (
        <p role="alert" className={classes(text.bold, text.red, css.trouble)}>
          {told}
        </p>
      )}
    </>
  );
}

function PrizePoolErrorView({ state }: { state: Extract<CustomPrizePoolState, { kind: 'error' }> }) {
  const say = useText();
  const editor = useNotifier(customPrizePoolNotifierProvider);
  // A state without prizes counts as an empty list, so the sums below still work.
  const { errorEnum, proposal, prizes = [] } = state;
  // The element is drawn unconditionally, so the ref is set when the effect runs. The empty
  // dependency list makes the page scroll once, when the view appears, and not on later renders.
  const ways = useRef<HTMLDivElement>(null);
  // Save stands above all of this, and may have been tapped at the lower end of the page.
  useEffect(() => bringIntoView(ways.current!), []);
  // Giving too little has its own picture and a green amount. The other errors share the sad
  // picture, and their amount is red.
  const isLower = errorEnum === 'prizePoolLower';
  // The whole sum given, not the part that is too much. Prizes of 800 rupees in a pool of 700 are
  // reported as 800, whereas the message for too little names what is left to give.
  const given = sumOf(prizes);
  const amount = (value: Paise) => (
    <span key="amount" className={classes(isLower ? text.green : text.red, css.amount)}>
      <Amount of={value} />
    </span>
  );
  return (
    <div className={css.wrong}>
      <Picture name={isLower ? 'people/hold_note_bust.svg' : 'people/sad_bust.svg'} className={css.figure} />
      <p role="alert" className={text.head}>
        {isLower && say('custom.left', amount(leftToGive(prizes, proposal!)))}
        {errorEnum === 'prizePoolExceeded' && say('custom.exceeded', amount(given))}
        {errorEnum === 'missingRank' && say('custom.missingRank')}
      </p>
      <p className={text.soft}>{say('custom.keepEditing')}</p>
      <div ref={ways} className={css.ways}>
        <OutlinedButton width="text" kind="red" button="customPPDDiscarded" onTap={editor.discard}>
          {say('custom.discard')}
        </OutlinedButton>
        <OutlinedButton width="text" onTap={editor.edit}>
          {say('custom.continueEditing')}
        </OutlinedButton>
      </div>
    </div>
  );
}
