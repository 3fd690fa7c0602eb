/*
 * Shows the player's own groups and those open to join, in two tabs or, for whoever cannot have
 * groups, as the public list alone. Showing a list builds its filter panel and calls #fill, which
 * draws skeletons, reads the groups and puts cards, an empty state or an error in their place. The
 * filter panel and the button for another try call the same #fill again. A filter object is shared
 * with its FilterWidget, which changes it before #fill reads it.
 */
import $ from 'jquery';
import type { GroupFilter } from 'site/externalServices/qb/js/models/GroupsCollection';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { UserError } from 'site/js/utils/messages/UserError';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { checkRegistrationLevel } from 'site/js/views/accessFilters';
import type { BaseView } from 'site/js/views/BaseView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { common } from 'site/nls/i18n';
import { GroupListTmpl, GroupSkeletonsTmpl } from '../templates/GroupListTmpl';
import { GroupPlayHomeTabsEmptyTmpl } from '../templates/GroupPlayHomeTabsEmptyTmpl';
import { GroupPlayHomeTabTmpl } from '../templates/GroupPlayHomeTabTmpl';
import { canHaveGroups, DrawsMissing, type ListedGroup, readMyGroups, readPublicGroups } from '../utils/groupLists';
import { FilterWidget } from './FilterWidget';

/** The lists of groups. Their filters last as long as the app runs. */
export class GroupPlayHomeTabs {
  #filters: { mine: GroupFilter; public: GroupFilter } = { mine: {}, public: {} };
  #tabs?: TabWidget;
  #filterWidget?: FilterWidget;
  #shown?: InfinityScrollWidget<ListedGroup>;
  /** Only its reply is drawn. */
  #newest = {};

  constructor(readonly page: BaseView) {}

  /** With a tab the player comes back to a list, and finds it as it was filtered. */
  render(element: HTMLElement, tab?: string | null) {
    this.remove();
    // The tab comes as text, so '0' counts as given too. The permission holds for the first list
    // shown; changing tabs after that starts with an empty filter.
    let keepsFilter = Boolean(tab);
    const show = (place: JQuery, list: 'mine' | 'public') => {
      if (!keepsFilter) this.#filters[list] = {};
      keepsFilter = false;
      this.#showList(place, list);
    };
    if (!canHaveGroups()) return show($(element), 'public');
    const tabs = [
      { name: common.groupPlay.myGroups, callback: () => show(widget.container, 'mine') },
      { name: common.groupPlay.joinGroups, callback: () => show(widget.container, 'public') },
    ];
    // The callbacks use widget, so creating and rendering are separate steps. In one chained call,
    // a callback run by render would meet the constant before it has a value.
    const widget = new TabWidget(tabs, element);
    this.#tabs = widget;
    widget.render(tab === '1' ? 1 : 0);
  }

  discoverGroups() {
    this.#tabs?.select(1);
  }

  remove() {
    this.#filterWidget?.remove();
    this.#tabs?.remove();
    this.#shown?.destroy();
    this.#filterWidget = undefined;
    this.#tabs = undefined;
  }

  #showList(place: JQuery, list: 'mine' | 'public') {
    setHtml(place, GroupListTmpl());
    const fill = () => void this.#fill(place, list);
    this.#filterWidget?.remove();
    this.#filterWidget = new FilterWidget({
      el: place.find('[data-qb-selector="filter"]')[0] as HTMLElement,
      filter: this.#filters[list],
      isMine: list === 'mine',
      onFilter: fill,
    }).render();
    // The place can outlive the list in it. Without off, each showing would add a handler and one
    // tap would fill the list several times; the namespace spares the handlers of others.
    place.off('.groups').on('click.groups', '[data-qb-selector="groups"] [data-qb-selector="tryAgain"]', fill);
    fill();
  }

  async #fill(place: JQuery, list: 'mine' | 'public') {
    // An object equals nothing but itself. If a price of 5 is asked for and then 12, the late
    // reply for 5 finds another object in #newest and returns without drawing.
    const current = {};
    this.#newest = current;
    const groups = place.find('[data-qb-selector="groups"]');
    const filter = this.#filters[list];
    // The former scroll widget ends before its element is filled anew, so it cannot go on adding
    // cards to the new list.
    this.#shown?.destroy();
    setHtml(groups, GroupSkeletonsTmpl());
    try {
      const { count, pages } = await this.page.during(
        list === 'mine' ? readMyGroups(filter) : readPublicGroups(filter),
      );
      if (this.#newest !== current) return;
      if (count) {
        this.#shown = new InfinityScrollWidget({
          el: groups[0] as HTMLElement,
          itemTemplate: (group) => GroupPlayHomeTabTmpl([group], list === 'mine'),
        });
        // Not awaited, so the number of groups appears while the pages are still being shown.
        void this.#shown.show(pages);
      } else {
        setHtml(groups, GroupPlayHomeTabsEmptyTmpl({ hasTabs: this.#tabs !== undefined }));
        checkRegistrationLevel(groups);
      }
      place.find('[data-qb-selector="groupCount"]').text(`${count} groups`);
    } catch (error) {
      if (this.#newest !== current) return;
      setHtml(groups, FailedTmpl(UserError.textOf(error)));
      // Missing draws are reported by the page as well as in the list; other errors stay in the
      // list.
      if (error instanceof DrawsMissing) this.page.showError(error, '#');
    }
    // Reached after a success and after a failure, but not by an outdated reply.
    this.#filterWidget?.showResult();
  }
}
