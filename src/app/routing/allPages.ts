/*
 * Merges the page rows of the features into one table, through which routing finds rows, addresses
 * and places. The type of the same object fills in `Pages`, so the compiler knows exactly the rows
 * that exist at run time.
 */
import { authPages } from '../../auth/pages.ts';
import { contestPages } from '../../contests/pages.ts';
import { customPages } from '../../custom/pages.ts';
import { fairplayPages } from '../../fairplay/pages.ts';
import { homePages } from '../../home/pages.ts';
import { createPageTable } from '../../navigation/pageTable.ts';
import { referralPages } from '../../referral/pages.ts';
import { rewardsPages } from '../../rewards/pages.ts';
import { staffPages } from '../../staff/pages.ts';
import { twistPages } from '../../twist/pages.ts';
import { updatePages } from '../../updates/pages.ts';
import { userPages } from '../../user/pages.ts';
import { walletPages } from '../../wallet/pages.ts';
import { appPages } from './pages.ts';

/**
 * A later spread silently replaces an earlier row with the same name, so names must be unique
 * across features.
 */
const all = {
  ...appPages,
  ...updatePages,
  ...authPages,
  ...contestPages,
  ...customPages,
  ...fairplayPages,
  ...homePages,
  ...referralPages,
  ...rewardsPages,
  ...staffPages,
  ...twistPages,
  ...userPages,
  ...walletPages,
};
/**
 * An interface cannot extend `typeof all` directly, hence the alias.
 */
type AllPages = typeof all;

declare module '../../navigation/pages.ts' {
  // This tells the compiler every page and its parameters, for calls such as `navigation.push`.
  interface Pages extends AllPages {}
}

/** Every page of the app. */
export const pages = createPageTable(all);
