/*
 * Draws the falling gifts and bombs and the man with the basket, and ties these pictures to the
 * rules in `catchTheGifts`. The rules' state is the only source: nothing here keeps state of its
 * own. Values that change what is rendered are picked with `useToy`, while positions are worked
 * out from the state in the `pose` functions given to `Moving`. The default export hands the
 * rules, the room and the picture over together.
 */
import type { CSSProperties } from 'react';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, useToy } from '../frame/ToyField.tsx';
import type { PlayableToy } from '../PlayableToy.ts';
import css from './CatchTheGifts.module.css';
import {
  type CatchTheGiftsState,
  catchTheGifts,
  type Fall,
  type FallingThing,
  fallenTo,
} from './catchTheGifts.ts';
import { readCatchTheGiftsConfig } from './catchTheGiftsConfig.ts';
import { basket, bomb, gifts, load, room, runner, startled, wreck } from './drawings.ts';

/**
 * A `Fall` stays the same object while it lasts, so the place comes from the steps since `beganAt`
 * alone. Bombs share the numbering with gifts, so the gift picture follows the number in the
 * round: thing 4 gets `gifts[1]`.
 */
function Falling({ fall: { thing, beganAt } }: { readonly fall: Fall }) {
  const say = useText();
  return (
    <Moving pose={({ step }: CatchTheGiftsState) => fallenTo(thing, step - beganAt)}>
      <div className={css.thing} style={{ '--width': thing.width } as CSSProperties}>
        <Drawing
          of={thing.kind === 'bomb' ? bomb : gifts[(thing.number % 3) as 0 | 1 | 2]}
          label={say.plain(`games.things.${thing.kind}`)}
        />
      </div>
    </Moving>
  );
}

/** A man with a basket on his head, who runs below what falls. */
function Catcher() {
  const say = useText();
  const faces = useToy((state: CatchTheGiftsState) => state.faces);
  const caught = useToy((state: CatchTheGiftsState) => state.caught);
  // This is the same condition by which the rules let nothing be caught, so the startled man shows
  // exactly while the basket cannot catch. Both must change together.
  const hasBasket = useToy((state: CatchTheGiftsState) => state.effects.length === 0);
  return (
    <Moving pose={({ basketX }: CatchTheGiftsState) => ({ x: basketX, y: 0 })}>
      <div className={classes(faces === 'left' && css.toTheLeft)}>
        <Drawing of={startled} className={classes(css.man, hasBasket && css.hidden)} />
        <Drawing of={runner} className={classes(css.man, !hasBasket && css.hidden)} />
        {hasBasket && (
          <>
            {caught > 0 && <Drawing of={load[0]} className={css.load} />}
            {caught > 1 && <Drawing of={load[1]} className={css.load} />}
            <Drawing of={basket} label={say.plain('games.things.basket')} className={css.basket} />
          </>
        )}
      </div>
    </Moving>
  );
}

/**
 * The keys hold because numbers are not repeated in a round, and because nothing explodes while an
 * effect lasts, so two effects cannot share `endsAt`.
 */
function CatchTheGifts() {
  const falls = useToy((state: CatchTheGiftsState) => state.falls);
  const effects = useToy((state: CatchTheGiftsState) => state.effects);
  return (
    <>
      {effects.map((effect) => (
        <Moving key={effect.endsAt} pose={() => effect}>
          <Drawing of={wreck} className={css.explosion} />
        </Moving>
      ))}
      <Catcher />
      {falls.map((fall) => (
        <Falling key={fall.thing.number} fall={fall} />
      ))}
    </>
  );
}

export default {
  rules: (container) =>
    catchTheGifts(
      readCatchTheGiftsConfig(
        container.read(remoteConfigServiceProvider).getString('catch_the_gifts_game_cfg'),
      ),
    ),
  room,
  Toy: CatchTheGifts,
  feedback: { right: { pulse: 'light' }, wrong: { pulse: 'heavy' } },
} satisfies PlayableToy<FallingThing, CatchTheGiftsState>;
