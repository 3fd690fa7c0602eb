import type { Markup } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
import { openTicketScanner, type ScanType } from 'site/js/utils/session/openTicketScanner';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { wagerWinPopupTmpl } from '../templates/wagerWinPopupTmpl';

interface TicketResultOptions extends PopupOptionsWith<{ show2CD: boolean }> {
  textData: Markup;
  /** The numbers were typed. */
  isManualCheck?: boolean;
  /** By which scan the same ticket is entered into the players club; without one its code is known. */
  scanType?: ScanType;
  /** What `show2CD` offers. */
  secondChanceSubmit?: () => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    wagerWin: TicketResultOptions;
  }
}

/** The platform's words for a ticket tell a win by themselves. */
const tellsOfWin = (text: string) => /WINNER/i.test(text) && !/NOT|FRONT/i.test(text);

/** Tells whether a ticket has won; after a scan it offers the players club. */
export class WagerWinPopupView extends BasePopupView<TicketResultOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #confirmButton': this.confirm, 'click #secondChanceButton': this.submitForSecondChance };
  }

  override getTemplate() {
    const { textData, createElTemplateParams } = this.options;
    const isWin = tellsOfWin(String(textData));
    return wagerWinPopupTmpl({ text: textData, isWin, show2CD: createElTemplateParams.show2CD });
  }

  async confirm() {
    this.close();
    const player = session.getPlayerData();
    if (this.options.isManualCheck || !player) return;
    const isWanted = await ask('playerClub', { createElTemplateParams: { firstName: player.firstName ?? '' } });
    const needsScan = this.options.scanType === 'secondScanDraw';
    navutils.redirect(isWanted && !needsScan ? '#player/playerClubLink' : '#');
    if (isWanted && needsScan) openTicketScanner({ doScan: true, scanType: 'secondScanDraw' });
  }

  submitForSecondChance() {
    this.options.secondChanceSubmit?.();
  }
}
