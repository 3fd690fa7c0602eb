import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { type DrawSearch, drawsPerPage, type OpenedDraw, readPastDraws } from 'site/game/common/utils/drawHistory';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import type { Markup } from 'site/js/utils/common/html';
import { frameDrawn } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { type Pages, PlatformPages, ShorterPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';

/** A list of a game's past draws, each of which can be opened. */
export abstract class DrawHistoryView extends BaseView {
  gameConfig!: GameConfig;
  readonly #opened: OpenedDraw;
  #list?: InfinityScrollWidget<DrawInfoModel>;
  #pages?: Pages<DrawInfoModel>;

  /** `opened` is shared with the page of a single draw. */
  constructor(options: StartOptions, opened: OpenedDraw) {
    super(options);
    this.#opened = opened;
  }

  abstract rowTemplate(draw: DrawInfoModel, index: number): Markup;
  /** There is no draw to show. */
  abstract onNothingFound(): void;

  async handlePageChange(gameName: string) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    // Some games have no draws.
    if (!game?.maxPreviousResults) return navutils.redirect('#', { replace: true });
    this.gameConfig = game;
    await this.changePage();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#list?.destroy();
  }

  renderWayBack(backUrl: string, settings: PanelSettings = {}) {
    navmanager.backButtonUrl = backUrl;
    this.renderPanels({ ...settings, backUrl });
  }

  /** Begins a list in the element. */
  renderList(el: HTMLElement) {
    this.#list?.destroy();
    this.#list = new InfinityScrollWidget({
      el,
      itemTemplate: (draw, index) => this.rowTemplate(draw, index),
      onFailure: (error) => this.onFailure(error),
    });
    return this.showDraws(this.pagesOf());
  }

  /** Those of the search, or all; a page of a pick game's is read at once, and would take long to draw. */
  pagesOf(search?: DrawSearch): Pages<DrawInfoModel> {
    const pages = new PlatformPages((url) => this.during(quietly(() => readPastDraws(this.gameConfig, search, url))));
    return new ShorterPages(pages, drawsPerPage);
  }

  async showDraws(pages: Pages<DrawInfoModel>) {
    this.#pages = pages;
    await this.during(frameDrawn());
    if (pages !== this.#pages) return;
    await this.during(this.#list?.show(pages) ?? Promise.resolve());
    if (pages === this.#pages && !pages.hasNext && !pages.shown.length) this.onNothingFound();
  }

  onFailure(error: unknown) {
    this.showError(error, '#');
  }

  /** Opens the page of the row's draw. */
  openDraw({ currentTarget }: ViewEvent, route: string) {
    Object.assign(this.#opened, { draws: this.#pages?.shown ?? [], index: Number(currentTarget.dataset.index) });
    this.redirect(route);
  }
}
