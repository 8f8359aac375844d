import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';

interface Congratulation {
  readonly picture: PictureName;
  readonly line: TextKey;
  /** It cannot stand mirrored on the other side. */
  readonly hasDigits?: boolean;
}

const ON_DAY: Readonly<Record<number, Congratulation>> = {
  14: { picture: 'rewards/popper.svg', line: 'dailyRewards.twoWeeks' },
  21: { picture: 'rewards/flame.svg', line: 'dailyRewards.threeWeeks' },
  28: { picture: 'rewards/hundred.svg', line: 'dailyRewards.wholeMonth', hasDigits: true },
};

const FIRST_WEEK: Congratulation = { picture: 'rewards/party.svg', line: 'dailyRewards.oneWeek' };

export const congratulationPictures: readonly PictureName[] = [FIRST_WEEK, ...Object.values(ON_DAY)].map(
  ({ picture }) => picture,
);

/** What is said when the last day of a week has been collected. */
export const congratulationFor = (day: number): Congratulation => ON_DAY[day] ?? FIRST_WEEK;
