/*
 * Draws the top of a contest's page: the map's picture, a tint for a special slot, the bar with
 * its keys, and the large heading. `Name` is rendered twice from the same contest, small in the
 * bar and large in the `h1`, so both tell the same map and prize. Without a contest the picture,
 * the bar and the key to the rules still stand, and the names are left out.
 */
import { type CSSProperties, type RefObject, useRef } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useWholeWords } from '../../ui/text/useWholeWords.ts';
import { SpecialSupplySlotTag } from '../card/SpecialSupplySlotTag.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { HowToPlayKey } from '../howToPlay/HowToPlayKey.tsx';
import { NotificationPermissionButton } from '../notices/NotificationPermissionButton.tsx';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import { isOver } from '../rules/phases.ts';
import { prizePool } from '../rules/prizes.ts';
import { isSpecialSlot, slotOf } from '../rules/slots.ts';
import css from './ContestHeader.module.css';
import { TitleBar } from './TitleBar.tsx';

interface ContestHeaderProps {
  /** Not known while it loads. */
  readonly contest: Contest | undefined;
  /**
   * Not part of the contest. The page takes it from its route.
   */
  readonly slot: ContestSlotTypeEnum | undefined;
  /**
   * What scrolls. `TitleBar` watches it to know when to show its title.
   */
  readonly view: RefObject<HTMLElement | null>;
}

/** The contest's map as a picture, with its name and the prize. */
export function ContestHeader({ contest, slot, view }: ContestHeaderProps) {
  // Undefined for an ordinary slot and for none, and then tint, colour and tag all stay away.
  const special = isSpecialSlot(slot) ? slot : undefined;
  // One object for both the tint and the bar, so they cannot differ in colour. The cast is needed
  // because `CSSProperties` does not list custom properties.
  const look = special && ({ '--slot': slotOf(special).color } as CSSProperties);
  return (
    <>
      <Place
        name={mapArt(contest ? mapOf(contest) : '').page}
        height={290}
        fade={110}
        className={css.place}
      />
      {special && <i className={css.tint} style={look} />}
      <TitleBar title={contest && <Name contest={contest} />} view={view} className={css.bar} style={look}>
        {special && <SpecialSupplySlotTag slot={special} />}
        {contest?.entry && <NotificationPermissionButton />}
        {!(contest && isOver(contest)) && <HowToPlayKey contest={contest} />}
      </TitleBar>
      {contest && (
        <h1 className={css.name}>
          <Name contest={contest} isLarge />
        </h1>
      )}
    </>
  );
}

function Name({ contest, isLarge }: { contest: Contest; isLarge?: boolean }) {
  const say = useText();
  const { maps, isPractice } = contest;
  // `false` when the contest lists no maps, and `mapOf` is not asked then. Icon, name and dash
  // drop out together, so no dash stands alone before the prize.
  const map = maps.length > 0 && mapName(mapOf(contest));
  const look = isLarge ? classes(text.mega, text.inked) : undefined;
  return (
    <>
      {isLarge && map && <Picture name={mapArt(mapOf(contest)).icon} className={css.icon} />}
      {map && (isLarge ? <MapTitle>{map}</MapTitle> : <span>{map}</span>)}{' '}
      {isLarge && map && <span className={classes(look, css.dash)}>-</span>}
      {isPractice ? (
        <span className={isLarge ? classes(text.title, text.inked) : undefined}>
          {say('contest.training')}
        </span>
      ) : (
        <span className={isLarge ? text.inked : undefined}>
          <Money amount={prizePool(contest)} size={isLarge ? 'prize' : undefined} />
        </span>
      )}
    </>
  );
}

/** On one line, beside the face of the figure. */
function MapTitle({ children }: { readonly children: string }) {
  const title = useRef<HTMLSpanElement>(null);
  // Works on the element itself, so it needs the ref that is set on the span below.
  useWholeWords(title);
  return (
    <span ref={title} className={classes(text.mega, text.inked, css.map)}>
      {children}
    </span>
  );
}
