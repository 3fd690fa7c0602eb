/*
 * Lists a game's past draws and opens the one that is tapped. The base class runs the list, and
 * this class gives it the rows, the answer to an empty result and the click handler.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { DrawHistoryView } from 'site/game/common/views/DrawHistoryView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { _BuildWinningNumberTmpl } from '../templates/_BuildWinningNumberTmpl';
import { DrawGameWinNumTmpl } from '../templates/DrawGameWinNumTmpl';

/** The past draws of a game, without a search. */
export class DrawGameWinNumView extends DrawHistoryView {
  override bodyClass = 'header-no-userbar';

  override events() {
    return { 'click .viewDetails': this.viewDetails };
  }

  override render(): this {
    const { displayName, isKeno } = this.gameConfig;
    this.renderWayBack(isKeno ? '#game/keno/home' : '#', { title: displayName });
    this.renderTemplate(DrawGameWinNumTmpl(this.gameConfig));
    // The template must be rendered before this line, as the list's element is part of it. Nothing
    // waits for the promise, so `render` returns at once.
    void this.renderList(this.$('#winningNumbers')[0] as HTMLElement);
    return this;
  }

  override rowTemplate(draw: DrawInfoModel, index: number) {
    return _BuildWinningNumberTmpl(this.gameConfig, draw, index);
  }

  override onNothingFound() {
    this.showAlert(common.noWinsDraw, common.failureCallbackGenericTitle, '#');
  }

  /**
   * The address was written into the row by its template, such as
   * "game/powerball/winNumView/Details".
   */
  viewDetails(event: ViewEvent) {
    this.openDraw(event, `#${event.currentTarget.dataset.url}`);
  }
}
