import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import type { HowToPlaySlide } from 'site/game/flows/common/templates/HowToPlayCarouselPopupTmpl';
import type { OddsTable } from 'site/game/flows/common/templates/PayTableOddsTmpl';
import type { RecentWinner } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

const { endPoints } = mobileconfig.cms;

/** Every game has a document of its own. */
const documentOf = ({ url }: CmsEndpoint, { classname }: GameConfig) => `${url}${classname.toLowerCase()}.json`;

/** Opens the popup that shows a document; without the document the player gets an alert. */
const show = async <Content>(source: string, popup: (content: Content) => PopupRequest) => {
  try {
    const [document] = await externalcontentmanager.getContent<{ content: Content }>(source);
    if (!document?.content) throw new Error('The document is empty.');
    messagebus.publish(EVENTS.OPEN_POPUP, popup(document.content));
  } catch {
    // The next tap reads it anew.
    externalcontentmanager.drop(source);
    globalmessagenotifier.showAlert(common.generalError);
  }
};

export const gameInformation = {
  showHowToPlay: (game: GameConfig) =>
    show<HowToPlaySlide[]>(documentOf(endPoints.howToPlayPrefix, game), (slides) => ({
      popupClass: 'howToPlay',
      createElTemplateParams: { slides, gameName: game.isKeno ? 'tormak keno' : game.displayName },
    })),

  showOddsAndPrizes: (game: GameConfig) =>
    show<OddsTable>(documentOf(endPoints.PayTableOddPrefix, game), (content) => ({
      popupClass: 'payTableOdds',
      createElTemplateParams: {
        ...content,
        subtitle: game.isKeno ? common.prizes : `${common.prizes} & ${common.chances}`,
      },
    })),

  showRecentWinners: (game: GameConfig) =>
    show<RecentWinner[]>(documentOf(endPoints.recentWinnersPrefix, game), (slides) => ({
      popupClass: 'recentWinners',
      createElTemplateParams: { slides },
    })),
};
