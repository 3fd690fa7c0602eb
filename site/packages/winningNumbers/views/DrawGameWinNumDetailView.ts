/*
 * Shows the details of one draw. The base class renders first, and the template follows only if
 * `draw` is set by then.
 */
import { DrawDetailsView } from 'site/game/common/views/DrawDetailsView';
import { DrawGameWinNumDetailTmpl } from '../templates/DrawGameWinNumDetailTmpl';

export class DrawGameWinNumDetailView extends DrawDetailsView {
  override bodyClass = 'header-no-userbar';
  override readonly listName = 'winNumView';

  override render(): this {
    super.render();
    if (this.draw) this.renderTemplate(DrawGameWinNumDetailTmpl(this.gameConfig, this.draw));
    return this;
  }
}
