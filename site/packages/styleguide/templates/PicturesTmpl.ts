/*
 * Shows pictures and icons next to the names by which code asks for them. Pictures and signs are
 * listed by hand, but the icons come from iconNames, so a new icon appears by itself.
 */
import { html } from 'site/js/utils/common/html';
import { icon, iconNames } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';

/**
 * Passed to image() as they are; a new picture must be added here to be seen.
 */
const pictures = [
  'logo',
  'no-connection',
  'something-wrong',
  'nothing-found',
  'playslips-empty',
  'scan-barcode',
  'icon-shake',
  'onboarding-visual1',
  'onboarding2-wallet',
  'onboarding2-vouchers',
  'ticket-number',
  'game-placeholder',
  'einstant-game-placeholder',
  'instant-ticket-placeholder-sq',
  'star',
  'retailer-pin',
  'retailer-pin-active',
  'retailer-pin-keno',
  'retailer-pin-lucky',
  'current-position',
];

/**
 * Whole class attributes, so an entry may hold two classes.
 */
const signs = [
  'icon-add',
  'icon-delete',
  'icon-edit',
  'icon-quick-pick',
  'qb-icon qb-icon-valid-bullet',
  'qb-icon qb-icon-multiplier',
  'qb-icon qb-icon-vexa-match',
];

/**
 * The space after each sign keeps neighbors apart, as they are inline elements.
 */
export const PicturesTmpl = () =>
  Part(
    'Pictures and icons',
    Sample(
      "image('<name>')",
      html`
        <div class="styleguide__pictures">
          ${pictures.map((name) => html`<span><img src="${image(name)}" alt=""><code>${name}</code></span>`)}
        </div>`,
    ),
    Sample(
      'icon-*, qb-icon-*: signs inside texts',
      html`
        <p>
          ${signs.map((name) => html`<i class="${name}"></i> `)}
        </p>`,
    ),
    Sample(
      "icon('<name>')",
      html`<div class="styleguide__pictures">${iconNames.map((name) => html`<span>${icon(name)}<code>${name}</code></span>`)}</div>`,
    ),
  );
