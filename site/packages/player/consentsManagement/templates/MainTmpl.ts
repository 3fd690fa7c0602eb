/*
 * Draws the consents page in two states: placeholder cards when called without data, and the real
 * cards once MainView has read everything. The card for optional information holds an empty
 * element, which MainView fills with the switches after drawing. PendingRequestTmpl stands apart
 * and becomes the body of a popup.
 */
import type { DataExportRequestModel } from 'site/externalServices/qb/js/models/DataExportRequestModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { UpgradeHintTmpl } from 'site/packages/player/templates/UpgradeHintTmpl';
import { ApprovedTmpl } from './ConsentsComponentTmpl';

const { gdpr } = common;

interface Main {
  /** With a full account, which has more to allow. */
  isFull: boolean;
  /** When the terms were accepted. */
  acceptedDate: number | undefined;
  /**
   * When false, the card for the switches is left out together with its element, so there is
   * nothing to fill.
   */
  hasConsents: boolean;
  /**
   * Undefined when there is no request and also when the requests could not be read. The page then
   * shows no date and offers to request the data.
   */
  latestRequest: DataExportRequestModel | undefined;
}

/**
 * Expects a request that has a date; the card below checks for one before it calls this.
 */
const dateOf = (request: DataExportRequestModel) =>
  commonutils.formatDate(request.get('requestDate'), common.dateFormats.genericDateFormat);

/** Of a request that is being worked on. */
export const PendingRequestTmpl = (request: DataExportRequestModel) => html`
  <div class="form">
    <p>${gdpr.youHaveRequestInProgress}</p>
    <p>${common.transaction} #${request.get('transactionId')}</p>
    <dl class="facts">
      <div><dt>${gdpr.requestDate}</dt><dd>${dateOf(request)}</dd></div>
      <div><dt>${common.status}</dt><dd>${common.inProgress}</dd></div>
    </dl>
  </div>`;

/**
 * An active latest request changes the caption of the data button to its status, but not the
 * data-qb value: requestData in MainView decides by the same isActive() what a click does. The
 * date of the last request shows whether or not it is still active.
 */
const ContentTmpl = ({ isFull, acceptedDate, hasConsents, latestRequest }: Main) => html`
  <section class="card">
    <h2 class="card__title">${gdpr.myConsents}</h2>
    <h3 class="list__title">${gdpr.personalInformationLabel}</h3>
    <p>${isFull ? gdpr.personalInformationContentFull : gdpr.personalInformationContentLight}</p>
    ${ApprovedTmpl(acceptedDate)}
  </section>
  ${isFull && hasConsents && html`<section class="card"><h2 class="card__title">${gdpr.optionalInformation}</h2><div data-qb="consents"></div></section>`}
  <section class="card" data-qb-levels="light">
    <h2 class="card__title">${gdpr.optionalInformation}</h2>
    ${UpgradeHintTmpl()}
  </section>
  <section class="card">
    <h2 class="card__title">${gdpr.requestData}</h2>
    ${!!latestRequest?.get('requestDate') && html`<p class="list__detail">${gdpr.lastRequest} - ${dateOf(latestRequest)}</p>`}
    <p>${gdpr.iGiveMyConsentForVarnel}</p>
    <button type="button" class="btn btn--light" data-qb="requestData">${latestRequest?.isActive() ? gdpr.requestDataStatus : gdpr.requestYourData}</button>
  </section>
  <section class="card">
    <h2 class="card__title">${gdpr.closeAccount}</h2>
    <p>${gdpr.youCanRequestToCloseYourAccount}</p>
    <a class="btn btn--light" href="#player/consentsManagement/closeAccount">${gdpr.requestClosure}</a>
  </section>`;

/** Without its data while that is on its way. */
export const MainTmpl = (data?: Main) => html`
  <div class="page">
    <h1 class="page__title">${gdpr.consentsManagement}</h1>
    ${
      data
        ? ContentTmpl(data)
        : Array.from(
            { length: 3 },
            () =>
              html`<div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`,
          )
    }
  </div>`;
