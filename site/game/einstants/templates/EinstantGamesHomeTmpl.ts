/*
 * Draws the lobby of the instant games from one `Lobby` record, or grey shapes while there is
 * none. `Games` decides which sections appear and in what order, and the section templates leave
 * themselves out when they lack data. Tiles and the winner's button refer to a game by its
 * position in `games`, so the code that handles a tap must look it up in that same list, in the
 * same order.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import type { Lobby } from '../utils/readLobby';
import { GamePictureTmpl, GameTileTmpl, topPrizeOf } from './GameTileTmpl';
import { WagerTileTmpl } from './WagerTileTmpl';

const Featured = (games: readonly EinstantRevealSummary[]) => {
  const mark = html`<span class="instant-tile__mark">${icon('star')} ${common.featured}</span> `;
  // A limit of 0 or none at all means no limit: of 12 games, a limit of 5 shows five and 0 shows
  // all twelve. The cut is taken from the front, so the index of a slide is still the game's place
  // in the full list.
  const shown = games.slice(0, mobileconfig.maxEinstantsInLobbyCarousel || games.length);
  const slides = shown.map((game, index) => GameTileTmpl(game, index, html`${mark}${topPrizeOf(game)}`));
  return CarouselTmpl({ slides, label: common.featured });
};

const AllGames = () =>
  html`<a href="#game/einstants/catalog" class="btn btn--light btn--block">${common.seeAllGames}</a>`;

const Section = (title: string, sign: IconName, body: Markup, link?: Markup) => html`
  <section>
    <div class="section-head"><h2 class="section-head__title">${icon(sign)} ${title}</h2>${link}</div>
    ${body}
  </section>`;

const Strip = (tiles: readonly Markup[]) => html`<div class="strip">${tiles}</div>`;

/**
 * Has four outcomes: an invitation to sign in, nothing while the purchases are unknown, a hint
 * when there are none, or a strip of tiles.
 */
const Purchased = ({ isPlayer, purchased }: Lobby) => {
  const section = (body: Markup, link?: Markup) => Section(common.myPurhchasedGames, 'play', body, link);
  if (!isPlayer) {
    return section(html`
      <div class="card">
        <p class="card__text">${common.youNeedToBeLoggedInToSeeGames}</p>
        <button type="button" class="btn btn--light btn--block" data-qb-selector="login">${common.loginRegister}</button>
      </div>`);
  }
  // Undefined is not the same as empty: only a list that is there and empty may say that the
  // player has no games.
  if (!purchased) return undefined;
  if (!purchased.length) {
    return section(html`<div class="card"><p class="card__text">${common.youDontHaveAnyGames}</p>${AllGames()}</div>`);
  }
  return section(
    Strip(purchased.map((wager) => WagerTileTmpl('unattempted-game', wager))),
    html`<a class="section-head__link" href="#game/einstants/purchased">${common.viewAll} ${icon('chevron-right')}</a>`,
  );
};

/** Those that are still on sale: a tap opens them. */
const RecentlyPlayed = ({ games, recentlyPlayed = [] }: Lobby) => {
  const tiles = recentlyPlayed.flatMap((wager) => {
    // A game that is no longer on sale gives -1, and `games[-1]` is undefined, so its tile is
    // dropped. The place in `games`, not the one in this strip, goes to the tile.
    const index = placeOf(games, wager.get('revealId'));
    const game = games[index];
    return game ? [GameTileTmpl(game, index)] : [];
  });
  return tiles.length > 0 && Section(common.recentlyPlayed, 'hourglass', Strip(tiles));
};

/**
 * Both a missing and an empty list leave the section out, without a hint in its place.
 */
const Unfinished = ({ unfinished = [] }: Lobby) =>
  unfinished.length > 0 &&
  Section(
    common.unfinishedGames,
    'hourglass',
    Strip(unfinished.map((wager) => WagerTileTmpl('unfinished-game', wager))),
  );

/**
 * Carries the id of the game's reveal, unlike the winner's button, which carries a position in the
 * list.
 */
const Reminder = (revealId: number | '') => html`
  <section class="card card--gold">
    <h2 class="card__title">${common.youHaveUnfinishedGame} :)</h2>
    <p>${common.youNeedTofinishYourGame}</p>
    <button type="button" class="btn btn--gold btn--block" data-qb-selector="unfinished-game" data-reveal-id="${revealId}">${common.letsGo}</button>
  </section>`;

const Winner = ({ games, winner }: Lobby) => {
  const { playerDTO, wagerDTO } = winner ?? {};
  // Without both the player and the wager there is nothing to announce.
  if (!playerDTO || !wagerDTO) return undefined;
  // A winning game that is not in the list is still announced, but gets no button, since there
  // would be no place to point at.
  const index = placeOf(games, wagerDTO.revealId);
  return html`
    <section class="card instant-winner">
      <h2 class="card__title">${common.recentWinners}</h2>
      ${GamePictureTmpl(wagerDTO)}
      <p><b>${playerDTO.nickName}</b> ${common.justWon} <b>${dollars(wagerDTO.prizeValue ?? 0)}</b></p>
      ${index >= 0 && html`<button type="button" class="btn btn--primary" data-qb-selector="game" data-index="${index}">${common.PLAY}</button>`}
    </section>`;
};

/**
 * Ids are turned into numbers first because `lastIndexOf` compares strictly: '7' would not match
 * 7. When an id occurs twice the later place wins, so ids 7, 9, 7 give 2 for 7. A missing, empty
 * or zero id gives -1.
 */
const placeOf = (games: readonly EinstantRevealSummary[], id?: number | '') =>
  id ? games.map((game) => Number(game.get('id'))).lastIndexOf(id) : -1;

const Shape = () => html`
  <span class="skeleton instant-tile--loading"></span>
  <span class="skeleton skeleton--card"></span>`;

/**
 * A problem replaces only the carousel; the link to the catalog and the other sections are still
 * drawn.
 */
const Games = (lobby: Lobby) => {
  const { games, problem, unfinished } = lobby;
  const isSeveral = mobileconfig.multipleEinstantsCheckout;
  // Only the first unfinished game matters here. Without checkout of several games it takes the
  // winner's place as a reminder; otherwise the unfinished ones have a strip of their own and the
  // winner stays.
  const open = unfinished?.[0];
  return html`
    ${problem === undefined ? games.length > 0 && Featured(games) : FailedTmpl(problem)}
    ${AllGames()}
    ${isSeveral && Purchased(lobby)}
    ${RecentlyPlayed(lobby)}
    ${isSeveral && Unfinished(lobby)}
    ${open && !isSeveral ? Reminder(open.get('revealId')) : Winner(lobby)}`;
};

/**
 * The title is drawn in both states, so it stays put when the lobby arrives.
 */
export const EinstantGamesHomeTmpl = (lobby?: Lobby) => html`
  <div class="page">
    <h1 class="page__title">${common.instantWinGames}</h1>
    ${lobby ? Games(lobby) : Shape()}
  </div>`;
