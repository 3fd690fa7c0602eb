/*
 * Builds the scratcher page from the catalogue by putting a strip of new games on top. The strip
 * starts with placeholders and is filled after the catalogue has loaded, from the same items, so
 * the games are requested once.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';
import { NewGameCardsTmpl, NewGamesTmpl } from '../templates/NewGamesTmpl';
import { newGamesAmong } from '../utils/newGames';
import { InstantTicketCatalogView } from './InstantTicketCatalogView';

/** The page of the scratchers: the new ones, then all that the lottery has not taken back. */
export class InstantTicketHomeWithCatalog extends InstantTicketCatalogView {
  override panelSettings = { showNav: true };

  override get title() {
    return common.scratchGames;
  }

  override getHead() {
    return NewGamesTmpl();
  }

  override async itemProvider() {
    const { model } = await quietly(() => externalservicemanager.getInstantTicket());
    return quietly(() => model.getFilteredCollection());
  }

  /**
   * The base call has to finish first, since it loads the items. If they are missing, or none is
   * new, the strip is emptied and its section hidden.
   */
  override async handlePageChange() {
    await super.handlePageChange();
    const games = this.items && (await this.during(newGamesAmong(this.items)));
    this.$('[data-qb="new-games"]').prop('hidden', !games?.length);
    setHtml(this.$('[data-qb="new-games-list"]'), NewGameCardsTmpl(games?.map((game) => this.cardOf(game)) ?? []));
  }
}
