import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { ask } from 'site/js/utils/messages/ask';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { closeOutside, showPanel, togglePanel } from 'site/js/widgets/panels';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import {
  type FilterChoice,
  type FilterLists,
  SecondChanceFilterTmpl,
} from '../templates/filters/SecondChanceFilterTmpl';
import { SecondChanceGameManager } from '../utils/SecondChanceGameManager';

export interface Filter<Value> {
  /** A game's value, or "all". */
  type: string;
  choice: Value;
}

interface FilterOptions<Value extends string, Order extends string> extends Pick<FilterLists, 'title'> {
  el: HTMLElement;
  /** States of draws or periods. */
  choices: readonly FilterChoice<Value>[];
  /** Holds at first; without it the first does. */
  chosen?: Value;
  /** All games stand in the panel; else one is chosen in a popup, by its logo. */
  showsGames?: boolean;
  orders?: readonly FilterChoice<Order>[];
  /** Runs at every tap, also on what holds already. */
  onFilter(filter: Filter<Value>): void;
  onSort?(order: Order): void;
}

const games = () => [{ name: common.AllGames, value: 'all' }, ...SecondChanceGameManager.getGames()];

/** Second chance has names of its own for games whose logos the app knows by others. */
const logos: Record<string, string> = { slp: 'powerball', scratchers: 'instantTicket' };
const logoOf = (game: string) => gameImage(logos[game] ?? game);

/** What a list of second chance is narrowed by, and its orders; one panel is open at a time. */
export class SecondChanceFilterWidget<Value extends string, Order extends string = never> extends BaseSubView {
  readonly #options: FilterOptions<Value, Order>;
  #type = 'all';

  constructor(options: FilterOptions<Value, Order>) {
    super({ el: options.el });
    this.#options = options;
    this.el.classList.add('catalog-filter');
    const { showsGames, orders = [], ...lists } = options;
    this.renderTemplate(SecondChanceFilterTmpl({ ...lists, orders, games: showsGames ? games() : undefined }));
  }

  override events() {
    return {
      click: (event: Event) => closeOutside(this.$el, event),
      'click [aria-controls]': ({ currentTarget }: ViewEvent) => togglePanel(this.$el, currentTarget),
      'click [data-element="gameFilterLabel"]': this.chooseGame,
      'click [name="type"]': this.chooseType,
      'click [name="choice"]': this.filter,
      'click [data-order]': this.sort,
    };
  }

  /** Tells how many draws the list holds now. */
  count(number: number) {
    setHtml(this.$('[role="status"]'), html`${common.draws} <b>${number}</b>`);
  }

  async chooseGame() {
    const type = await ask('choice', {
      title: common.selectGame,
      value: this.#type,
      choices: games().map(({ name, value }) => ({
        value,
        label: name,
        picture: value === 'all' ? undefined : html`<img class="list__picture" src="${logoOf(value)}" alt="">`,
      })),
    });
    // The player may have left the page that asked.
    if (type === undefined || !this.el.isConnected) return;
    this.#type = type;
    const logo = html`<img src="${logoOf(type)}" alt="${games().find(({ value }) => value === type)?.name}">`;
    setHtml(this.$('[data-element="gameFilterLabel"]'), type === 'all' ? html`${common.AllGames}` : logo);
    this.filter();
  }

  chooseType({ currentTarget }: ViewEvent) {
    this.#type = (currentTarget as HTMLInputElement).value;
    this.filter();
  }

  filter() {
    const { choices, onFilter } = this.#options;
    showPanel(this.$el);
    const checked = choices.find(({ value }) => value === this.$('[name="choice"]:checked').val());
    if (checked) onFilter({ type: this.#type, choice: checked.value });
  }

  sort({ currentTarget }: ViewEvent) {
    const { orders, onSort } = this.#options;
    const order = orders?.find(({ value }) => value === currentTarget.dataset.order);
    this.$('[data-order]').attr('aria-pressed', 'false');
    currentTarget.ariaPressed = 'true';
    showPanel(this.$el);
    if (order) onSort?.(order.value);
  }
}
