import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from './CardTmpl';

/** To be accepted; the text opens over the page. */
export const TermsTmpl = () =>
  CardTmpl({
    heading: common.termsAndConditions,
    fields: html`
      <div data-qb-selector="group-error-container">
        <label class="checkbox"><input type="checkbox" name="tandcs" value="on" data-group="tandc"><span class="checkbox__text">${common.registrationTermsReq}</span></label>
      </div>
      <button type="button" class="btn btn--text" data-qb-selector="showTCsPopup">${t(common.readTheTermsAndConditions)}</button>`,
  });
