/*
 * Shows rows of balls, the buttons that animate them, a draw result and a grid of numbers. The
 * names of the animations come in as an argument and end up in data-arrival.
 */
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { Part, Sample } from './SampleTmpl';

/**
 * Empty strings stand for balls not yet picked, so a row keeps its full length.
 */
const Balls = (numbers: (number | string)[], secondary: (number | string)[], rowClass?: string) =>
  BallRowTmpl({ primary: numbers, secondary, classname: 'powerball', rowClass });

/**
 * Exported so that the same row can be rendered afresh outside this template.
 */
export const PlayTmpl = () => Balls([7, 12, 23, 41, 60], [9]);

/**
 * The grid runs from 1 to 21. The remainder by 6 is 1 for 1, 7, 13 and 19, so these four are
 * selected.
 */
export const NumbersTmpl = (arrivals: string[]) =>
  Part(
    'Balls and numbers',
    Sample(
      'BallRowTmpl: balls (balls--sm) > ball, ball--secondary',
      PlayTmpl(),
      Balls([7, 12, '', '', ''], ['']),
      Balls([7, 12, 23, 41, 60], [18], 'balls--sm'),
    ),
    Sample(
      'animateBalls(row, type, game)',
      html`
        <div data-sample="arrival">${PlayTmpl()}</div>
        <div class="styleguide__row">
          ${arrivals.map((type) => html`<button type="button" class="btn btn--light btn--small" data-arrival="${type}">${type}</button>`)}
        </div>`,
    ),
    Sample(
      'draw-results > p + BallRowTmpl',
      html`<div class="draw-results"><p>Evening: <b>Tue, Dec 22</b></p>${BallRowTmpl({ primary: [4, 0, 7] })}</div>`,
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
