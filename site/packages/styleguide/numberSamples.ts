/*
 * Plays the arrival animations of drawn balls, each in the same sample row. A click names the
 * animation through its data attribute.
 */
import { setHtml } from 'site/js/utils/common/dom';
import { animateBalls } from 'site/js/views/animateBalls';
import type { BaseView } from 'site/js/views/BaseView';
import { NumbersTmpl, PlayTmpl } from './templates/NumbersTmpl';

const game = {
  classname: 'powerball',
  minSecondarySelections: 1,
  primarySelectionsHighNumber: 69,
  secondarySelectionsHighNumber: 26,
};

export const numberSamples = {
  Tmpl: () => NumbersTmpl(['BOUNCE', 'ROLL', 'SPINNER']),
  start(page: BaseView) {
    page.$('[data-arrival]').on('click', ({ currentTarget }) => {
      const [row] = page.$('[data-sample="arrival"]');
      if (!row) return;
      // The row is filled anew each time, so an animation never starts from what the last one
      // left.
      setHtml(row, PlayTmpl());
      animateBalls(row, currentTarget.dataset.arrival, game);
    });
  },
};
