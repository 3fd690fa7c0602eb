/*
 * Shows the surfaces that hold content: headers, cards, lists, facts, banners, accordions, codes,
 * carousels and strips of tiles. Simple blocks are written out as markup, while the banner, the QR
 * code and the carousel come from the templates of the program itself, so the guide follows their
 * changes. Nothing here reacts to a press; open, active and loading states are set by hand in
 * classes and ARIA attributes. Sample links lead to "#styleguide" instead of a page of the
 * program.
 */
import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { BannerContentTemplate } from 'site/packages/cms/templates/BannerContentTemplate';
import { icon } from 'site/skin/icons';
import { gameImage, image } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';

/**
 * The list shows three kinds of row: a link, a plain row with a value, and a loading one. The
 * loading row is hidden from screen readers, as it has shapes but no words. In the accordion, the
 * class is-open and aria-expanded must agree: the first item has both and a body, the second has
 * neither the class nor a body. CarouselTmpl gets a single slide, so the dots and arrows are
 * written by hand as a second state. The strip repeats one picture name to fill three tiles.
 */
export const SurfacesTmpl = () =>
  Part(
    'Cards and lists',
    Sample(
      'sub-header > sub-header__title',
      html`<div class="sub-header"><h3 class="sub-header__title">Official Rules</h3></div>`,
    ),
    Sample(
      'section-head > section-head__title + section-head__link',
      html`
        <div class="section-head">
          <h3 class="section-head__title">Draw Games</h3>
          <a class="section-head__link" href="#styleguide">Winning Numbers</a>
        </div>`,
    ),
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
      'facts > div > dt + dd',
      html`
        <dl class="facts">
          <div><dt>Number of Draws:</dt><dd>2</dd></div>
          <div><dt>Power Play:</dt><dd>Yes</dd></div>
        </dl>`,
    ),
    Sample('skeleton skeleton--card', html`<span class="skeleton skeleton--card"></span>`),
    Sample(
      'BannerContentTemplate: banner',
      BannerContentTemplate({
        bannerImage: image('onboarding2-vouchers'),
        contentText: 'Play Powerball tonight',
        linkText: 'Play now',
        linkAction: '#styleguide',
        closeBtn: true,
      }),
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
