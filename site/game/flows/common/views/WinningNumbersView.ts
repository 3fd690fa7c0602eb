/*
 * Lists a game's past draws and replaces that list with the results of a search. The search form
 * is built when its panel first opens. A valid form is read into a `SearchData`, the panel closes,
 * and `#showSearched` hands a source of pages to the inherited `showDraws`, which later comes back
 * through `rowTemplate`, `onNothingFound` or `onFailure`. A draw number in keno takes a path of
 * its own, and `#isDrawSearched` remembers this so that a failure there keeps the player on the
 * page.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { DrawSearch } from 'site/game/common/utils/drawHistory';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { DrawHistoryView } from 'site/game/common/views/DrawHistoryView';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { PlatformPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { WinningNumbersKenoListTmpl } from '../templates/WinningNumbersKenoListTmpl';
import { WinningNumbersListTmpl } from '../templates/WinningNumbersListTmpl';
import { WinningNumbersSearchTmpl } from '../templates/WinningNumbersSearchTmpl';
import { PastDrawsLoaderTmpl, SearchToggleTmpl, WinningNumbersTmpl } from '../templates/WinningNumbersTmpl';
import { numberFields } from '../utils/numberFields';
import { lastDays, wholeMonth } from '../utils/searchPeriod';

interface SearchData extends DrawSearch {
  /** Of one draw of keno. With it the rest counts for nothing. */
  drawNumber: string;
}

const allGames = '#winningnumbers';
/** The lists and their draws: looking at one does not change where the player came from. */
const ownPages = /^#game\/[^/]+\/winningNumbers(\/|$)/;

const list = '#winning-numbers-list';
const specificTime = '#winningNumbersSearchSpecific';

/** The past draws of a game, which the player can search. */
export class WinningNumbersView extends DrawHistoryView {
  /** Where the list was opened from. */
  #backUrl = allGames;
  /**
   * Whether the list now shows, or is loading, a single keno draw. Read by `onFailure`.
   */
  #isDrawSearched = false;

  override events() {
    return {
      'click [data-qb-selector="scanMyTicketSmallOne"]': this.scanMyTicketSmallOne,
      'click [data-qb-selector="search-panel-toggle"]': this.searchPanelToggle,
      'click [data-qb-selector="watch"]': this.goToKenoHome,
      'click [data-qb-selector="reset-button"]': this.resetSearch,
      'click [role="tab"]': this.showSearchTab,
      'click [data-qb-selector="getMore"]': this.getMore,
    };
  }

  override handlePageChange(gameName: string) {
    const opener = mobileapp.callbacks.prev?.route;
    // Coming back from the details, the opener is one of the view's own pages, and the address
    // kept from before stays. Without any opener the way back is `allGames`.
    if (!opener || !ownPages.test(opener)) this.#backUrl = opener ?? allGames;
    return super.handlePageChange(gameName);
  }

  override render(): this {
    // A new rendering shows the whole list again, so a failure must no longer count as that of a
    // single draw.
    this.#isDrawSearched = false;
    this.renderWayBack(this.#backUrl);
    this.renderTemplate(WinningNumbersTmpl(this.gameConfig));
    void this.renderList(this.$(list)[0] as HTMLElement);
    // They say which numbers can be searched for.
    inBackground(
      'WinningNumbersView',
      quietly(() => gameconfigloader.loadRulesOf([this.gameConfig])),
    );
    return this;
  }

  override updateTitle() {
    document.title = `${this.gameConfig.displayName} ${common.winningNumbersTitle}`;
  }

  override rowTemplate(draw: DrawInfoModel, index: number) {
    const { gameConfig } = this;
    return gameConfig.isKeno
      ? WinningNumbersKenoListTmpl(gameConfig, draw)
      : WinningNumbersListTmpl(gameConfig, draw, index);
  }

  override onNothingFound() {
    // The third argument is where closing the alert leads: an empty list leaves nothing to stay
    // for.
    this.showAlert(common.winningNumberDetails.noResultsFound, '', this.#backUrl);
  }

  /** A draw number may be mistyped: the player tries another. */
  override onFailure(error: unknown) {
    if (!this.#isDrawSearched) {
      super.onFailure(error);
      return;
    }
    // No way back is passed here, unlike for an empty list. The message below takes the place of
    // the loader, which would otherwise stay.
    this.showError(error);
    setHtml(
      this.$(list),
      html`<li class="empty-state empty-state--part">${common.winningNumberDetails.noResultsFound}</li>`,
    );
  }

  scanMyTicketSmallOne() {
    openTicketScanner({ isDrawGames: true });
  }

  goToKenoHome() {
    this.redirect('#game/keno/home');
  }

  getMore(event: ViewEvent) {
    this.openDraw(event, `#game/${this.gameConfig.classname}/winningNumbers/details`);
  }

  /** The list rests while the search is open. */
  searchPanelToggle() {
    const toggle = this.$('[data-qb-selector="search-panel-toggle"]');
    // The state is kept in the button's `aria-expanded` and nowhere else: whatever is not 'true'
    // counts as closed, so the first tap opens.
    const isOpen = toggle.attr('aria-expanded') !== 'true';
    toggle.attr('aria-expanded', String(isOpen));
    setHtml(toggle, SearchToggleTmpl(isOpen));
    const panel = this.$('#search-panel').prop('hidden', !isOpen);
    this.$(list).prop('inert', isOpen);
    this.$('[data-qb-selector="watch"]').prop('hidden', isOpen);
    // Built once, so closing and opening the panel again keeps what was typed. Only `resetSearch`
    // builds it anew.
    if (!panel.children().length) this.#renderSearch();
  }

  showSearchTab({ currentTarget }: ViewEvent) {
    for (const tab of this.$('[role="tab"]')) {
      tab.ariaSelected = String(tab === currentTarget);
      this.$(`#${tab.getAttribute('aria-controls')}`).prop('hidden', tab !== currentTarget);
    }
  }

  /** The draws of a pick game are all shown again at once, those of the others stay until the next search. */
  resetSearch() {
    // New markup is what empties the fields. The panel stays open.
    this.#renderSearch();
    if (this.gameConfig.isPickGame) this.#showSearched({ drawNumber: '' });
  }

  searchWinningNumbers() {
    const search = this.serializeSearchData();
    this.searchPanelToggle();
    // The focus was inside the panel that has just been hidden, so it moves to the button that
    // opens it again.
    this.$('[data-qb-selector="search-panel-toggle"]').trigger('focus');
    this.#showSearched(search);
  }

  validationRules() {
    const { classname } = this.gameConfig;
    const texts = common.winningNumbersSection;
    const errors: Record<string, Record<string, string | undefined>> = {
      primary: texts.numberOutsideTheRangeErr,
      secondary: texts.secondaryNumberOutsideTheRangeErr,
    };
    const fields = numberFields(this.gameConfig);
    // The names of one kind joined by spaces, such as 'primary0 primary1'. The validator takes
    // groups in this form and shows one message for the whole group.
    const namesOf = (wanted: string) =>
      fields
        .filter(({ kind }) => kind === wanted)
        .map(({ name }) => name)
        .join(' ');
    // The rules ask this each time they run, so typing a draw number lifts them at once, even with
    // a number out of range or no month chosen.
    const isAmongAll = () => !this.serializeSearchData().drawNumber;
    const isSpecific = () => !this.$(specificTime).prop('hidden') && isAmongAll();
    return {
      rules: {
        ...Object.fromEntries(
          fields.map(({ name, range }) => [name, { range: { param: range, depends: isAmongAll } }]),
        ),
        month: { required: { depends: isSpecific } },
        // One at a time.
        year: { required: { depends: () => isSpecific() && this.$('[name="month"]').val() !== '' } },
      },
      messages: {
        ...Object.fromEntries(
          fields.flatMap(({ name, kind }) => {
            // A game without a text of its own gets no entry, which leaves the validator's default
            // message in place.
            const text = errors[kind]?.[classname];
            return text ? [[name, text]] : [];
          }),
        ),
        month: common.monthNotSelected,
        year: common.yearNotSelected,
      },
      groups: { primary: namesOf('primary'), secondary: namesOf('secondary') },
    };
  }

  serializeSearchData(): SearchData {
    // Fields in a hidden tab are still part of the form data. That is why `period` looks at which
    // tab is open and not at which fields are filled.
    const entries = new FormData(this.el.querySelector('form') as HTMLFormElement);
    // A field that the game's form lacks gives an empty string, the same as one left blank.
    const entry = (name: string) => String(entries.get(name) ?? '').trim();
    // Blank fields drop out: '', '12' and '' give just ['12'], so the position of a number is
    // lost.
    const typed = (kind: string) =>
      numberFields(this.gameConfig).flatMap((field) => (field.kind === kind && entry(field.name)) || []);
    const period = () => {
      if (!this.$(specificTime).prop('hidden')) return wholeMonth(Number(entry('year')), Number(entry('month')));
      // With nothing selected the period is undefined and the search has no limit in time.
      return entry('selection') ? lastDays(Number(entry('selection'))) : undefined;
    };
    return {
      primary: typed('primary'),
      secondary: typed('secondary'),
      period: period(),
      drawNumber: entry('drawNumber'),
    };
  }

  #renderSearch() {
    const panel = this.$('#search-panel');
    setHtml(panel, WinningNumbersSearchTmpl(this.gameConfig));
    new FormWidget(panel.find('form'), {
      ...this.validationRules(),
      // Being async, it turns an error thrown while reading the form into a rejected promise.
      send: async () => this.searchWinningNumbers(),
      onFailure: (error) => this.showError(error),
    });
  }

  #showSearched({ drawNumber, ...search }: SearchData) {
    // Set before the draws are asked for, because `onFailure` decides by it what to do.
    this.#isDrawSearched = drawNumber !== '';
    setHtml(this.$(list), PastDrawsLoaderTmpl());
    void this.showDraws(drawNumber ? this.#kenoDraw(drawNumber) : this.pagesOf(search));
  }

  /**
   * Wraps the single draw as pages, so that it runs through `showDraws` like any list. The check
   * sits inside the loader so that a mistyped number such as '7a' ends in `onFailure` just as a
   * failed request does, without a request being sent.
   */
  #kenoDraw(drawNumber: string) {
    return new PlatformPages(async () => {
      if (!/^\d+$/.test(drawNumber)) throw new UserError('Please enter numbers only');
      const { model } = await this.during(
        quietly(() => externalservicemanager.getKenoWinningNumbersByDrawId(drawNumber)),
      );
      return { items: model.draws };
    });
  }
}
