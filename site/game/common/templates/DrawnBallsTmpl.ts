import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** The numbers of a draw as balls, or a word that they are not out yet. */
export const DrawnBallsTmpl = ({ isPickGame, isKeno, classname }: GameConfig, draw?: DrawInfoModel) => {
  const primary = draw?.getPrimaryNumbers();
  if (!draw || !primary?.length) return html`<span>${common.resultsPending}</span>`;
  // The digits of a pick game come as one text.
  if (isPickGame) return BallRowTmpl({ primary: [...String(primary[0])] });
  if (isKeno) return BallRowTmpl({ primary, rowClass: 'balls--ten' });
  return BallRowTmpl({ primary, secondary: draw.getSecondaryNumbers() ?? [], classname });
};

/** Nothing for draws without a Double Play. */
export const DoublePlayBallsTmpl = ({ isPowerball, classname }: GameConfig, draw?: DrawInfoModel, rowClass = '') => {
  const primary = isPowerball && draw?.getDoublePlayPrimaryNumbers();
  return primary
    ? BallRowTmpl({ primary, secondary: draw?.getDoublePlaySecondaryNumbers() ?? [], classname, rowClass })
    : null;
};
