import type { TextKey } from '../../services/localization.ts';
import type { SoundEvent } from '../../services/soundFiles.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { showModeNames, showModes } from '../stage/showModes.ts';

export interface HelpCardRow {
  readonly title: TextKey;
  readonly picture: PictureName;
  readonly lines: readonly TextKey[];
  readonly note?: TextKey;
}

interface HelpTopicRow {
  /** The cards, read aloud. */
  readonly sound: SoundEvent;
  readonly cards: readonly HelpCardRow[];
}

/** What the show explains of itself. */
export const helpTopics = {
  modes: {
    sound: 'helpHome',
    cards: showModeNames.map((mode) => {
      const { name, picture, about } = showModes[mode];
      return { title: name, picture, lines: [about] };
    }),
  },
  tournaments: {
    sound: 'helpTournamentList',
    cards: [
      {
        title: 'twist.helpCards.work',
        picture: 'twist_tournaments/how_twist_tournament_work.webp',
        lines: [
          'twist.helpCards.workTime',
          'twist.helpCards.workRounds',
          'twist.helpCards.workSame',
          'twist.helpCards.workCash',
        ],
      },
      {
        title: 'twist.helpCards.chosen',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: ['twist.helpCards.chosenAll', 'twist.helpCards.chosenWeight', 'twist.helpCards.chosenRandom'],
      },
      {
        title: 'twist.helpCards.like',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: ['twist.helpCards.likeQuick', 'twist.helpCards.likeChild', 'twist.helpCards.likeTry'],
      },
    ],
  },
  games: {
    sound: 'helpPractice',
    cards: [
      {
        title: 'twist.helpCards.these',
        picture: 'twist_tournaments/what_are_these_games.webp',
        lines: ['twist.helpCards.theseAll', 'twist.helpCards.theseFree', 'twist.helpCards.theseFind'],
      },
      {
        title: 'twist.helpCards.inShow',
        picture: 'twist_tournaments/how_are_game_chosen_in_tournament.webp',
        lines: ['twist.helpCards.inShowAll', 'twist.helpCards.inShowMost'],
      },
    ],
  },
  choice: {
    sound: 'helpGamePreference',
    cards: [
      {
        title: 'twist.helpCards.matters',
        picture: 'twist_tournaments/how_are_game_choosen.webp',
        lines: [
          'twist.helpCards.mattersFour',
          'twist.helpCards.mattersChance',
          'twist.helpCards.mattersOdds',
        ],
      },
      {
        title: 'twist.helpCards.based',
        picture: 'twist_tournaments/new_matchmaking.webp',
        lines: ['twist.helpCards.basedAll', 'twist.helpCards.basedWeight', 'twist.helpCards.chosenRandom'],
        note: 'twist.helpCards.basedNote',
      },
    ],
  },
} as const satisfies Readonly<Record<string, HelpTopicRow>>;

export type HelpTopic = keyof typeof helpTopics;
