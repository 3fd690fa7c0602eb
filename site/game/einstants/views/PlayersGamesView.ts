import type { Markup } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';

/** A page with the games that the player has bought, drawn anew whenever those may have changed. */
export abstract class PlayersGamesView<Content> extends BaseView {
  /** Nothing while it is on its way. */
  content?: Content;
  /** Another one with each reading: a slower one may be of the player before. */
  #reading = {};

  abstract readonly panelSettings: PanelSettings;
  abstract read(): Promise<Content>;
  /** Without content the shape of the page. */
  abstract getTemplate(content?: Content): Markup;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return { 'click [data-qb-selector="tryAgain"]': this.drawAnew };
  }

  override messageBusEventHandlers() {
    return [
      on(EVENTS.CHECK_UNFINISHED_GAMES, this.draw),
      on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.welcome),
      on(EVENTS.SESSION_LOGOUT_COMPLETE, this.welcome),
    ];
  }

  async handlePageChange() {
    this.content = undefined;
    await this.changePage();
    await this.draw();
  }

  override render(): this {
    this.renderPanels(this.panelSettings);
    return this.renderTemplate(this.getTemplate(this.content));
  }

  async draw() {
    const reading = {};
    this.#reading = reading;
    const content = await this.during(this.read());
    if (this.#reading !== reading) return;
    this.content = content;
    this.render();
  }

  async drawAnew() {
    this.content = undefined;
    this.render();
    await this.draw();
  }

  /** Each player has a catalogue of their own. */
  async welcome() {
    store.dropCopy('eInstants-catalog-items');
    await this.drawAnew();
  }
}
