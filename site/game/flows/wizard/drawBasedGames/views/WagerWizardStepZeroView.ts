import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { showJackpot } from 'site/game/flows/wizard/utils/WizardUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { GamePageBalls } from '../templates/GamePageBalls';
import { WagerWizardStepZeroTmpl } from '../templates/WagerWizardStepZeroTmpl';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Where the winning-numbers page leads back to. */
    winningNumbersBackUrl?: string;
  }
}

/** The page of a draw-based game, from which its wizard starts. */
export class WagerWizardStepZeroView extends DrawGameSummaryView {
  override bodyClass = 'page-wizard';

  override events() {
    return {
      'click [data-qb-selector="howToPlay"]': this.howToPlay,
      'click [data-qb-selector="oddsAndPrizes"]': this.oddsAndPrizes,
      'click [data-qb-selector="winningNumbers"]': this.winningNumbers,
      'click [data-qb-selector="ticketScanner"]': this.scanBarcode,
      'click [data-qb-selector="playNow"]': this.playNow,
      'click [data-qb-selector="myplayslip"]': this.myPlayslips,
    };
  }

  override async handlePageChange() {
    await this.changePage();
    mobileapp.redirectAfterLoad = undefined;
    try {
      this.#showDraws((await this.during(quietly(() => externalservicemanager.getDrawInfo()))).model);
    } catch (reason) {
      console.log('[WagerWizardStepZeroView] the draws cannot be read', reason);
    }
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(WagerWizardStepZeroTmpl({ gameConfig: this.gameConfig }));
    const known = externalservicemanager.getKnownDrawInfo();
    if (known) this.#showDraws(known);
    return this;
  }

  override updateTitle() {
    document.title = `${this.gameConfig.displayName} ${common.pageTitles.wizardInfoSuffix}`;
  }

  updateJackpotAmounts(draw?: DrawInfoModel) {
    this.$('[data-qb-selector="estimatedJackpot"]').removeClass('pending');
    showJackpot(this.$el, this.gameConfig, draw);
  }

  updateWinningNumbers(draws: DrawInfoCollection) {
    const item = this.gameConfig;
    const latest = draws
      .findByGameName(item.apiName)
      .filter((draw) => draw.get('status') === 'PAYABLE')
      .sort((a, b) => Number(b.getDrawTime()) - Number(a.getDrawTime()))[0];
    const date = latest
      ? commonutils.formatDate(latest.getCloseTime(), common.dateFormats.nextDrawDateMainCarousel)
      : common.resultsPending;
    setHtml(
      this.$('[data-qb-selector="balls"]'),
      GamePageBalls({
        item,
        date,
        results: latest && { primary: latest.getPrimaryNumbers(), secondary: latest.getSecondaryNumbers() },
        doublePlayResults: latest && {
          primary: latest.getDoublePlayPrimaryNumbers(),
          secondary: latest.getDoublePlaySecondaryNumbers(),
        },
        multiplier: latest?.getMultiplier(),
      }),
    );
  }

  winningNumbers() {
    mobileapp.winningNumbersBackUrl = `#game/${this.classname}/wizard/0`;
    this.redirect(`#game/${this.classname}/winningNumbers`);
  }

  scanBarcode() {
    this.whenSignedIn(() => this.redirect('#barcodeScanner/home'));
  }

  playNow() {
    const start = `#game/${this.classname}/wizard/1`;
    if (session.isAuthenticated()) return this.redirect(start);
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl: start });
  }

  myPlayslips() {
    this.redirect('#playslipHolder');
  }

  #showDraws(draws: DrawInfoCollection) {
    this.updateJackpotAmounts(draws.getOpenDrawByGameName(this.gameName));
    this.updateWinningNumbers(draws);
  }
}
