/*
 * Shows a list that loads page by page and a row of clocks that count down. The pages are made up
 * in memory, with one failure on the way to show how the list deals with it. Each clock gets its
 * time by its own format pattern.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { PlatformPages } from 'site/js/utils/common/pages';
import { UserError } from 'site/js/utils/messages/UserError';
import type { BaseView } from 'site/js/views/BaseView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { ListItemTmpl, ListsTmpl } from './templates/ListsTmpl';

const minute = 60_000;
const day = 1440 * minute;
/**
 * In milliseconds. 0.3 of a day is 7.2 hours, so that clock starts near 07:12:00.
 */
const times: Record<string, number> = { '%d days %H hrs': 2.5 * day, '%H:%M:%S': 0.3 * day, '%M:%S': 5 * minute };

/** Three pages; the last cannot be read at first. */
const draws = () => {
  let isDown = true;
  return new PlatformPages(async (url = '1') => {
    const first = Number(url);
    // Pages start at 1, 4 and 7. The third fails once, then gives 7, 8 and 9 and no next page.
    if (first > 6 && isDown) {
      isDown = false;
      throw new UserError('The next draws could not be read.');
    }
    return { items: [first, first + 1, first + 2], nextPageUrl: first > 6 ? null : String(first + 3) };
  });
};

export const listSamples = {
  Tmpl: () => ListsTmpl(Object.keys(times)),
  start(page: BaseView) {
    const el = page.el.querySelector<HTMLElement>('[data-sample="pages"]');
    if (el) void new InfinityScrollWidget({ el, itemTemplate: ListItemTmpl }).show(draws());
    for (const clock of page.el.querySelectorAll<HTMLElement>('[data-pattern]')) {
      const { pattern = '' } = clock.dataset;
      // A pattern that is not in the table counts from zero.
      countDown(clock, times[pattern] ?? 0, {
        onTick: (left) => {
          clock.textContent = commonutils.formatTimeLeft(left, pattern);
        },
      });
    }
  },
};
