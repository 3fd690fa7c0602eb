/*
 * Shows the play types and draw times of a pick game and writes each choice straight into the
 * wager. On entry it remembers the plays as they came and fills in what the wager lacks before the
 * page is drawn. A new play type may reset the stake, and it cuts the plays anew from the
 * remembered ones, not from the wager's present rows. Going on only changes the route, with the
 * pick method kept from entry.
 */
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { pricesOfPlay } from 'site/game/common/utils/costLabels';
import { isPlayable } from 'site/game/common/utils/isPlayable';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { t } from 'site/js/utils/common/html';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WizardStepView } from '../../views/WizardStepView';
import { WagerWizardStepTwoTmpl } from '../templates/WagerWizardStepTwoTmpl';
import { getSortedBetTypes } from '../utils/getSortedBetTypes';

const chosen = ({ currentTarget }: ViewEvent) => (currentTarget as HTMLInputElement).value;

/** Settles which digits of a draw have to match, and which of the day's draws are played. */
export class WagerWizardStepTwoView extends WizardStepView {
  override step = 2;
  #pickMethod = '';
  /** As the player brought them along: a play cut short for one play type is whole again for the next. */
  #plays: readonly WagerRow[] = [];

  override events() {
    return {
      'change [name="betType"]': this.handleBetTypeClick,
      'change [name="betName"]': this.handleDrawNameClick,
      'click [data-qb-selector="next"]': this.goNext,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  override async handlePageChange(pickMethod?: string | null) {
    this.#pickMethod = pickMethod ?? 'quickpick';
    // Taken anew on each visit, as a later page may have changed the plays. They keep all their
    // digits because `#fitPlays` copies a play before it cuts it.
    this.#plays = this.rows;
    StateManager.resetAll();
    // A wager that has plays is not set up again, so an edited one keeps its choices.
    if (!this.rows.length) this.initWager();
    const wager = this.getWagerModel();
    // Fills only a gap. The dispatcher opens this step once `haveRules` has found at least one
    // play type on offer.
    if (!wager.get('betType')) wager.set('betType', getSortedBetTypes(this.gameConfig)[0]?.id);
    if (!wager.get('drawNames')?.length) wager.set('drawNames', ['MIDDAY']);
    await this.changePage();
  }

  override render() {
    const game = this.gameConfig;
    this.renderWayBack(wizardRoute(game, 'start'), { backConfirmMessage: this.getBackConfirmMessage() });
    const { betType, drawNames } = this.getWagerModel().attributes;
    this.renderTemplate(
      WagerWizardStepTwoTmpl({ betTypes: getSortedBetTypes(game), betType, drawName: drawNames?.[0] }),
    );
    this.renderStrip();
    return this;
  }

  handleBetTypeClick(event: ViewEvent) {
    const wager = this.getWagerModel();
    const prices = pricesOfPlay(chosen(event));
    // The stake stays while both play types have the same number of prices; otherwise it falls
    // back to the first price of the new one. From prices of 50 and 100 to 100 alone it becomes
    // 100. This has to come before the new play type is set, as the old one is read from the
    // wager.
    if (prices.length !== pricesOfPlay(wager.get('betType')).length) wager.set('stake', prices[0]);
    wager.set('betType', chosen(event));
    // Needs the new play type in the wager, by which the number of digits and the check of the
    // plays go.
    this.#fitPlays();
  }

  handleDrawNameClick(event: ViewEvent) {
    // The duration belongs to the draw time: BOTH for 5 becomes EVENING for 1.
    this.getWagerModel().set({ drawNames: [chosen(event)], duration: 1 });
  }

  goNext() {
    // The dispatcher turns 'create' into 'edit' when the wager already has plays.
    this.redirect(wizardRoute(this.gameConfig, 'plays', this.#pickMethod, 'create'));
  }

  /** Of plays with too many digits the last ones stay; the player is told where the digits don't do. */
  #fitPlays() {
    const wager = this.getWagerModel();
    const digits = Number(this.rules.minPrimarySelections);
    // With 2 digits 123 becomes 23. A play that is shorter than asked, such as 70 for 3 digits,
    // passes uncut and is found below.
    const plays = this.#plays.map((play) => ({ ...play, primary: play.primary.slice(-digits) }));
    // Stored even when some don't do, so the player can still choose another play type; the page
    // of plays drops those that remain unplayable.
    wager.set('rows', plays);
    if (!plays.length || isPlayable(this.gameConfig, wager)) return;
    const isTooShort = plays.some(({ primary }) => primary.length < digits);
    this.showAlert(
      isTooShort
        ? t(common.pickGames.playStyleLengthError, wager.get('betType') ?? '', digits)
        : common.invalidNumberSelection,
      common.failureCallbackGenericTitle,
    );
  }
}
