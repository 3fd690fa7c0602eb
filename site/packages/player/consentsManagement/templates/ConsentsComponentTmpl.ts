/*
 * Draws the list of consents, one switch per consent, and shares helpers for the wording and the
 * approval date with other templates. ConsentsComponentView draws the whole list first and later
 * swaps a single row for a new ConsentTmpl. It finds a row, and the consent of a clicked element,
 * through data-consent.
 */
import type { ConsentModel, ConsentWording } from 'site/externalServices/qb/js/models/ConsentModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/consent.css';

const { gdpr } = common;

/** For popups, which take markup: the lines stay lines. */
export const bodyOf = (wording: Partial<ConsentWording> | undefined) => (wording?.body ?? '').replace(/\r?\n/g, '<br>');

/** "Consent approved - 12/24/2026" */
export const ApprovedTmpl = (date: number | undefined) =>
  Boolean(date) &&
  html`<p class="list__detail">${gdpr.consentApproved} - ${commonutils.formatDate(date, common.dateFormats.genericDateFormat)}</p>`;

const UpdateTmpl = () => html`
  <div class="consent__update">
    <button type="button" class="btn btn--light btn--small" data-qb="updateConsent">${gdpr.updateConsent}</button>
    <button type="button" class="btn btn--text btn--small" data-qb="whyUpdate">${gdpr.whyAmIBeingAskedForThis}</button>
  </div>`;

export const ConsentTmpl = (consent: ConsentModel) => {
  const { id, name, playerConsent } = consent.attributes;
  // An empty short description falls back to the name as well. The aria-label below takes this
  // plain label, without the invisible break.
  const label = consent.getCurrentVersion()?.shortDescription || name;
  // "Analysis/profiling" may break after its slash.
  const shownLabel = label.replace('/', '/\u200B');
  // No answer yet counts as not given, so the switch is off and neither a date nor an update is
  // shown.
  const isGiven = playerConsent?.enabled === true;
  return html`
    <li class="consent" data-consent="${id}">
      <button type="button" class="btn btn--text btn--icon" data-qb="showDetails" aria-label="${label} ${common.showDetails}">${icon('info')}</button>
      <label class="switch">
        <input type="checkbox" role="switch" name="consent_${id}" ${isGiven && 'checked'}>
        <span class="consent__state" data-on="${common.yes}" data-off="${common.no}" aria-hidden="true"></span>
        <span class="consent__name">${shownLabel}</span>
      </label>
      ${isGiven && html`<div class="consent__detail">${ApprovedTmpl(playerConsent.updateDate)}${playerConsent.new === true && UpdateTmpl()}</div>`}
    </li>`;
};

export const ConsentsComponentTmpl = (consents: readonly ConsentModel[]) =>
  html`<ul class="consents">${consents.map(ConsentTmpl)}</ul>`;
