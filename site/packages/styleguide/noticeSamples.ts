/*
 * Offers one control for each kind of notice and shows that notice on a click. The names in the
 * table go to the template and are looked up again when a control is clicked.
 */
import { loader } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import type { BaseView } from 'site/js/views/BaseView';
import { NoticesTmpl } from './templates/NoticesTmpl';

const notices: Record<string, () => void> = {
  Message: () => globalmessagenotifier.show({ message: 'The draw starts in five minutes.' }),
  Toast: () => globalmessagenotifier.showPushToast(),
  Loader: () => {
    loader('show', 'Please wait');
    // The third argument is handed to the loader when the two seconds are over.
    setTimeout(loader, 2000, 'forcehide');
  },
};

export const noticeSamples = {
  Tmpl: () => NoticesTmpl(Object.keys(notices)),
  start(page: BaseView) {
    page.$('[data-notice]').on('click', ({ currentTarget }) => notices[currentTarget.dataset.notice ?? '']?.());
  },
};
