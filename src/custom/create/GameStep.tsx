/*
 * Draws the step that chooses the tournament's name, tiers and map. Each section reads its value
 * from the shared draft and writes the new one back, so none of them keeps a copy. The name and
 * the tiers are written through useChange, under the same field name that their section gets,
 * while the map goes straight to the draft's notifier. Tiers are switched on and off one by one,
 * but a new map replaces the one before.
 */
import { useNotifier } from '../../container/react.ts';
import { mapArt, mapName } from '../../contests/rules/maps.ts';
import type { TierEnum } from '../../models/contestConfig.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { Choice } from '../../ui/controls/Choice.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import { useTap } from '../../ui/controls/useTap.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { CreateTournamentSupportedMap } from '../customTournamentInfo.ts';
import { customTournamentInfoNotifierProvider } from '../data/draft.ts';
import { useChange, useDraft, useFault } from '../data/draftFields.ts';
import { NAME_LENGTH } from '../rules/limits.ts';
import { TIERS } from '../rules/steps.ts';
import css from './GameStep.module.css';
import { StepBar } from './StepBar.tsx';
import { StepSection } from './StepSection.tsx';

/** The tournament's name, the players' tiers, and the map. */
export const GameStep = () => (
  <Board className={css.board}>
    <StepBar step="game" />
    <TournamentName />
    <TierSelection />
    <MapSelection />
  </Board>
);

/**
 * Keeps the letters a to z in both cases, digits and spaces, and drops the rest: "Cup-final #1"
 * becomes "Cupfinal 1". Accented letters and other scripts are dropped too. Spaces at the ends
 * stay.
 */
const keepAllowedSigns = (name: string) => name.replace(/[^\da-z ]/gi, '');

function TournamentName() {
  const say = useText();
  const change = useChange('name');
  const name = useDraft(({ tournamentName }) => tournamentName);
  const { fault, isTouched, id } = useFault('name');
  return (
    <StepSection title={say('custom.name')} field="name">
      <AppTextFormField
        name={say.plain('custom.name')}
        hint={say.plain('custom.enterName')}
        value={name}
        format={keepAllowedSigns}
        maxLength={NAME_LENGTH}
        keyboard="name"
        isWrong={isTouched && fault !== undefined}
        faultId={id}
        suffix={<Glyph name="edit" />}
        onDone={leaveField}
        onChange={(tournamentName) => change({ tournamentName })}
      />
    </StepSection>
  );
}

/**
 * Each capital becomes an underscore and a small letter, so "aceMaster" gives
 * "custom/ace_master.svg". The cast keeps the compiler from checking that such a picture exists,
 * so a new tier needs a picture with exactly that name.
 */
const pictureOf = (tier: TierEnum) =>
  `custom/${tier.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)}.svg` as PictureName;

/** "aceMaster" → "Ace Master". The game's terms are not translated. */
const nameOf = (tier: TierEnum) =>
  tier.replace(/^[a-z]/, (letter) => letter.toUpperCase()).replace(/(?<=[a-z])[A-Z]/g, ' $&');

function TierSelection() {
  const say = useText();
  const change = useChange('tiers');
  const chosen = useDraft(({ supportedTiers }) => supportedTiers);
  // Filters TIERS instead of changing the chosen list, so the result has the order of TIERS
  // whatever the order of the taps. A tier stays if exactly one thing is true: it was chosen, or
  // it is the one tapped. With the first and third on, a tap on the second gives all three, and
  // another tap on the third leaves the first two. Switching off the last one gives an empty list.
  const toggle = (tier: TierEnum) =>
    change({ supportedTiers: TIERS.filter((one) => chosen.includes(one) !== (one === tier)) });
  return (
    <StepSection title={say('custom.tiers')} field="tiers">
      <div className={css.tiers}>
        {TIERS.map((tier) => (
          <Tier key={tier} tier={tier} isOn={chosen.includes(tier)} onTap={() => toggle(tier)} />
        ))}
      </div>
    </StepSection>
  );
}

/**
 * A switch of its own, not one choice out of several, so aria-pressed carries its state. The plain
 * surface marks a tier that is off.
 */
function Tier({ tier, isOn, onTap }: { tier: TierEnum; isOn: boolean; onTap: () => void }) {
  const tap = useTap({ onTap });
  return (
    <button
      type="button"
      aria-pressed={isOn}
      className={classes(surface.key, !isOn && surface.plain, css.tier)}
      {...tap}
    >
      <span className={surface.face}>
        <Picture name={pictureOf(tier)} className={css.badge} />
        {nameOf(tier)}
      </span>
    </button>
  );
}

function MapSelection() {
  const say = useText();
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  // One value is chosen at a time, so the section is a radiogroup. The same comparison with this
  // value sets the surface, the check mark and isChosen, which keeps the three in agreement.
  const chosen = useDraft(({ supportedMap }) => supportedMap);
  return (
    <StepSection
      role="radiogroup"
      title={say('custom.map')}
      value={<span className={text.bold}>{mapName(chosen)}</span>}
    >
      <div className={css.maps}>
        {CreateTournamentSupportedMap.members.map((map) => (
          <Choice
            key={map}
            isChosen={map === chosen}
            className={classes(surface.key, map !== chosen && surface.plain, css.map)}
            button="mapForCustomTournament"
            properties={{ map }}
            onTap={() => draft.change({ supportedMap: map })}
          >
            <span className={surface.face}>
              <span className={css.land}>
                <Picture name={mapArt(map).card} />
              </span>
              {mapName(map)}
              {map === chosen && <Glyph name="check" />}
            </span>
          </Choice>
        ))}
      </div>
    </StepSection>
  );
}
