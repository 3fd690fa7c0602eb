/*
 * Draws the bar above the tickets: two toggles, and the panels that they open for the filters and
 * for the notifications. Both panels start hidden. The one for notifications is also empty,
 * because its content has to be requested first.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/catalog-filter.css';
import 'site/skin/my-tickets.css';

const ticketTypes: { value: string; name: string; sign: IconName }[] = [
  { value: 'PAPER', name: 'Paper Tickets', sign: 'ticket' },
  { value: 'DIGITAL', name: 'Digital Tickets', sign: 'smartphone' },
];

/**
 * The panel given here must be the id of an element in the same template, since aria-controls is
 * all that ties a toggle to what it opens.
 */
const Toggle = (panel: string, sign: IconName, text: string) => html`
  <button type="button" class="btn btn--light btn--small catalog-filter__toggle" aria-expanded="false" aria-controls="${panel}">
    ${icon(sign)} ${text}
  </button>`;

/** The game whose tickets are shown. */
export const ChosenGameTmpl = (game?: GameConfig): Markup =>
  game
    ? html`<img class="catalog-filter__picture" src="${gameImage(game)}" alt="${game.displayName}">`
    : html`${[common.AllGames]}`;

/**
 * The checkboxes carry the checked attribute, so resetting the form checks them again. The chosen
 * game is the content of a button and no form field, so a reset leaves it as it is.
 */
export const MyTicketsFilterTmpl = () => html`
  <div class="catalog-filter__bar">
    ${Toggle('ticketFilters', 'sliders-horizontal', common.filter)}
    ${Toggle('ticketNotifications', 'bell', common.winningNotifications)}
  </div>
  <form class="catalog-filter__panel" id="ticketFilters" hidden>
    <fieldset>
      <legend>${common.gameTicketsToBeShown}</legend>
      <button type="button" class="catalog-filter__pill" data-qb-selector="selectGame">${ChosenGameTmpl()}</button>
    </fieldset>
    <fieldset>
      <legend>${common.ticketType}</legend>
      <div class="catalog-filter__pills">
        ${ticketTypes.map(
          ({ value, name, sign }) => html`
            <label class="catalog-filter__pill catalog-filter__pill--icon">
              <input type="checkbox" name="type" value="${value}" checked>${icon(sign)} ${name}
            </label>`,
        )}
      </div>
    </fieldset>
  </form>
  <div class="catalog-filter__panel" id="ticketNotifications" hidden></div>`;
