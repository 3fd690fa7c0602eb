/*
 * Shows one draw out of a list held in `opened`, which also says at what index the player stands.
 * The previous and next buttons move that index and render again, so nothing is fetched for a
 * step. Each render works out anew which neighbours can be reached and, where sharing is possible,
 * starts loading the sharing texts in the background. That task handles its own failures and gives
 * up when its place has left the page.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { DrawDetailsView } from 'site/game/common/views/DrawDetailsView';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { canShare, SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';
import { WinningNumbersDetailsTmpl } from '../templates/WinningNumbersDetailsTmpl';
import { payoutTables } from '../utils/payoutTables';

/** A draw of the list that the player has opened, and the way to the draws beside it. */
export class WinningNumbersDetailsView extends DrawDetailsView {
  override readonly listName = 'winningNumbers';

  override events() {
    return {
      'click [data-qb-selector="prev"]': this.previous,
      'click [data-qb-selector="next"]': this.next,
      'click [data-qb-selector="scanMyTicket"]': this.scanMyTicket,
      'click [role="tab"]': this.payoutsShow,
    };
  }

  override render(): this {
    super.render();
    const { gameConfig: game, draw } = this;
    if (!draw) return this;
    this.renderTemplate(
      WinningNumbersDetailsTmpl({
        game,
        draw,
        hasPrevious: this.#isKnown(-1),
        hasNext: this.#isKnown(1),
        tables: payoutTables(game, draw),
      }),
    );
    if (canShare()) void this.initSocialSharingWidget(draw);
    return this;
  }

  /** The newer one, above it in the list. */
  previous() {
    this.#step(-1);
  }

  next() {
    this.#step(1);
  }

  scanMyTicket() {
    openTicketScanner({ isDrawGames: true });
  }

  payoutsShow({ currentTarget }: ViewEvent) {
    for (const tab of this.$('[role="tab"]')) {
      tab.ariaSelected = String(tab === currentTarget);
      // Each tab names its panel by id in `aria-controls`, so the tabs and panels need no common
      // order.
      this.$(`#${tab.getAttribute('aria-controls')}`).prop('hidden', tab !== currentTarget);
    }
  }

  async initSocialSharingWidget(draw: DrawInfoModel) {
    // Looked up before the wait, so that it belongs to the rendering of this draw.
    const place = this.el.querySelector<HTMLElement>('[data-qb-selector="share"]');
    const { displayName, portalImageName = '', isPickGame } = this.gameConfig;
    const date = commonutils.formatDate(draw.getDrawTime(), 'DD/MM/YYYY');
    const primary = draw.getPrimaryNumbers() ?? [];
    // A pick game holds its digits as one string, so '404' is spread into 4, 0 and 4. Other games
    // list whole numbers, the secondary ones last.
    const numbers = isPickGame ? [...(primary[0] ?? '')] : [...primary, ...(draw.getSecondaryNumbers() ?? [])];
    try {
      const { message, subject, image } = await this.during(sharingTextsOf('WinningNumberPage'));
      // A step to another draw during the wait replaces the markup. The old place is then
      // detached, and this late answer must not be drawn.
      if (!place?.isConnected) return;
      const host = mobileconfig.serviceHostExact;
      // Lower case without spaces: 'Pick 3' becomes 'pick3'.
      const address = displayName.toLowerCase().replace(/\s/g, '');
      new SocialSharingWidget(
        place,
        commonutils.formatMessage(message, displayName, date, numbers.join(' '), host, address),
        commonutils.formatMessage(subject, displayName, date),
        commonutils.formatMessage(image, host, portalImageName),
      ).render();
    } catch {
      this.showAlert(common.generalError);
    }
  }

  /** Whether there is a draw beside this one, with its numbers. */
  #isKnown(step: number) {
    const { draws, index } = this.opened;
    // An index before the first or after the last draw gives undefined and so false.
    return Boolean(draws[index + step]?.hasWinningNumbers());
  }

  /** The chevron keeps the focus, for the next step. */
  #step(step: number) {
    // Checks no bounds itself: it relies on the buttons being there only when `#isKnown` holds for
    // that side.
    this.opened.index += step;
    this.render();
    // Has to follow the rendering, which makes new buttons. At the end of the known draws there is
    // no such button, and nothing happens.
    this.$(`[data-qb-selector="${step > 0 ? 'next' : 'prev'}"]`).trigger('focus');
  }
}
