/*
 * Shows past wagers of one game as slides and turns the one in view into the wager being built.
 * `select` takes the play at the carousel's index, has `again` make a new wager of it, gives that
 * to the wager manager and leads to the plays page of the wizard, which finds it there.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { PlayRecentPlayPopupTmpl, type RecentPlay } from 'site/game/common/templates/PlayRecentPlayPopupTmpl';
import { again } from 'site/game/common/utils/again';
import { countedSlides } from 'site/game/common/utils/countedSlides';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';

type RecentPlayOptions = PopupOptionsWith<RecentPlay>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    recentPlay: RecentPlayOptions;
  }
}

/** Past wagers of a game, to swipe through and play again. */
export class PlayRecentPlayPopupView extends BaseCarouselPopupView<RecentPlayOptions> {
  override popupType = 'standard';

  override events() {
    return { 'click [data-qb-selector="recentPlayPopupQuickSelectBtn"]': this.select };
  }

  override getTemplate() {
    return PlayRecentPlayPopupTmpl(this.options.createElTemplateParams);
  }

  override carouselOptions() {
    return countedSlides(this.$el);
  }

  select() {
    const { gameConfig, slides } = this.options.createElTemplateParams;
    // Without a carousel the first slide counts. If there is no play at the index, nothing
    // happens: the popup stays open and the current wager is untouched.
    const played = slides[this.carousel?.activeIndex ?? 0];
    if (!played) return;
    const wager = again(played);
    // `WagerView` prefers the wager inside a subscription, so one left over would hide the new
    // wager.
    wagermanager.deleteSubscriptionModel();
    wagermanager.putWagerModel(wager);
    // The slide has shown it. Keno and playslips are paid for in money only.
    if (!gameConfig.isKeno && !mobileconfig.convenience) wager.set('paymentType', played.get('paymentType'));
    // In these games the player has chosen it.
    const isStakeKept = gameConfig.isKeno || gameConfig.isPickGame;
    // A pick game played for 100 keeps 100; Powerball takes its base price, whatever the old wager
    // says.
    wager.set('stake', isStakeKept ? wagerutils.calculateStake(wager) : gameConfig.basePrice);
    if (gameConfig.isKeno) wager.set('amountPerDraw', wagerutils.calculateAmountPerDraw(wager));
    this.close();
    this.redirect(wizardRoute(gameConfig, 'plays', 'recent'));
  }
}
