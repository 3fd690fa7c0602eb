/*
 * Shows the start page for finding out about a win, with a button for the ticket scanner and a
 * list of drawn games. The scanner opens as a popup through the message bus, while a game leads to
 * its own page.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { barcodeScannerHomeTmpl } from '../templates/barcodeScannerHomeTmpl';

/** Instant games are not drawn. */
const isDrawn = ({ productId }: GameConfig) => Boolean(productId) && Number(productId) !== 19;

/** "Did I Win?": by a ticket's bar code, or by the winning numbers of its game. */
export class BarcodeScannerHomeView extends BaseView {
  override events() {
    return {
      'click [data-qb-selector="scanMyTickets"]': this.scanMyTickets,
      'click [data-qb-selector="launchGame"]': this.openWinningNumbers,
    };
  }

  override render() {
    this.renderPanels({ showNav: true });
    // A game without a productId is left out, as is one with 19, whether that is a number or text.
    return this.renderTemplate(barcodeScannerHomeTmpl({ games: gameconfigmanager.getAllGames().filter(isDrawn) }));
  }

  scanMyTickets() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'ticketScanner' });
  }

  openWinningNumbers({ currentTarget }: ViewEvent) {
    // The name comes from the button's data-game-name; a game called abc would lead to
    // #game/abc/winningNumbers.
    this.redirect(`#game/${currentTarget.dataset.gameName}/winningNumbers`);
  }
}
