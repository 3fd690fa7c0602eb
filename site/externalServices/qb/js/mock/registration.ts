/*
 * Builds a player from a registration form, later raises a light account to a full one, and hands
 * out welcome points. A new player starts with the gift stored unpaid in `parts`; no timer runs,
 * so it is paid only when `giveWelcomePoints` is called after the due time. A mailing address
 * decides both level and access at registration, while `upgrade` goes by the level that the merged
 * profile ends up with.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { UpgradeRecord } from 'site/externalServices/qb/js/models/UpgradePlayerModel';
import demoPerson from './api/v2/players/self/personal-info/default.json';
import demoProfile from './api/v2/players/self/profile/default.json';
import { credit } from './buying';
import { accountWith, type DemoPerson, type DemoPlayer, players } from './DemoPlayers';
import { merge } from './merge';

const personOf = (form: URLSearchParams): DemoPerson => {
  // An empty field counts as not given: undefined, not ''.
  const field = (name: string) => form.get(name) || undefined;
  // "07/04/1990" gives 7, 4 and 1990; the month is lowered by one below because `Date.UTC` counts
  // from 0. An empty date gives only [0], so the year is undefined and the date of birth null.
  const [month, day, year] = (form.get('DateofBirth') ?? '').split('/').map(Number);
  const address = (type: string) => ({
    type,
    address1: field('MailingAddress'),
    city: field('MailingCity'),
    state: field('MailingState'),
    postalCode: field('MailingZip'),
    isoCountryCode: 'US',
  });
  return {
    firstName: field('Firstname'),
    middleName: field('Middlename'),
    lastName: field('Lastname'),
    gender: field('Gender'),
    dateOfBirth: year ? Date.UTC(year, Number(month) - 1, day) : null,
    ...(field('MailingAddress') && { addresses: { MAILING: address('MAILING'), BILLING: address('BILLING') } }),
    phones: { HOME: { type: 'HOME', number: field('Phonenumber') ?? null } },
    emails: { PERSONAL: { type: 'PERSONAL', address: field('Username'), verified: true } },
    passwordHints: demoPerson.passwordHints,
  };
};

/**
 * Milliseconds from registration until the gift is due.
 */
const giftTime = 3000;
/** Of whom has not got the points for a new account yet. */
interface Newcomer {
  welcomePoints?: { points: number; due: number };
}

/** New players get points a little after they have registered. */
export const giveWelcomePoints = (player: DemoPlayer) => {
  const { parts } = player;
  const { welcomePoints: gift } = parts as Newcomer;
  if (!gift || gift.due > Date.now()) return;
  // The gift is removed once credited, and then saved, so that a later call finds none and cannot
  // pay twice.
  credit({ amount: gift.points, inPoints: true, type: 'EARNED', comment: 'Welcome points' }, player);
  delete parts.welcomePoints;
  players.save();
};

/** A player as they start on the built-in platform: no money, no history. Who gave no address has the light level. */
export const registeredPlayer = (form: URLSearchParams): DemoPlayer => {
  const isFull = Boolean(form.get('MailingAddress'));
  const now = Date.now();
  return {
    id: crypto.randomUUID(),
    profile: {
      ...demoProfile,
      userName: form.get('Username') ?? '',
      registrationLevel: isFull ? mobileconfig.fullRegistrationLevel : mobileconfig.lightRegistrationLevel,
      registrationDate: now,
      termsAndConditionsId: now,
      acceptTermsAndConditions: true,
      acceptedTermsAndConditionsDate: now,
    },
    personalInfo: personOf(form),
    account: accountWith(0),
    access: isFull ? {} : { draw_games: false, favorites: false },
    parts: { welcomePoints: { points: 100, due: now + giftTime } } satisfies Newcomer,
    since: now,
  };
};

/** What a player adds to become a full one; the user name stays. */
export const upgrade = (
  player: DemoPlayer,
  { personalInfo, profile, nonpublicPersonalInfo }: Partial<UpgradeRecord>,
) => {
  // Taken out so that the merge cannot change it.
  const { userName, ...changes } = profile ?? {};
  merge(player.profile, changes);
  merge(player.personalInfo, { ...personalInfo, dateOfBirth: nonpublicPersonalInfo?.dateOfBirth });
  // Has to follow the merge, which may have brought the new level. Without the two entries, access
  // is as for somebody who registered with an address.
  if (player.profile.registrationLevel === mobileconfig.fullRegistrationLevel) {
    delete player.access.draw_games;
    delete player.access.favorites;
  }
};
