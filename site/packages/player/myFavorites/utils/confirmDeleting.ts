import { html } from 'site/js/utils/common/html';
import { ask } from 'site/js/utils/messages/ask';
import { common } from 'site/nls/i18n';

/** Whether the player means it. */
export const confirmDeleting = (name: string) =>
  ask('confirm', {
    data: {
      header: common.deleteFavConfirm,
      body: html`<b>${name.toUpperCase()}</b>`,
      confirmButtonLabel: common.yes,
      confirmButtonType: 'danger',
      cancelButtonLabel: common.no,
    },
  });
