/*
 * Draws the examples of a piece amid the app's own container, stage, texts and messages, with
 * platform, layers and navigation replaced for the gallery. Piece and state are read once, and
 * view has the container, config and texts ready before it returns anything to draw. After that
 * States follows the switches in the hash without a reload, and passes them on to the examples,
 * the root element's style and the style sheets.
 */
import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { override } from '../container/container.ts';
import { ContainerScope } from '../container/react.ts';
import { layersProvider } from '../navigation/layers.ts';
import { navigationProvider } from '../navigation/navigation.ts';
import { platformProvider } from '../platform/platform.ts';
import { platform } from '../platform/sandbox/platform.ts';
import { deviceIdProvider, engineTypeProvider, packageInfoProvider } from '../services/config/appInfo.ts';
import { loadRemoteConfig, remoteConfigServiceProvider } from '../services/config/config.ts';
import { startLocalization } from '../services/language/localization.ts';
import { loadTranslation } from '../services/language/translations.ts';
import { errorReporterProvider } from '../services/log/errorReporter.ts';
import { createAppContainer } from '../services/session/appContainer.ts';
import { loadPreferences, preferencesServiceProvider } from '../services/storage/preferences.ts';
import type { Examples, Switches } from '../ui/examples.ts';
import { Messages } from '../ui/layers/Messages.tsx';
import { Stage } from '../ui/Stage.tsx';
import text from '../ui/text/text.module.css';
import { WithTexts } from '../ui/text/useText.tsx';
import { onHashChange, readPlace, readSwitches } from './address.ts';
import css from './frame.module.css';
import { GalleryLayers, galleryLayers } from './GalleryLayers.tsx';
import { galleryNavigation } from './galleryNavigation.ts';
import { drawnOneAtATime, pieces } from './pieces.ts';

const LONG_HINDI_TEXT = 'आगे बढ़ने पर मैं नियम और शर्तें मानता हूँ';

/** The insets for the phone's bars and camera hole. */
const BARS = { top: 32, right: 0, bottom: 48, left: 40 };

/** Draws a piece, or one state of it, in a phone as large as the window. */
export async function view(): Promise<ReactNode> {
  const { piece, state } = readPlace();
  // Follows the shape of the window: 915 by 412 is landscape, 412 by 915 is portrait, and so is a
  // square.
  await platform.orientation.allow(innerWidth > innerHeight ? 'landscape' : 'portrait');
  const container = createAppContainer([
    override(platformProvider, platform),
    override(preferencesServiceProvider, await loadPreferences(platform.preferences)),
    override(packageInfoProvider, await platform.device.packageInfo()),
    override(deviceIdProvider, 'gallery'),
    override(engineTypeProvider, 'app'),
    override(layersProvider, galleryLayers),
    override(navigationProvider, galleryNavigation),
  ]);
  // Loading the config needs the reporter, which comes out of the container. So the config cannot
  // be among the overrides above, and is set on its notifier once it has loaded.
  const errors = container.read(errorReporterProvider);
  const config = await loadRemoteConfig(platform.remoteConfig, errors);
  container.notifier(remoteConfigServiceProvider).state = config;
  // Pieces from everywhere, not only from the first pages.
  await loadTranslation('en-US');
  await Promise.all([startLocalization(container), loadTranslation('en-US')]);
  // A piece that is not in the map gives no examples, and the stage is drawn without sections.
  const examples = (await pieces.get(piece)?.()) ?? {};
  // A state in the address goes first. Without one, a piece from drawnOneAtATime shows its first
  // state alone, and any other piece shows them all, as only stays undefined.
  const only = state || (drawnOneAtATime.has(piece) ? Object.keys(examples)[0] : undefined);
  return (
    <ContainerScope container={container}>
      <Stage>
        <WithTexts>
          <GalleryLayers>
            <States examples={examples} only={only} />
          </GalleryLayers>
          <Messages />
        </WithTexts>
      </Stage>
    </ContainerScope>
  );
}

function States({ examples, only }: { examples: Examples; only: string | undefined }) {
  // The snapshot is the string and not the result of readSwitches, which is a new object at every
  // call: React would take that for a change each time and render without end.
  const hash = useSyncExternalStore(onHashChange, () => location.hash);
  const { hindi, keyboard, bars, still, open, ...rest } = readSwitches();
  // With hindi on, every text that an example passes through words becomes the same long sentence.
  // The switches handled here are taken out above; busy, disabled, empty, failed and time reach
  // the examples in rest.
  const switches: Switches = { ...rest, words: (english) => (hindi ? LONG_HINDI_TEXT : english) };
  // This and the properties below are set during the render, before draw is called for any
  // example.
  reduceMotion(still);
  const { style } = document.documentElement;
  // Written when the switch is off as well, so that turning it off takes back what was set. With
  // bars on, --safe-top is 32px, and without it 0px.
  style.setProperty('--keyboard', keyboard ? '45vh' : '0px');
  for (const [edge, width] of Object.entries(BARS)) {
    style.setProperty(`--safe-${edge}`, bars ? `${width}px` : '0px');
  }
  // With the switch "open", a state that is shown alone opens its popup.
  useEffect(() => {
    // Waits for an effect because the button must be in the document first. It clicks again only
    // when open or only changes, so moving the time does not press the button a second time.
    if (open && only) document.querySelector<HTMLElement>('#stage section button')?.click();
  }, [open, only]);
  const shown = Object.entries(examples).filter(([name]) => !only || name === only);
  return (
    <div className={css.states} data-switches={hash}>
      {shown.map(([name, draw]) => (
        <section key={name} aria-label={name}>
          {!only && <h2 className={text.small}>{name}</h2>}
          {draw(switches)}
        </section>
      ))}
    </div>
  );
}

/** Applies the styles for reduced motion, whatever the browser's setting. */
function reduceMotion(isStill: boolean): void {
  // With still on, the rules apply everywhere; with it off, they get their own condition back and
  // the browser's setting decides.
  const wanted = isStill ? 'all' : '(prefers-reduced-motion: reduce)';
  for (const sheet of document.styleSheets) {
    // Browsers refuse to give the rules of a sheet from another origin and throw here, so the
    // sheets must be readable to the page.
    for (const rule of sheet.cssRules) {
      if (!(rule instanceof CSSMediaRule)) continue;
      // Looks for both texts, because an earlier call may have rewritten the rule: after still it
      // reads "all", and must be found under that to be turned back.
      const isOurs =
        rule.media.mediaText === '(prefers-reduced-motion: reduce)' || rule.media.mediaText === 'all';
      if (isOurs) rule.media.mediaText = wanted;
    }
  }
}
