import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** The name goes out in a header that takes no more than 100 characters with the phone's id. */
const longestName = 63;

export const RenameDevicePopupTmpl = (name: string) => html`
  <form class="popup__dialog form" novalidate>
    <h2 class="popup__title">${common.updateDeviceName}</h2>
    ${FieldTmpl({ name: 'deviceName', label: common.deviceName, placeholder: name, maxlength: longestName, isLast: true })}
    <div class="popup__actions">
      <button type="submit" id="btnConfirm" class="btn btn--primary btn--block">${common.update}</button>
      <button type="button" id="btnCancel" class="btn btn--light btn--block">${common.cancel}</button>
    </div>
  </form>`;
