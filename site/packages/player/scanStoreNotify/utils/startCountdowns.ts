import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';

/** Has every element with a time count down to it, in the pattern that fits now. */
export const startCountdowns = (root: JQuery) => {
  for (const element of root.find('[data-qb-time]')) {
    const time = Number(element.dataset.qbTime);
    const pattern = commonutils.getTimerFormat(time);
    const show = (left: number) => {
      element.textContent = commonutils.formatTimeLeft(left, pattern);
    };
    countDown(element, time - Date.now(), { onTick: show, onEnd: () => show(0) });
  }
};
