/*
 * Draws a menu of the pages that explain second chance, one row with icon, label and description
 * for each entry of `rows`.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';

/**
 * The first item ends the address: 'faq' leads to `#secondChance/faq`, so it has to match a route
 * in `main.ts`. The texts are read once, when the module loads; a later change to `common` would
 * not reach these rows.
 */
const rows: readonly (readonly [page: string, sign: IconName, label: string, description: string])[] = [
  ['howToPlay', 'star', common.how2ndWorks, common.secondChanceHow2ndWorksDescription],
  ['rules', 'info', common.rules.toUpperCase(), common.secondChanceRulesDescription],
  ['howToClaim', 'trophy', common.howToClaim.toUpperCase(), common.secondChanceHowToClaimDescription],
  ['faq', 'circle-help', common.faq.toUpperCase(), common.secondChanceFaqDescription],
];

export const SecondChanceHowItWorksTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.howItWorks}</h1>
    <ul class="list">
      ${rows.map(
        ([page, sign, label, description]) => html`
          <li>
            <a class="list__row" href="#secondChance/${page}">
              <span class="list__icon">${icon(sign)}</span>
              <span class="list__main">
                <span class="list__title">${label}</span><span class="list__detail">${t(description)}</span>
              </span>
              ${icon('chevron-right')}
            </a>
          </li>`,
      )}
    </ul>
  </div>`;
