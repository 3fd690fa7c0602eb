/*
 * Shows the games that can have a voucher and leads from a tapped one into the wizard. The game's
 * name travels in the address, where the wizard's dispatcher picks it up.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { CreateVouchersTmpl } from '../templates/CreateVouchersTmpl';

/** The games for which there are vouchers. */
export class CreateVouchersView extends BaseView {
  override events() {
    return { 'click [data-qb-selector="launchGame"]': this.openWizard };
  }

  override render() {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    // The dispatcher tests the same flag, so a game left out here cannot be opened by its address
    // either.
    const games = gameconfigmanager.getAllGames().filter((game) => game.showInCreateVoucherPage);
    return this.renderTemplate(CreateVouchersTmpl(games));
  }

  openWizard({ currentTarget }: ViewEvent) {
    this.redirect(`#player/rewards/voucher/${currentTarget.dataset.gameName}/wizard/0`);
  }
}
