/*
 * Draws the page on which one scanner is tried: its versions, the running test or a note that
 * there is none, the symbology boxes and the buttons. The data-qb attributes are the contract with
 * SdkView, which binds its events to them and writes new counts into them without drawing the page
 * again.
 */
import { html, t } from 'site/js/utils/common/html';
import type { TestedAdapter } from 'site/packages/barcodeScanner/sdk/ScannerAdapter';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import { i18n } from '../nls/i18n';
import { type Counter, counters, type ScanTest } from '../utils/BarcodeScannerSdkManager';
import 'site/skin/catalog-filter.css';

interface SdkPage {
  sdk: TestedAdapter;
  selected: readonly Symbology[];
  test?: ScanTest;
}

/**
 * The field becomes the data-qb by which a later count finds its cell; facts that stay fixed
 * during a test go without one.
 */
const Fact = (name: string, value: string | number, field?: Counter) => html`
  <div><dt>${name}</dt><dd data-qb="${field}">${value}</dd></div>`;

/**
 * The current result starts hidden and empty, since a new test has nothing to compare yet. One
 * counter name picks the label, the number and the data-qb alike.
 */
const TestTmpl = (test: ScanTest) => html`
  <dl class="facts">
    ${Fact(i18n.barcodeType, test.type)}
    ${Fact(i18n.expectedValue, test.data)}
    <div data-qb="currentResult" hidden><dt>${i18n.currentResult}</dt><dd></dd></div>
    ${counters.map((name) => Fact(i18n[name], test[name], name))}
  </dl>`;

export const SdkTmpl = ({ sdk, selected, test }: SdkPage) => html`
  <div class="page">
    <h1 class="page__title">${t(i18n.sdk, sdk.id)}</h1>
    <dl class="facts">${Fact(i18n.sdkVersion, sdk.sdkVersion)}${Fact(i18n.pluginVersion, sdk.pluginVersion)}</dl>
    <section class="card" aria-live="polite">${test ? TestTmpl(test) : html`<p>${i18n.noTest}</p>`}</section>
    <fieldset data-qb="symbologies">
      <legend>${i18n.enabledSymbology}</legend>
      <div class="catalog-filter__pills">
        ${Object.entries(Symbology).map(
          ([name, value]) => html`
            <label class="catalog-filter__pill">
              <input type="checkbox" value="${value}"${selected.includes(value) && html` checked`}>${name}
            </label>`,
        )}
      </div>
    </fieldset>
    <button type="button" class="btn btn--primary" data-qb="scan">${i18n.scan}</button>
    <button type="button" class="btn btn--light" data-qb="setTest">${i18n.setTest}</button>
    <button type="button" class="btn btn--text" data-qb="exit">${i18n.exit}</button>
  </div>`;
