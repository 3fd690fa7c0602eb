/*
 * Joins the texts of the separate areas into the one object that the app reads them from. The
 * types do most of the work: they look for keys that stand in more than one area and turn such a
 * clash into a compile error, since at run time the later area would silently win. A new area has
 * to be imported and added to the list given to `merge`.
 */
import { cartAndDates } from './common/cartAndDates';
import { contactAndLimits } from './common/contactAndLimits';
import { keno } from './common/keno';
import { labels } from './common/labels';
import { myTicketsAndDevices } from './common/myTicketsAndDevices';
import { pageTitles } from './common/pageTitles';
import { paymentsAndUpdates } from './common/paymentsAndUpdates';
import { pickGamesAndMessages } from './common/pickGamesAndMessages';
import { playslipsAndWallet } from './common/playslipsAndWallet';
import { ratingAndPurchase } from './common/ratingAndPurchase';
import { registration } from './common/registration';
import { rewardsAndGroups } from './common/rewardsAndGroups';
import { secondChance } from './common/secondChance';
import { settingsAndConsents } from './common/settingsAndConsents';
import { signIn } from './common/signIn';
import { ticketChecking } from './common/ticketChecking';
import { vouchersAndRetailers } from './common/vouchersAndRetailers';
import { winningNumbersAndMenu } from './common/winningNumbersAndMenu';

/**
 * The condition is always true and serves to take a union apart. `keyof` of a whole union would
 * give only the keys that all its members share; this way the keys of each member are collected.
 */
type KeysOf<Area> = Area extends unknown ? keyof Area & string : never;

/**
 * Compares the first area with all later ones and then goes on with the rest. For areas with the
 * keys a and b, b and c, and c, it gives b from the first step and c from the second; without a
 * clash it ends as `never`.
 */
type KeysInTwo<Areas> = Areas extends [infer First, ...infer Rest]
  ? (KeysOf<First> & KeysOf<Rest[number]>) | KeysInTwo<Rest>
  : never;

/**
 * Intersects the areas one by one. It ends in `unknown` because that adds nothing to an
 * intersection.
 */
type Together<Areas> = Areas extends [infer First, ...infer Rest] ? First & Together<Rest> : unknown;

/** A key that stands in two areas does not compile; the error names it. */
function merge<Areas extends object[]>(
  areas: [...Areas] & ([KeysInTwo<Areas>] extends [never] ? unknown : { inTwoAreas: KeysInTwo<Areas> }),
): Together<Areas> {
  // Copying into a new object keeps a write to a top-level key out of the area it came from.
  // Nested groups are not copied and stay shared with their area. The result is untyped here, so
  // the declared return type is what gives callers the keys.
  return Object.assign({}, ...areas);
}

/** Every text of the app that belongs to no single game, by key. Content overrides write into it. */
export const common = merge([
  pageTitles,
  labels,
  ticketChecking,
  signIn,
  winningNumbersAndMenu,
  contactAndLimits,
  registration,
  paymentsAndUpdates,
  cartAndDates,
  vouchersAndRetailers,
  playslipsAndWallet,
  keno,
  pickGamesAndMessages,
  secondChance,
  ratingAndPurchase,
  myTicketsAndDevices,
  rewardsAndGroups,
  settingsAndConsents,
  { zzz: 'LAST MESSAGE - DO NOT REMOVE' },
]);
