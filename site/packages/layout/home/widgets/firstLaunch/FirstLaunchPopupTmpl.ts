/*
 * Builds the welcome popup: a logo, a carousel of two slides and a button marked `popupClose`. The
 * first slide is one large picture with a tip, the second holds two blocks made by `Way`.
 */
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import 'site/skin/welcome.css';

const { title, tip1, register, tip2, guestMode, tip3 } = common.firstLaunchPopup;

/**
 * The `alt` is empty because the heading and the text below already say what matters, so screen
 * readers pass over the picture.
 */
const Way = (picture: string, heading: string, text: string) => html`
  <div class="welcome__way">
    <img class="welcome__picture" src="${image(picture)}" alt="">
    <h3>${heading}</h3>
    <p>${text}</p>
  </div>`;

/**
 * A function, so the slides are built anew for each popup, whereas the texts above are read once
 * when the module loads.
 */
const slides = () => [
  html`
    <div class="welcome__slide">
      <h2 class="popup__title">${title}</h2>
      <img class="welcome__picture welcome__picture--large" src="${image('onboarding-visual1')}" alt="">
      <p>${tip1}</p>
    </div>`,
  html`
    <div class="welcome__slide">
      ${[Way('onboarding2-wallet', register, tip2), Way('onboarding2-vouchers', guestMode, tip3)]}
    </div>`,
];

export const FirstLaunchPopupTmpl = () => html`
  <div id="firstLaunchPopup" class="welcome">
    <img class="welcome__logo" src="${image('logo')}" alt="">
    ${CarouselTmpl({ slides: slides(), label: title })}
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="popupClose">${common.gotIt}</button>
  </div>`;
