/*
 * Lists the wagers that the player has bought and not begun, and starts the one that is tapped.
 * `read` supplies the content, the base class keeps and draws it, and `startGame` looks the wager
 * up in that same content.
 */
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { dclick } from 'site/js/utils/common/taps';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { EinstantPurchasedGames, type PurchasedGames } from '../templates/EinstantPurchasedGames';
import { resumeWager } from '../utils/resumeWager';
import { PlayersGamesView } from './PlayersGamesView';

/** The games that the player has bought and not begun. */
export class EinstantsPurchasedGamesView extends PlayersGamesView<PurchasedGames> {
  override bodyClass = 'page-einstants-catalog';
  override readonly panelSettings = { backUrl: '#game/einstants/home', showShoppingCart: true };

  override events() {
    // Spreads the handlers of the base class, as the button for trying again would otherwise do
    // nothing here.
    return { ...super.events(), 'click [data-qb-selector="unattempted-game"]': dclick(this.startGame) };
  }

  override async read(): Promise<PurchasedGames> {
    // Signed out, nothing is asked of the service and the page is drawn with an empty list.
    if (!session.isAuthenticated()) return { wagers: [] };
    try {
      const { model } = await EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
      return { wagers: model.models };
    } catch (error) {
      // A failure becomes content too, so the page is still drawn, with the text of the problem.
      return { wagers: [], problem: UserError.textOf(error) };
    }
  }

  override getTemplate(games?: PurchasedGames) {
    return EinstantPurchasedGames(games);
  }

  async startGame({ currentTarget }: ViewEvent) {
    const isMeant = (wager: EinstantWagerModel) => String(wager.get('revealId')) === currentTarget.dataset.revealId;
    // If several wagers share the reveal id, the last one counts: with 7, 8, 7 a tap on 7 starts
    // the third.
    const wager = this.content?.wagers.filter(isMeant).at(-1);
    if (wager) await resumeWager(wager);
  }
}
