/*
 * Shows the players club invitation, with its text taken from a bundled JSON document and not from
 * the opener's contentModel. Clicks, closing and callbacks are inherited from
 * WelcomeBasePopupView.
 */
import { markupOf } from 'site/js/utils/common/html';
import invitation from 'site/packages/cms/mock/en/1.0.0/PlayerClubPopup.json';
import { PlayerClubPopupTmpl } from 'site/packages/player/register/templates/PlayerClubPopupTmpl';
import { WelcomeBasePopupView, type WelcomeOptions } from './WelcomeBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    playerClub: WelcomeOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /**
     * Matches the literal true that the inherited followContent passes to onAnswer.
     */
    playerClub: true;
  }
}

/** Asks whether the ticket that was checked is to take part in the players club. */
export class PlayerClupPopupView extends WelcomeBasePopupView {
  override getTemplate() {
    const { firstName = '' } = this.options.createElTemplateParams;
    return PlayerClubPopupTmpl({ firstName, content: markupOf(invitation.contentBody) });
  }
}
