/*
 * Draws the filter panel of a group list and writes what the player chooses straight into the
 * filter object that the owner handed over. Choosing a game, entering a text and switching the
 * availability all end in #change, which merges the new values, drops those that are unset,
 * redraws the counter and then calls onFilter, so the owner finds the filter complete. Submitting
 * the form changes no value. The owner calls showResult once its list is drawn.
 */
import { groupPlay } from 'site/config/catalogFilters';
import type { GroupFilter } from 'site/externalServices/qb/js/models/GroupsCollection';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { currencyDollarToCentDeformatted } from 'site/js/utils/common/money';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { closeOutside, showPanel, togglePanel } from 'site/js/widgets/panels';
import { FilterPanelTmpl } from '../templates/FilterPanelTmpl';

interface FilterOptions {
  el: HTMLElement;
  /** Changed in place. */
  filter: GroupFilter;
  isMine: boolean;
  onFilter(): void;
}

/**
 * From the name of a text input to the key that it fills in the filter. The method enter looks
 * here first and takes any other text input for one of the prices, so a new text input needs an
 * entry in one of the two maps.
 */
const names = { captainName: 'leaderName', memberName: 'memberName' } as const;
const prices = { priceFrom: 'minPrice', priceTo: 'maxPrice' } as const;

/** What the groups of a list have to be like. */
export class FilterWidget extends BaseSubView {
  readonly #options: FilterOptions;

  constructor(options: FilterOptions) {
    super({ el: options.el });
    this.#options = options;
    this.el.classList.add('catalog-filter');
  }

  override events() {
    return {
      click: (event: Event) => closeOutside(this.$el, event),
      'click [data-qb-selector="filter-panel-toggle"]': this.toggle,
      'click [data-qb-selector="gameName"]': this.chooseGame,
      'change [type="text"]': this.enter,
      'change [data-qb-selector="activeInactive"]': this.chooseAvailability,
      'submit form': this.submit,
    };
  }

  override render(): this {
    const { filter, isMine } = this.#options;
    // A game without a configuration becomes an empty array, which flatMap drops, so the template
    // gets existing configurations alone.
    const games = groupPlay.gameNames.flatMap((name) => gameconfigmanager.getGameConfiguration(name) ?? []);
    this.renderTemplate(FilterPanelTmpl({ filter, games, isMine }));
    this.#count();
    return this;
  }

  toggle({ currentTarget }: ViewEvent) {
    togglePanel(this.$el, currentTarget);
  }

  /** The groups are there; whoever goes on typing is left alone. */
  showResult() {
    if (!this.$('[type="text"]').is(':focus')) showPanel(this.$el);
  }

  /** A second tap takes the game off again. */
  chooseGame({ currentTarget }: ViewEvent) {
    const { filter } = this.#options;
    const game = currentTarget.dataset.value;
    // With activity 'a', a tap on 'a' gives false and unsets the game, while a tap on 'b' gives
    // true and replaces it.
    const isChosen = filter.activity !== game;
    // All buttons are released before the tapped one is set, so that no more than one stays
    // pressed.
    this.$('[data-qb-selector="gameName"]').attr('aria-pressed', 'false');
    currentTarget.ariaPressed = String(isChosen);
    this.#change({ activity: isChosen ? game : undefined });
  }

  enter({ currentTarget }: ViewEvent) {
    const { name, value } = currentTarget as HTMLInputElement;
    // A cleared name stays in the filter as an empty string, which #count passes over. A price
    // that comes out as 0 or NaN turns into undefined, so #change removes that limit instead of
    // filtering by it.
    if (name in names) this.#change({ [names[name as keyof typeof names]]: value });
    else this.#change({ [prices[name as keyof typeof prices]]: currencyDollarToCentDeformatted(value) || undefined });
  }

  chooseAvailability({ currentTarget }: ViewEvent) {
    // The box is the reverse of the key: checked stores false, unchecked stores true.
    this.#change({ availability: !(currentTarget as HTMLInputElement).checked });
  }

  submit(event: ViewEvent) {
    // Without this the browser would send the form itself and load the page anew.
    event.preventDefault();
    commonutils.hideKeyboard();
    showPanel(this.$el);
  }

  #change(changed: GroupFilter) {
    const { filter, onFilter } = this.#options;
    // The owner reads the same object when it fills its list, so it has to be changed and not
    // replaced.
    Object.assign(filter, changed);
    // Object.assign also copies undefined, which would leave the key behind. Deleting it makes an
    // unset filter look like one that was never set.
    for (const name of Object.keys(changed) as (keyof GroupFilter)[])
      if (filter[name] === undefined) delete filter[name];
    this.#count();
    onFilter();
  }

  #count() {
    const { availability, ...others } = this.#options.filter;
    // Availability counts just when it is false. A game, a minimum price and availability false
    // give 2 + 1, shown as "(3)"; an empty name with availability true gives 0 and an empty text.
    const count = Object.values(others).filter(Boolean).length + Number(availability === false);
    this.$('[data-qb-selector="chosenFilters"]').text(count ? `(${count})` : '');
  }
}
