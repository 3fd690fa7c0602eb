/*
 * Puts the licence scan button above the shared personal fields, so a scan can spare the player
 * the typing.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { ScanButtonTmpl } from '../fields/ScanButtonTmpl';
import { PersonalInfoTmpl } from '../PersonalInfoTmpl';

export const GdprPersonalDetailsTmpl = () =>
  html`${ScanButtonTmpl(common.scanDrivingLicenseRegistrationBtnLabel)}${PersonalInfoTmpl()}`;
