import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import 'site/skin/styleguide.css';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { type IconName, icon, iconNames } from 'site/skin/icons';
import { gameImage, image } from 'site/skin/images';

const games = [
  'lotto',
  'powerball',
  'megamillions',
  'pick3',
  'pick4',
  'luckyforlife',
  'cashforlife',
  'corvixcash',
  'keno',
  'aon',
  'eurojackpot',
  'euromillions',
  'instantTicket',
  'einstants',
  'fantasy5',
];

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

/** A block in its states, below the class names that make it. */
const Sample = (names: string, ...states: Markup[]) => html`
  <figure class="styleguide__sample">
    <figcaption><code>${names}</code></figcaption>
    ${states}
  </figure>`;

const Part = (title: string, ...samples: Markup[]) => html`
  <section class="styleguide__part">
    <h2>${title}</h2>
    ${samples}
  </section>`;

const Balls = (numbers: (number | string)[], secondary: (number | string)[], rowClass?: string) =>
  BallRowTmpl({ primary: numbers, secondary, classname: 'powerball', rowClass });

const Buttons = () =>
  Part(
    'Buttons',
    Sample(
      'btn btn--gold btn--block',
      html`<button type="button" class="btn btn--gold btn--block">Create playslip</button>`,
    ),
    Sample(
      'btn btn--primary | btn--light | btn--text | btn--danger',
      html`
        <div class="styleguide__row">
          <button type="button" class="btn btn--primary">Continue</button>
          <button type="button" class="btn btn--light">Cancel</button>
          <button type="button" class="btn btn--text">Later</button>
          <button type="button" class="btn btn--danger">Delete</button>
        </div>`,
    ),
    Sample(
      'btn--small | btn--icon | is-loading | disabled, ui-disabled',
      html`
        <div class="styleguide__row">
          <button type="button" class="btn btn--light btn--small">${icon('qr-code')} Show</button>
          <button type="button" class="btn btn--light btn--icon" aria-label="Edit">${icon('pencil')}</button>
          <button type="button" class="btn btn--primary is-loading" aria-busy="true">Signing in</button>
          <button type="button" class="btn btn--gold" disabled>Buy now</button>
        </div>`,
    ),
  );

const Fields = () =>
  Part(
    'Fields',
    Sample(
      'input-group > input-group__label + input-group__field + input-group__hint',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guideEmail">E-mail</label>
          <input class="input-group__field" id="guideEmail" type="email" placeholder="name@example.com">
          <span class="input-group__hint">We send your receipts there.</span>
        </div>`,
    ),
    Sample(
      'input-group__box > input-group__field + input-group__reveal',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guidePassword">Password</label>
          <div class="input-group__box">
            <input class="input-group__field" id="guidePassword" type="password" value="secret words" autocomplete="off">
            <button type="button" class="input-group__reveal" aria-label="Show the password">${icon('eye')}</button>
          </div>
        </div>`,
    ),
    Sample(
      'input-group--valid, input-group--error, input-group__feedback-icon, input-error',
      html`
        <div class="input-group input-group--valid">
          <label class="input-group__label" for="guideValid">First name</label>
          <input class="input-group__field" id="guideValid" value="Ada">
          <span class="input-group__feedback-icon">${icon('circle-check')}</span>
        </div>
        <div class="input-group input-group--error">
          <label class="input-group__label" for="guideError">Zip code</label>
          <input class="input-group__field" id="guideError" value="12">
          <span class="input-group__feedback-icon">${icon('circle-alert')}</span>
          <span class="input-error">Please enter 5 digits.</span>
        </div>`,
    ),
    Sample(
      'select.input-group__field',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guideSelect">State</label>
          <select class="input-group__field" id="guideSelect"><option>Ohio</option><option>Iowa</option></select>
        </div>`,
    ),
    Sample(
      'label.checkbox | label.radio | label.switch > input + span',
      html`
        <label class="checkbox"><input type="checkbox" checked><span>Remember me</span></label>
        <label class="radio"><input type="radio" name="guideRadio" checked><span>By e-mail</span></label>
        <label class="radio"><input type="radio" name="guideRadio"><span>By text message</span></label>
        <label class="switch"><input type="checkbox" checked><span>Tell me about jackpots</span></label>
        <label class="switch"><input type="checkbox"><span>Tell me about draws</span></label>`,
    ),
  );

const Choices = () =>
  Part(
    'Choices',
    Sample(
      'choices > choice [aria-pressed] | label.choice > input',
      html`
        <div class="choices">
          ${[1, 2, 4, 8].map(
            (draws) => html`
              <button type="button" class="choice" aria-pressed="${String(draws === 2)}"><b>${draws}</b><small>${draws === 1 ? 'DRAW' : 'DRAWS'}</small></button>`,
          )}
        </div>`,
    ),
    Sample(
      'segmented > segmented__item [aria-pressed] | label.segmented__item > input',
      html`
        <div class="segmented">
          <button type="button" class="segmented__item" aria-pressed="true">Midday</button>
          <button type="button" class="segmented__item" aria-pressed="false">Evening</button>
          <button type="button" class="segmented__item" aria-pressed="false">Both</button>
        </div>`,
    ),
    Sample(
      'tabs > tab [aria-selected]',
      html`
        <div class="tabs" role="tablist">
          <button type="button" class="tab" role="tab" aria-selected="true">Upcoming</button>
          <button type="button" class="tab" role="tab" aria-selected="false">Past draws</button>
        </div>`,
    ),
    Sample(
      'stepper > stepper__button + stepper__value + stepper__button',
      html`
        <div class="styleguide__row">
          <div class="stepper">
            <button type="button" class="stepper__button" aria-label="Fewer" disabled>${icon('minus')}</button>
            <output class="stepper__value">1</output>
            <button type="button" class="stepper__button" aria-label="More">${icon('plus')}</button>
          </div>
        </div>`,
    ),
    Sample(
      'pill pill--brand | --gold | --good | --bad | --game',
      html`
        <div class="styleguide__row">
          <span class="pill">Draft</span><span class="pill pill--brand">Tonight</span><span class="pill pill--gold">${icon('star')} New</span>
          <span class="pill pill--good">Won</span><span class="pill pill--bad">Expired</span><span class="pill pill--game game--powerball">Powerball</span>
        </div>`,
    ),
  );

const Numbers = () =>
  Part(
    'Balls and numbers',
    Sample(
      'BallRowTmpl: balls (balls--sm) > ball, ball--secondary',
      Balls([7, 12, 23, 41, 60], [9]),
      Balls([7, 12, '', '', ''], ['']),
      Balls([7, 12, 23, 41, 60], [18], 'balls--sm'),
    ),
    Sample(
      'number-grid game--<classname> > number-grid__number, is-selected',
      html`
        <div class="number-grid game--powerball">
          ${Array.from({ length: 21 }, (_, index) => index + 1).map(
            (number) => html`
              <button type="button" class="number-grid__number ${number % 6 === 1 && 'is-selected'}">${number}</button>`,
          )}
        </div>`,
    ),
  );

const Games = () =>
  Part(
    'Games',
    Sample(
      'jackpot game--<classname> > jackpot__logo, __label, __amount, __detail, countdown',
      ...['powerball', 'luckyforlife'].map(
        (game) => html`
          <section class="jackpot game--${game}">
            <img class="jackpot__logo" src="${gameImage(game)}" alt="">
            <span class="jackpot__label">Est. jackpot</span>
            <b class="jackpot__amount">$415 Million</b>
            <span class="jackpot__detail">Saturday, Jan 9</span>
            <span class="countdown">${icon('clock')} 02:14:09</span>
          </section>`,
      ),
    ),
    Sample(
      'game--<classname>: --game, --game-ink',
      html`<div class="styleguide__row">${games.map((game) => html`<span class="pill pill--game game--${game}">${game}</span>`)}</div>`,
    ),
    Sample(
      'game-grid > li > game-grid__tile; gameImage(game)',
      html`
        <ul class="game-grid">
          ${games.map((game) => html`<li><button type="button" class="game-grid__tile"><img src="${gameImage(game)}" alt="${game}"></button></li>`)}
        </ul>`,
    ),
    Sample(
      'wager-item game--<classname> > img, __title, __detail, __cost, __boards, __actions',
      html`
        <div class="wager-item game--lotto">
          <img src="${gameImage('lotto')}" alt="Lotto">
          <div><b class="wager-item__title">Lotto</b><p class="wager-item__detail">2 plays, 4 draws</p></div>
          <b class="wager-item__cost">$8.00</b>
          <div class="wager-item__actions">
            <button type="button" class="btn btn--primary btn--small">${icon('qr-code')} View playslip</button>
            <button type="button" class="btn btn--light btn--icon" aria-label="Delete">${icon('trash-2')}</button>
          </div>
        </div>`,
    ),
    Sample(
      'play > play__main (play__title + balls--sm) + btn--text btn--icon',
      html`
        <div class="play">
          <div class="play__main">
            <div class="play__title">Play 1 <span class="pill pill--gold">QP</span></div>
            ${Balls([3, 14, 28, 33, 57], [11], 'balls--sm')}
          </div>
          <button type="button" class="btn btn--text btn--icon" aria-label="Edit">${icon('pencil')}</button>
        </div>`,
    ),
  );

const Surfaces = () =>
  Part(
    'Cards and lists',
    Sample(
      'card (--game, --gold) > card__head > card__title; card__text',
      html`
        <section class="card">
          <div class="card__head"><h3 class="card__title">Your next draw</h3><span class="pill pill--brand">Tonight</span></div>
          <p class="card__text">Two plays are in for the draw at 10:59 PM.</p>
        </section>
        <section class="card card--game game--pick4">
          <h3 class="card__title">Pick 4</h3>
          <p class="card__text">Drawn twice daily.</p>
        </section>`,
    ),
    Sample(
      'list > li > list__row > list__icon + list__main (list__title, list__detail) + list__value + icon',
      html`
        <ul class="list">
          <li>
            <a class="list__row" href="#styleguide">
              <span class="list__icon">${icon('ticket')}</span>
              <span class="list__main"><span class="list__title">My tickets</span><span class="list__detail">3 draws to come</span></span>
              ${icon('chevron-right')}
            </a>
          </li>
          <li>
            <div class="list__row">
              <img class="list__picture" src="${gameImage('keno')}" alt="Keno">
              <span class="list__main"><span class="list__title">Keno</span><span class="list__detail">Dec 22</span></span>
              <span class="list__value">$12.00</span>
            </div>
          </li>
          <li aria-hidden="true">
            <div class="list__row">
              <span class="skeleton skeleton--picture"></span>
              <span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span>
            </div>
          </li>
        </ul>`,
    ),
    Sample(
      'accordion > accordion__item is-open > accordion__title [aria-expanded] + accordion__body',
      html`
        <div class="accordion">
          <section class="accordion__item is-open">
            <h3><button type="button" class="accordion__title" aria-expanded="true">How do I claim a prize?${icon('chevron-down')}</button></h3>
            <div class="accordion__body">Take your ticket to any retailer.</div>
          </section>
          <section class="accordion__item">
            <h3><button type="button" class="accordion__title" aria-expanded="false">When are the draws?${icon('chevron-down')}</button></h3>
          </section>
        </div>`,
    ),
    Sample(
      'qr > h2 + qr__logo + qr__frame game--<classname>',
      html`
        <div class="qr">
          <h3>My playslip</h3>
          <img class="qr__logo" src="${gameImage('powerball')}" alt="Powerball">
          <div class="qr__frame game--powerball">${QrCodeTmpl('LOT02:WPD2MYHNK0S051223344506')}</div>
        </div>`,
    ),
    Sample(
      'CarouselTmpl: carousel, carousel-dots, carousel__arrows > carousel__arrow',
      CarouselTmpl({ slides: [html`<div class="card card--gold"><h3 class="card__title">One slide</h3></div>`] }),
      html`
        <div class="carousel-dots">
          <button type="button" class="swiper-pagination-bullet swiper-pagination-bullet-active" aria-label="Slide 1"></button>
          <button type="button" class="swiper-pagination-bullet" aria-label="Slide 2"></button>
        </div>
        <div class="carousel__arrows">
          <button type="button" class="carousel__arrow carousel__arrow--previous" aria-label="Previous"></button>
          <button type="button" class="carousel__arrow carousel__arrow--next" aria-label="Next"></button>
        </div>`,
    ),
    Sample(
      'strip > picture-tile > img + picture-tile__ribbon',
      html`
        <div class="strip">
          ${['einstant-game-placeholder', 'instant-ticket-placeholder-sq', 'einstant-game-placeholder'].map(
            (name) => html`
              <button type="button" class="picture-tile"><img src="${image(name)}" alt="Game"><span class="picture-tile__ribbon">Win up to $500</span></button>`,
          )}
        </div>`,
    ),
  );

const Dialog = (content: Markup) => html`<div class="popup__card styleguide__card">${content}</div>`;

const Notices = () =>
  Part(
    'Messages, popups, empty pages',
    Sample(
      'alert in (alert--good | --warning | --error) > icon + alert__text + alert__close',
      ...(
        [
          ['', 'info', 'The draw starts in five minutes.'],
          ['alert--good', 'circle-check', 'Your playslip is saved.'],
          ['alert--warning', 'triangle-alert', 'You have reached your maximum number of plays.'],
          ['alert--error', 'circle-alert', 'We could not load your tickets.'],
        ] as [string, IconName, string][]
      ).map(
        ([modifier, sign, text]) =>
          html`<div class="alert in ${modifier}">${icon(sign)}<div class="alert__text">${text}</div></div>`,
      ),
    ),
    Sample(
      'toast slide-in-down > toast__icon + toast__text + toast__close',
      html`
        <div class="toast">
          <span class="toast__icon">${icon('bell')}</span>
          <div class="toast__text"><b>Jackpot alert</b><br>Powerball is at $415 Million.</div>
          <button type="button" class="toast__close" aria-label="Close">${icon('x')}</button>
        </div>`,
    ),
    Sample(
      'popup__dialog > popup__icon + popup__title + popup__text + popup__actions (--side-by-side)',
      Dialog(html`
        <div class="popup__dialog">
          <span class="popup__icon">${icon('log-out')}</span>
          <h3 class="popup__title">Log out?</h3>
          <div class="popup__text">Your playslips stay on this phone.</div>
          <div class="popup__actions">
            <button type="button" class="btn btn--primary btn--block">Log out</button>
            <button type="button" class="btn btn--light btn--block">Cancel</button>
          </div>
        </div>`),
    ),
    Sample(
      'popup-notification popup-error | popup-warning | popup-info',
      html`<div class="popup-notification popup-error">The password is not right.</div>`,
      html`<div class="popup-notification popup-warning">One more try before your account is locked.</div>`,
      html`<div class="popup-notification popup-info">We have sent you an e-mail.</div>`,
    ),
    Sample(
      'empty-state > empty-state__picture | empty-state__icon + __title + __text + btn',
      ...[
        ['playslips-empty', 'No playslips yet', 'Pick a game and keep your lucky numbers here.', 'Add a playslip'],
        ['nothing-found', 'Nothing found', 'Try another filter.', 'Change the filter'],
        ['something-wrong', 'Something went wrong', 'We could not load your tickets.', 'Try again'],
      ].map(
        ([picture = '', title, text, action]) => html`
          <section class="empty-state">
            <img class="empty-state__picture" src="${image(picture)}" alt="">
            <h2 class="empty-state__title">${title}</h2>
            <p class="empty-state__text">${text}</p>
            <button type="button" class="btn btn--primary">${action}</button>
          </section>`,
      ),
    ),
    Sample('DotsTmpl: dots', DotsTmpl()),
  );

const Wizard = () =>
  Part(
    'Building a wager',
    Sample(
      'wizard-header > img + wizard-header__jackpot + wizard-steps',
      html`
        <div class="wizard-header game--powerball">
          <img src="${gameImage('powerball')}" alt="Powerball">
          <div class="wizard-header__jackpot">
            <p class="wizard-header__label">Est. Jackpot</p>
            <p class="wizard-header__amount">$284 Million</p>
            <p class="wizard-header__date">Next Draw: Thu, Dec 24</p>
          </div>
          <ol class="wizard-steps">
            <li class="wizard-steps__step is-complete">Play Options</li>
            <li class="wizard-steps__step is-active">Add Plays</li>
            <li class="wizard-steps__step">Draw Options</li>
          </ol>
        </div>`,
    ),
    Sample(
      'play-choice (--gold) > icon + span + icon',
      html`<button type="button" class="play-choice">${icon('grid-3x3')}<span>My Numbers</span>${icon('chevron-right')}</button>`,
      html`<button type="button" class="play-choice play-choice--gold">${icon('dices')}<span>Quick Pick</span>${icon('chevron-right')}</button>`,
    ),
    Sample(
      'add-plays > add-plays__button + add-plays__shake',
      html`
        <div class="add-plays">
          <button type="button" class="add-plays__button">${icon('grid-3x3')}<span>Select Numbers</span></button>
          <button type="button" class="add-plays__button">${icon('dices')}<span>Quick Pick</span></button>
          <p class="add-plays__shake">${icon('vibrate')}<span>Shake</span></p>
        </div>`,
    ),
    Sample(
      'option > option__label + option__picker (is-selected) | segmented option__choice',
      html`
        <div class="option">
          <span class="option__label">Number of Draws:</span>
          <button type="button" class="option__picker is-selected"><span>2 DRAWS</span>${icon('chevron-down')}</button>
        </div>`,
      html`
        <div class="option">
          <span class="option__label">Add Power Play? <small>(Extra $1.00 per Play)</small></span>
          <div class="segmented option__choice">
            <button type="button" class="segmented__item" aria-pressed="true">YES</button>
            <button type="button" class="segmented__item" aria-pressed="false">NO</button>
          </div>
        </div>`,
    ),
  );

const Pictures = () =>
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
      "icon('<name>')",
      html`<div class="styleguide__pictures">${iconNames.map((name) => html`<span>${icon(name)}<code>${name}</code></span>`)}</div>`,
    ),
  );

/** Every block in every state, for the people who build screens. */
export const StyleguideTmpl = () => html`
  <div class="page styleguide">
    ${[Buttons(), Fields(), Choices(), Numbers(), Games(), Surfaces(), Notices(), Wizard(), Pictures()]}
  </div>`;
