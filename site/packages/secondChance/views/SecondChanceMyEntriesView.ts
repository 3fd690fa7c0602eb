/*
 * Lists the codes a player has sent in, page by page, under a filter for game and period.
 * Rendering makes the list and the filter widget; each new filter replaces the pages with a new
 * set that reads from the service. The field `#entries` names the set in force, and a reading
 * compares itself with it before it shows an error or the notice of no results. So an answer that
 * comes late cannot disturb a newer list.
 */
import type { SecondChanceSubmission } from 'site/externalServices/qb/js/models/SecondChanceSubmissionModel';
import type { SecondChancePeriod } from 'site/externalServices/qb/js/services/v1/second-chance/draws/DrawsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { PlatformPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { BaseView } from 'site/js/views/BaseView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { common } from 'site/nls/i18n';
import { type Filter, SecondChanceFilterWidget } from '../filters/SecondChanceFilterWidget';
import { SecondChanceEntryTmpl } from '../templates/SecondChanceEntryTmpl';
import { NoResultsTmpl, SecondChanceMyEntriesTmpl } from '../templates/SecondChanceMyEntriesTmpl';

/** The codes with which the player takes part. */
export class SecondChanceMyEntriesView extends BaseView {
  #list?: InfinityScrollWidget<SecondChanceSubmission>;
  #filter?: Filter<SecondChancePeriod>;
  /**
   * The pages now on show. Readings may overlap, and only the one stored here may still touch the
   * page.
   */
  #entries?: PlatformPages<SecondChanceSubmission>;

  async handlePageChange() {
    // Must come first, since rendering makes the list that showEntries fills.
    await this.changePage();
    await this.showEntries();
  }

  override render(): this {
    // The filter widget below starts anew, so a choice from an earlier rendering must not live on.
    this.#filter = undefined;
    this.renderPanels({ backUrl: '#secondChance' });
    this.renderTemplate(SecondChanceMyEntriesTmpl());
    const place = (name: string) => this.el.querySelector(`[data-qb="${name}"]`) as HTMLElement;
    this.#list = new InfinityScrollWidget({
      el: place('entries'),
      itemTemplate: (entry) => SecondChanceEntryTmpl(entry, gameconfigmanager.getGameConfiguration(entry.gameName)),
    });
    new SecondChanceFilterWidget<SecondChancePeriod>({
      el: place('filters'),
      title: common.period,
      choices: [
        { name: common.lastWeek, value: 'lastweek' },
        { name: common.lastMonth, value: 'lastmonth' },
        { name: common.lastYear, value: 'lastyear' },
      ],
      chosen: 'lastyear',
      onFilter: (filter) => this.filter(filter),
    });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    // With no set in force, a reading that is still under way matches nothing and stays silent.
    this.#entries = undefined;
    this.#list?.destroy();
  }

  filter(filter: Filter<SecondChancePeriod>) {
    const { type, choice } = this.#filter ?? {};
    // Before the first choice both values are undefined, so that choice passes. Choosing last week
    // twice for the same game reads once.
    if (filter.type === type && filter.choice === choice) return;
    this.#filter = filter;
    void this.showEntries();
  }

  async showEntries() {
    // Without a filter both are undefined, and the service is asked without a type or a period.
    const { type, choice } = this.#filter ?? {};
    // The callback reads one page: `url` is the address that the page before gave as
    // `nextPageUrl`. It may name `entries` because it runs only after the constant is set.
    const entries: PlatformPages<SecondChanceSubmission> = new PlatformPages(async (url) => {
      const reading = quietly(() => externalservicemanager.getSecondChanceSubmissions(type, choice, url));
      try {
        const { model } = await this.during(reading);
        return { items: model.models.map(({ attributes }) => attributes), nextPageUrl: model.nextPageUrl };
      } catch (error) {
        // A set that was replaced, or whose view is gone, fails without an alert.
        if (this.#entries === entries) this.showError(error, '#secondChance');
        // Thrown on, so that a failed reading does not pass for a page that was read.
        throw error;
      }
    });
    // Set before the wait, so that older readings count as outdated from here on.
    this.#entries = entries;
    await this.#list?.show(entries);
    // The notice is only for the set in force, and only when it has neither items nor a further
    // page.
    if (this.#entries !== entries || entries.hasNext || entries.shown.length) return;
    setHtml(this.$('[data-qb="entries"]'), NoResultsTmpl());
  }
}
