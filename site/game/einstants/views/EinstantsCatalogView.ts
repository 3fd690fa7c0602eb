/*
 * Shows the instant games on sale with filters, orders and a banner. A change in the filter widget
 * is stored in `EinstantsFilterManager` and the items are drawn again, with
 * `getFilteredCollection` asking the same manager for the list. After a sign-in the banner can
 * offer an unfinished wager, which is kept in `#unfinished` until it is resumed, closed or its
 * player signs out. `#player` ties the answer about such wagers to the sign-in that asked for it,
 * and the purchase flag in `RevealManager` holds the offer back.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { TicketCatalogTmpl } from 'site/js/templates/TicketCatalogTmpl';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { readRecord } from 'site/js/utils/common/records';
import { dclick } from 'site/js/utils/common/taps';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, named } from 'site/js/utils/messages/MessageBus';
import { BaseCatalogView } from 'site/js/views/BaseCatalogView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { CatalogFilterWidget } from 'site/js/widgets/CatalogFilterWidget';
import { common } from 'site/nls/i18n';
import { dynamiccontentwidgetfactory } from 'site/packages/cms/js/DynamicContentWidgetFactory';
import { externalcontentmanager, type Items } from 'site/packages/cms/js/ExternalContentManager';
import { type BannerContent, BannerContentTemplate } from 'site/packages/cms/templates/BannerContentTemplate';
import { config } from '../config';
import { i18n } from '../nls/i18n';
import { GameTileTmpl, topPrizeOf } from '../templates/GameTileTmpl';
import { EinstantImageURLResourceResolver } from '../utils/EinstantImageURLResourceResolver';
import { EinstantsActionManager } from '../utils/EinstantsActionManager';
import { EinstantsCatalogUtils } from '../utils/EinstantsCatalogUtils';
import { EinstantsFilterManager } from '../utils/EinstantsFilterManager';
import { resumeWager } from '../utils/resumeWager';

/**
 * The document names its picture `bannerMedium2X` where the template wants `bannerImage`;
 * `#showCatalogBanner` passes it on under the other name.
 */
type CatalogBanner = Omit<BannerContent, 'bannerImage'> & { bannerMedium2X: string };

/**
 * Only the first item of the document is used.
 */
const bannerOf = ([item]: Items) => readRecord<CatalogBanner>(item, 'bannerMedium2X');

const gamesPerPage = 50;
const banner = '#einstantsCatalogContentBanner';
const route = '#game/einstants/catalog';

/** All instant games on sale. Each visit starts without filters and orders. */
export class EinstantsCatalogView extends BaseCatalogView<EinstantRevealSummary> {
  override readonly i18n = i18n;
  /** Of the player who has signed in here, and who is not buying already. */
  #unfinished?: EinstantWagerModel;
  /** Another one with each sign-in and sign-out. */
  #player = {};

  override events() {
    return {
      'click [data-qb-selector="game"]': this.openGame,
      [`click ${banner} [data-qb-selector="bannerClose"]`]: this.closeBanner,
      [`click ${banner} [data-qb-selector="bannerLink"]`]: dclick(this.finishGame),
    };
  }

  override messageBusEventHandlers() {
    return [
      on(
        EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE,
        named({ greetPlayer: () => inBackground('EinstantsCatalogView', this.offerUnfinishedGame()) }),
      ),
      on(EVENTS.SESSION_LOGOUT_COMPLETE, this.forgetPlayer),
    ];
  }

  override render(): this {
    // Comes before `super.render()`, so that the choices of the last visit are gone by the time
    // the page is drawn.
    EinstantsFilterManager.initialize();
    this.#unfinished = undefined;
    super.render();
    this.imageFadeIn('img');
    // Has to follow `super.render()`, because the place for the banner is part of the template:
    // without that element `#showBanner` shows nothing.
    if (config.showCatalogBanner) this.#showCatalogBanner();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    // Taken back on leaving as well as at sign-out; a flag left over from a purchase that was
    // given up would suppress the offer at a later sign-in.
    RevealManager.setBuyProcessInProgressStatus(false);
  }

  override async itemProvider(): Promise<readonly EinstantRevealSummary[]> {
    const { models } = await EinstantsCatalogUtils.getCatalogItems(true);
    return models;
  }

  override getTemplate() {
    return TicketCatalogTmpl({
      title: common.instantWinGamesCatalog,
      noResults: i18n.filterNoResults,
      head: html`<div id="einstantsCatalogContentBanner"></div>`,
    });
  }

  override itemTemplate(game: EinstantRevealSummary, index: number) {
    return html`<li>${GameTileTmpl(game, index, topPrizeOf(game))}</li>`;
  }

  override renderFilterWidget(el: HTMLElement) {
    // A theme is its own value, while a price is shown by its text and filtered by its amount.
    const { themes, prices, sort } = mobileconfig.einstantsCatalogFilters;
    return new CatalogFilterWidget({
      el,
      groups: [
        { name: 'themes', title: `${common.themes}:`, choices: themes.map((text) => ({ text, value: text })) },
        {
          name: 'price',
          title: `${common.price}:`,
          choices: prices.map(({ text, amount }) => ({ text, value: amount })),
        },
      ],
      orders: sort,
      order: '',
      canClear: true,
      // The manager must have the new choice before the items are drawn, since the list is taken
      // from it. The same goes for the order below.
      onFilter: (chosen) => {
        EinstantsFilterManager.setFilters(chosen);
        void this.renderItems();
      },
      onSort: (order) => {
        EinstantsFilterManager.setSort(order);
        void this.renderItems();
      },
    }).render();
  }

  override getFilteredCollection(games: readonly EinstantRevealSummary[], perPage: number) {
    return EinstantsFilterManager.getFilteredCollection(games, perPage);
  }

  override getNumberOfElementsPerPage() {
    return gamesPerPage;
  }

  openGame({ currentTarget }: ViewEvent) {
    // The index counts among the filtered games and not among all on sale: with '1' the second
    // game that is left opens. An index that is missing or out of range opens nothing.
    const game = this.filteredItems?.all[Number(currentTarget.dataset.index)];
    if (game) void EinstantsActionManager.itemClickHandler(game);
  }

  /** Whoever signs in to buy a game hears of this from the purchase. */
  async offerUnfinishedGame() {
    if (RevealManager.getBuyProcessInProgressStatus()) return;
    // A new object equals only itself, so it marks this sign-in. If `#player` holds another one
    // when the wagers arrive, the player has signed out or someone has signed in since, and the
    // answer is dropped.
    const player = {};
    this.#player = player;
    const { model: wagers } = await this.during(externalservicemanager.getEinstanceUnfinishedWagers());
    if (this.#player !== player) return;
    // Only the first wager is offered. An empty list gives undefined, and the banner then stays as
    // it was.
    this.#unfinished = wagers.at(0);
    if (!this.#unfinished) return;
    this.#showBanner({
      bannerImage: EinstantImageURLResourceResolver.getGameImage(this.#unfinished),
      contentText: common.eInstantUnfishedGamePopupMessage,
      linkText: common.playNow,
      linkAction: route,
      closeBtn: true,
    });
  }

  async finishGame(event: ViewEvent) {
    // The banner of the catalogue leads where it says.
    if (!this.#unfinished) return;
    // The link of the offer points at the catalogue itself, so following it is stopped and the
    // wager is resumed instead.
    event.preventDefault();
    // If this rejects, `closeBanner` is not reached, and both the offer and its wager are kept.
    await resumeWager(this.#unfinished);
    this.closeBanner();
  }

  closeBanner() {
    // Has to go together with the banner: as long as it is set, `finishGame` takes a tap on the
    // banner's link for the offer and resumes the wager.
    this.#unfinished = undefined;
    this.$(banner).empty();
  }

  forgetPlayer() {
    // Makes an answer that is still on its way stale, so that the offer does not appear after its
    // player has gone.
    this.#player = {};
    RevealManager.setBuyProcessInProgressStatus(false);
    // Only an offer is taken away; the banner of the catalogue belongs to no player and stays.
    if (this.#unfinished) this.closeBanner();
  }

  /** A document that is still to be read is there at the next visit. */
  #showCatalogBanner() {
    const { eInstantsCatalogBanner } = mobileconfig.cms.endPoints;
    const content = externalcontentmanager.getCachedContent(eInstantsCatalogBanner, bannerOf);
    if (content) this.#showBanner({ ...content, bannerImage: content.bannerMedium2X });
    else {
      const reading = quietly(() => externalcontentmanager.getContent(eInstantsCatalogBanner, bannerOf));
      inBackground('EinstantsCatalogView', reading);
    }
  }

  #showBanner(contentModel: BannerContent) {
    const [el] = this.$(banner);
    const { create, TypeEnum } = dynamiccontentwidgetfactory;
    if (el) create(TypeEnum.BANNER_CONTENT, { el, contentModel, template: BannerContentTemplate })?.render();
  }
}
