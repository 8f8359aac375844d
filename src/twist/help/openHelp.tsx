/*
 * Turns a topic into a help panel and pushes it as a side panel, with the caller's sound in place
 * of the topic's own if one is given.
 */
import type { Navigation } from '../../navigation/navigation.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { HelpPanel } from './HelpPanel.tsx';
import { type HelpTopic, helpTopics } from './helpTopics.ts';

export interface HelpOptions {
  readonly topic: HelpTopic;
  /** Instead of the topic's own. */
  readonly sound?: SoundEvent | undefined;
  /** Of the cards, only the last one. */
  readonly isShort?: boolean;
  /** The panel closes then. */
  readonly until?: AbortSignal | undefined;
}

export function openHelp(navigation: Navigation, { topic, sound, isShort, until }: HelpOptions): void {
  // The topic's sound is renamed, as the option of the same name would clash with it.
  const { cards, sound: own } = helpTopics[topic];
  navigation.push(
    'sideReveal',
    {},
    {
      widget: <HelpPanel cards={isShort ? cards.slice(-1) : cards} sound={sound ?? own} />,
      aspectRatio: 851 / 893,
      until,
    },
  );
}
