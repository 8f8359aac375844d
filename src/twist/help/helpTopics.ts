/*
 * Holds the help texts as plain data: for each topic a sound and the cards that belong to it. The
 * cards about the modes are built from the stage's own table when the module loads, the others are
 * written out here. openHelp looks a topic up by its key and hands the cards to HelpPanel, so a
 * new topic needs nothing but a new entry.
 */
import type { TextKey } from '../../services/language/localization.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { showModeNames, showModes } from '../stage/showModes.ts';

/**
 * Everything here is a key or a picture name, not finished text: the words are looked up when the
 * card is drawn.
 */
export interface HelpCardRow {
  readonly title: TextKey;
  readonly picture: PictureName;
  /**
   * Drawn as a list, in this order.
   */
  readonly lines: readonly TextKey[];
  /**
   * A paragraph below the list. Cards without one leave it out altogether.
   */
  readonly note?: TextKey;
}

interface HelpTopicRow {
  /** The cards, read aloud. */
  readonly sound: SoundEvent;
  /**
   * The order counts: a short help shows just the last card, which for the topic 'choice' is the
   * one titled 'twist.helpCards.based.title'.
   */
  readonly cards: readonly HelpCardRow[];
}

/** What the show explains of itself. */
export const helpTopics = {
  modes: {
    sound: 'helpHome',
    cards: showModeNames.map((mode) => {
      // Name, picture and description come from the mode itself, so a change there changes its
      // card too. Each of these cards has a single line.
      const { name, picture, about } = showModes[mode];
      return { title: name, picture, lines: [about] };
    }),
  },
  tournaments: {
    sound: 'helpTournamentList',
    cards: [
      {
        title: 'twist.helpCards.work.title',
        picture: 'twist_tournaments/how_twist_tournament_work.webp',
        lines: [
          'twist.helpCards.work.time',
          'twist.helpCards.work.rounds',
          'twist.helpCards.work.same',
          'twist.helpCards.work.cash',
        ],
      },
      {
        title: 'twist.helpCards.chosen.title',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: [
          'twist.helpCards.chosen.all',
          'twist.helpCards.chosen.weight',
          'twist.helpCards.chosen.random',
        ],
      },
      {
        title: 'twist.helpCards.like.title',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: ['twist.helpCards.like.quick', 'twist.helpCards.like.child', 'twist.helpCards.like.try'],
      },
    ],
  },
  games: {
    sound: 'helpPractice',
    cards: [
      {
        title: 'twist.helpCards.these.title',
        picture: 'twist_tournaments/what_are_these_games.webp',
        lines: ['twist.helpCards.these.all', 'twist.helpCards.these.free', 'twist.helpCards.these.find'],
      },
      {
        title: 'twist.helpCards.inShow.title',
        picture: 'twist_tournaments/how_are_game_chosen_in_tournament.webp',
        lines: ['twist.helpCards.inShow.all', 'twist.helpCards.inShow.most'],
      },
    ],
  },
  choice: {
    sound: 'helpGamePreference',
    cards: [
      {
        title: 'twist.helpCards.matters.title',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: [
          'twist.helpCards.matters.four',
          'twist.helpCards.matters.chance',
          'twist.helpCards.matters.odds',
        ],
      },
      {
        title: 'twist.helpCards.based.title',
        picture: 'twist_tournaments/new_matchmaking.webp',
        lines: ['twist.helpCards.based.all', 'twist.helpCards.based.weight', 'twist.helpCards.chosen.random'],
        note: 'twist.helpCards.based.note',
      },
    ],
  },
} as const satisfies Readonly<Record<string, HelpTopicRow>>;

/**
 * Follows the entries above. This works because satisfies checks the table but keeps its literal
 * keys; a type annotation with Record would widen them to string.
 */
export type HelpTopic = keyof typeof helpTopics;
