/*
 * Shows how games look: jackpots, colored pills, tiles, and the rows for wagers and plays. Some
 * samples are written out here, while others call the templates that the game screens can use too,
 * so a change in those shows up in the guide. One list of class names feeds both the pills and the
 * tiles.
 */
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';

/**
 * A name is used twice: in the class "game--" plus the name, which sets the colors, and as the
 * argument of gameImage. A new game needs both a style and a picture.
 */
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

/**
 * Sample takes its states as separate arguments, so the mapped jackpots are spread, whereas a list
 * inside html goes in as an array. The logo has an empty alt because it only decorates, but in a
 * tile the picture is all the button holds, so its alt must name the game. The label "Delete Lotto
 * $8.00" repeats name and cost to tell apart the delete buttons of several items.
 */
export const GamesTmpl = () =>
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
    Sample('game-image <classname>', html`<span class="game-image powerball">Powerball</span>`),
    Sample('PlayCountTmpl: play-count', PlayCountTmpl(2)),
    Sample(
      'wager-list > ItemTmpl, or WagerItemTmpl for a wager: wager-item game--<classname>',
      html`
        <ul class="wager-list">
          ${ItemTmpl({
            id: 'sample',
            name: 'Lotto',
            classname: 'lotto',
            detail: PlayCountTmpl(2),
            cost: '$8.00',
            body: html`<button type="button" class="btn btn--light btn--small">${icon('qr-code')} View playslip</button>`,
            actions: html`<button type="button" class="btn btn--icon" aria-label="Delete Lotto $8.00">${icon('trash-2')}</button>`,
          })}
        </ul>`,
    ),
    Sample(
      'play > play__main (play__title + balls--sm) + btn--text btn--icon',
      html`
        <div class="play">
          <div class="play__main">
            <div class="play__title">Play 1 <span class="pill pill--gold">QP</span></div>
            ${BallRowTmpl({ primary: [3, 14, 28, 33, 57], secondary: [11], classname: 'powerball', rowClass: 'balls--sm' })}
          </div>
          <button type="button" class="btn btn--text btn--icon" aria-label="Edit">${icon('pencil')}</button>
        </div>`,
    ),
  );
