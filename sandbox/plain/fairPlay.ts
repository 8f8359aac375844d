import type { Part } from '../part.ts';

export const fairPlay: Part = {
  queries: {
    getReportReasonsV2: () => [
      { slug: 'Head start', reason: 'head_start' },
      { slug: 'Hacking', reason: 'hacking' },
      { slug: 'Fake gameplay', reason: 'fake_game_play' },
      { slug: 'Wrong map', reason: 'wrong_contest_map' },
      { slug: 'De-ranking', reason: 'de_ranking' },
      { slug: 'Wrong rank', reason: 'wrong_rank' },
      { slug: 'Friends lobby', reason: 'friends_lobby' },
    ],
    getUserReportsWithReviewCase: () => [
      { reportedId: '1002', possibleReviewCase: { verdict: 'bad' } },
      { reportedId: '1003', possibleReviewCase: null },
    ],
  },
  mutations: { reportCashBattleUser: () => true },
};
