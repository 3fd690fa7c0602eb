import { commonutils } from 'site/js/utils/common/CommonUtils';
import { PastLostDrawDetailsTmpl } from '../templates/PastLostDrawDetailsTmpl';
import { PastWonDrawDetailsView } from './PastWonDrawDetailsView';

/** A ticket that has won nothing in a draw; second chance may still take it. */
export class PastLostDrawDetailsView extends PastWonDrawDetailsView {
  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="playForSecondChance"]': commonutils.dclick(this.playForSecondChance),
    };
  }

  override getTemplate() {
    return PastLostDrawDetailsTmpl;
  }
}
