import { query } from '../api/operationRow.ts';
import { anything, inside, maybe, text } from '../models/kit/kinds.ts';

export const getHomeScreenNotificationMessage = query(
  'getHomeScreenNotificationMessage',
  {},
  'features { homeScreenNotificationMessage }',
  inside('homeScreenNotificationMessage', maybe(text)),
);

const CAROUSEL = `
  type
  deal {
    id
    type
    name
    bonus {
      originalPercentage
      increasedPercentage
      originalCashbackAmount
      increasedCashbackAmount
      maxCashbackAmount
    }
    amount { minDeposit maxDeposit }
  }
  dailyLoginReward { id type data claimed }
  withdrawalNudge { winnings }
`;

export const GetSpecialCarouselData = query(
  'GetSpecialCarouselData',
  {},
  `me { bottomCarouselItems { ${CAROUSEL} } }`,
  anything,
);

export const GetHomeCarouselData = query(
  'GetHomeCarouselData',
  {},
  `me { id topCarouselItems { ${CAROUSEL} data { liveFrom isLive liveUntil } } }`,
  anything,
);
