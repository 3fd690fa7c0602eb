/*
 * Turns clicks in the filter bar into a narrower or wider history. Period and order are kept in
 * the `filters` object that the owner passes in, while type and game are kept here as the choice.
 * The handlers end in `#choose`, which brings the controls up to date and then calls `onFilter`,
 * so the owner can read the period from `filters` and the rest from the argument.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { ask } from 'site/js/utils/messages/ask';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { closeOutside, showPanel, togglePanel } from 'site/js/widgets/panels';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { ChosenGameTmpl, MyTransactionFilterTmpl } from '../templates/MyTransactionFilterTmpl';
import { HistoryUtils } from '../utils/HistoryUtils';
import type { DateRange, HistoryFilters } from './MyTransactionsFilterManager';

/** What one history is narrowed to beside its time. */
export interface HistoryChoice {
  /** "All", or one of the history's types. */
  type: string;
  /** The class name of a game, or "all". */
  game: string;
}

interface FilterOptions {
  el: HTMLElement;
  /** Time and order. */
  filters: HistoryFilters;
  types: readonly string[];
  hasGames: boolean;
  hasOrders: boolean;
  choice: HistoryChoice;
  /** Runs after every choice, also of what holds already. */
  onFilter(choice: HistoryChoice): void;
}

/** Games that the history can be asked for. */
const games = () => gameconfigmanager.getAllGames().filter(({ productId }) => productId);

/** Time, order, type and game of what the history shows. */
export class MyTransactionFilterWidget extends BaseSubView {
  readonly #options: FilterOptions;
  /**
   * Replaced by a new object at every change, so the object that came with the options is never
   * altered.
   */
  #choice: HistoryChoice;

  constructor(options: FilterOptions) {
    super({ el: options.el });
    this.#options = options;
    this.#choice = options.choice;
    this.el.classList.add('catalog-filter');
  }

  override events() {
    return {
      click: (event: Event) => closeOutside(this.$el, event),
      'click [aria-controls]': ({ currentTarget }: ViewEvent) => togglePanel(this.$el, currentTarget),
      'click [name="selection"]': this.choosePeriod,
      'click [name="sort"]': this.sort,
      'change [name="transaction-option"]': this.chooseType,
      'click [data-qb-selector="showAllGamesPopup"]': this.chooseGame,
    };
  }

  /**
   * The template ticks no radio button and leaves the period empty, so `#showState` has to follow
   * it.
   */
  override render(): this {
    const { types, hasGames, hasOrders } = this.#options;
    const { type, game } = this.#choice;
    const config = gameconfigmanager.getGameConfiguration(game);
    this.renderTemplate(MyTransactionFilterTmpl({ types, type, hasGames, hasOrders, game: config }));
    this.#showState();
    return this;
  }

  async choosePeriod({ currentTarget }: ViewEvent) {
    const dateRange = (currentTarget as HTMLInputElement).value as DateRange;
    if (dateRange !== 'customDate') {
      // Set before `#choose`, because both `#showState` and the owner's `onFilter` may read the
      // period from `filters`.
      this.#options.filters.setFilters({ dateRange });
      this.#choose({});
      return;
    }
    const customDates = await ask('dateRange', {});
    // The player may have left the page that asked.
    if (!this.el.isConnected) return;
    // The range and its days are set together; with "customDate" but no days, `getDays` would fall
    // back to the last 7 days.
    if (customDates) {
      this.#options.filters.setFilters({ dateRange, customDates });
      this.#choose({});
    } else {
      // The click has already ticked "customDate". Without an answer the filters are unchanged, so
      // this puts the tick back where it was, for example on "last7Days".
      this.#showState();
    }
  }

  sort({ currentTarget }: ViewEvent) {
    this.#options.filters.setFilters({
      isOldestFirst: (currentTarget as HTMLInputElement).value === 'filterDateOldestFirst',
    });
    this.#choose({});
  }

  chooseType({ currentTarget }: ViewEvent) {
    this.#choose({ type: (currentTarget as HTMLSelectElement).value });
  }

  async chooseGame() {
    const choices = [
      { value: 'all', label: common.AllGames },
      ...games().map((game) => ({
        value: game.classname,
        label: game.displayName,
        picture: html`<img class="list__picture" src="${gameImage(game)}" alt="">`,
      })),
    ];
    const game = await ask('choice', { title: 'Select a Game', choices, value: this.#choice.game });
    // `undefined` means that nothing was chosen and leaves the history as it is; "all" is an
    // answer like the others and goes on.
    if (game === undefined || !this.el.isConnected) return;
    const config = gameconfigmanager.getGameConfiguration(game);
    // Only the content of the button is replaced, as `#choose` does not render the template again.
    setHtml(this.$('[data-qb-selector="showAllGamesPopup"]'), ChosenGameTmpl(config));
    this.#choose({ game });
  }

  /**
   * An empty change is used for period and order, which are not part of the choice; `onFilter`
   * still has to run for them.
   */
  #choose(changes: Partial<HistoryChoice>) {
    this.#choice = { ...this.#choice, ...changes };
    showPanel(this.$el);
    this.#showState();
    this.#options.onFilter(this.#choice);
  }

  /** Ticks what holds, and names the days. */
  #showState() {
    const { dateRange, isOldestFirst } = this.#options.filters.filters;
    const order = isOldestFirst ? 'filterDateOldestFirst' : 'filterDateLatestFirst';
    // Given an array, jQuery ticks the radio buttons whose value is in it and unticks the others.
    // One call serves both groups because they have no value in common.
    this.$('[type="radio"]').val([dateRange, order]);
    const { from, to } = this.#options.filters.getPeriod();
    // The set drops a repeated day: from 1 to 3 March gives two names with a dash between them,
    // while 3 to 3 March gives one name and no dash.
    const days = [...new Set([from, to].map((day) => HistoryUtils.dayText(day.getTime())))];
    setHtml(
      this.$('[data-qb="period"]'),
      html`${days.map((day, index) => html`<span>${index > 0 && '– '}${day}</span> `)}`,
    );
  }
}
