/*
 * Reads single instant games, buys or tries them, and lists the player's wagers and the last
 * winner. Addresses and headers come from the shared request helpers, which look up the token for
 * each request. The wager lists share one reader that turns visitors away first. Reading the
 * unfinished wagers also updates the suspended flag in RevealManager before the list is handed
 * over.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRecentWinnersCollection } from 'site/externalServices/qb/js/models/EinstantRecentWinnersCollection';
import { type EinstantGame, EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { EinstantWagersCollection } from 'site/externalServices/qb/js/models/EinstantWagersCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { oauthservicemanager } from 'site/externalServices/qb/js/utils/OAuthServiceManagerProxy';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, withDeviceRisk, writePurchase } from 'site/externalServices/qb/js/utils/request';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { common } from 'site/nls/i18n';
import { einstantHeaders, einstantUrl } from './einstantRequest';

const getGames = 'ERROR.KTS.Einstants.getEinstants';
const placeWager = 'ERROR.KTS.DrawGames.Wagers.placeWager';
const { buildUrl } = ExternalServiceUrlBuilder;

/** By number or name, as the platform's requests have it. */
const gameSystemOf = ({ gameSystem }: EinstantGame) => {
  const known: Record<string, string | undefined> = { 1: 'drn', 2: 'rgs' };
  // '2' gives 'rgs' and 'DRN' gives 'drn'. Null or an empty name gives '', which einstantHeaders
  // still sends, as it drops the header only for undefined.
  return gameSystem ? (known[gameSystem] ?? gameSystem.toLowerCase()) : '';
};

/** Wagers of the signed-in player; a visitor has none, and is not asked for. */
const readWagers = async (query: Record<string, string | boolean>) => {
  // Both conditions must hold, a player who is not anonymous and a completed sign-in to the games;
  // otherwise this throws before any wager request goes out.
  const { lastLoginAnonymous, isEinstantsOAuthLogged } = await oauthservicemanager.getEinstantsOAuthToken();
  if (lastLoginAnonymous || !isEinstantsOAuthLogged) throw new ServiceError(common.generalError);
  const url = buildUrl(
    einstantUrl('wager/wager-history'),
    Object.fromEntries(Object.entries(query).map(([name, value]) => [name, String(value)])),
  );
  return read(new EinstantWagersCollection(), 'ERROR.KTS.SYSTEM_ERROR', { url, headers: await einstantHeaders() });
};

/** Unless several can be bought at once, a wager that waits is unfinished and unattempted in one. */
const waiting = (name: 'unfinished-only' | 'unattempted-only') =>
  mobileconfig.multipleEinstantsCheckout ? { [name]: true } : { 'unfinished-only': true, 'unattempted-only': true };

const readGame = async (
  versionId: number | string,
  lotteryGridNumber?: number | null,
  externalId?: string | null,
  includeAll = false,
) => {
  // Grid 12 of version 327 gives reveal/327/12. A grid that is null or 0 adds nothing to the path,
  // and neither does any grid in rgsMode.
  const grid = lotteryGridNumber && !mobileconfig.rgsMode ? `/${lotteryGridNumber}` : '';
  const ofMaker = { channel: 'Mobile', subChannel: 'handheld terminal', currencycode: 'USD', locale: 'en_us' };
  return read<EinstantRevealSummary, EinstantGame>(new EinstantRevealSummary(), getGames, {
    url: `${einstantUrl(`reveal/${versionId}`)}${grid}${includeAll ? '?include-all=true' : ''}`,
    headers: await einstantHeaders(externalId ? 'rgs' : 'drn'),
    ...(externalId && { data: { ...ofMaker, externalId } }),
  });
};

/**
 * Turns a request into a yes or no: any rejection, whatever its cause, counts as no, so callers
 * need no catch.
 */
const isThere = (work: Promise<unknown>) =>
  work.then(
    () => true,
    () => false,
  );

/** A game that is known, but not sold any more, is suspended. Resolves when that is known. */
const checkSuspended = async ({ attributes }: EinstantWagerModel) => {
  const { revealVersionId, lotteryGridNumber } = attributes;
  // The order matters: the lookup with include-all tells whether the game is known at all. If it
  // fails, the flag keeps the false that getEinstanceUnfinishedWagers has set. Only then does the
  // plain lookup, which finds games still sold, decide: found means false, not found means true.
  if (!(await isThere(readGame(revealVersionId, lotteryGridNumber, undefined, true)))) return;
  RevealManager.setSuspendedWO(!(await isThere(readGame(revealVersionId, lotteryGridNumber))));
};

export const EinstantGamesServiceManager = {
  /** All about one game; `versionId` names it. */
  getEinstantResource: (versionId: number | string, lotteryGridNumber?: number | null, externalId?: string | null) =>
    readGame(versionId, lotteryGridNumber, externalId),

  // The game's own system goes into the headers, and isTry picks both the model and the path,
  // wager/try or wager/buy. The reply must confirm the wager: an empty one, or one with the status
  // FAILED, rejects.
  async placeEinstanceWager(game: EinstantGame, isTry: boolean) {
    const wager = EinstantWagerModel.of(game, isTry);
    const headers = await einstantHeaders(gameSystemOf(game));
    const url = einstantUrl(`wager/${isTry ? 'try' : 'buy'}`);
    const options = await withDeviceRisk(wager, placeWager, { url, headers });
    return writePurchase(wager, placeWager, options);
  },

  /** Also finds out whether the first of them is of a game that is no longer sold. */
  async getEinstanceUnfinishedWagers() {
    // Cleared before the list is read, so that the result of an earlier call does not remain when
    // the list is empty, fails to load or starts with an unknown game.
    RevealManager.setSuspendedWO(false);
    const reply = await readWagers(waiting('unfinished-only'));
    const first = reply.model.at(0);
    // Awaited so that the flag is settled once the caller has the list. A failed lookup does not
    // reject the list, since isThere turns it into false.
    if (first) await checkSuspended(first);
    return reply;
  },

  // Without multipleEinstantsCheckout this sends the same query as getEinstanceUnfinishedWagers,
  // with both conditions; with it, only the unattempted wagers are asked for.
  getEinstanceUnattemptedWagers: () => readWagers(waiting('unattempted-only')),

  getInstantRecentPlayedGames: () =>
    readWagers({ 'uniquely-played': true, size: mobileconfig.einstantsRecentGamesCount }),

  /** `model` is the last winner; nothing when there is none. */
  async getRecentWinnersList() {
    const url = buildUrl(einstantUrl('wager/winning-games'), { size: mobileconfig.eInstantsWinnersCount });
    const headers = await einstantHeaders();
    const reply = await read(new EinstantRecentWinnersCollection(), 'ERROR.KTS.SYSTEM_ERROR', { url, headers });
    // Keeps the rest of the reply and replaces the collection by its first entry, which is
    // undefined for an empty list.
    return { ...reply, model: reply.model.at(0) };
  },
};
