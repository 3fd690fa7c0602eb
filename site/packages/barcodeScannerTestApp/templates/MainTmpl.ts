/*
 * Draws the start page of the scanner comparison: a row for each adapter it is given, linking to
 * that adapter's own page, with the app's version below. It filters nothing itself, so the caller
 * decides which adapters are offered.
 */
import { appVersion } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import type { TestedAdapter } from 'site/packages/barcodeScanner/sdk/ScannerAdapter';
import { icon } from 'site/skin/icons';
import { i18n } from '../nls/i18n';
import { sdkRoute } from '../utils/sdkRoute';

/**
 * The id is both the row's title and the route parameter by which the next page finds the adapter
 * again. An empty array leaves an empty list under the heading.
 */
export const MainTmpl = (sdks: readonly TestedAdapter[]) => html`
  <div class="page">
    <h1 class="page__title">${i18n.availableSdks}</h1>
    <p>${i18n.selectSdk}</p>
    <ul class="list">
      ${sdks.map(
        ({ id, sdkVersion }) => html`
          <li>
            <a class="list__row" href="${sdkRoute(id)}">
              <span class="list__icon">${icon('scan-barcode')}</span>
              <span class="list__main"><span class="list__title">${id}</span><span class="list__detail">${sdkVersion}</span></span>
              ${icon('chevron-right')}
            </a>
          </li>`,
      )}
    </ul>
    <p class="list__detail">${i18n.version} ${appVersion()}</p>
  </div>`;
