/*
 * Opens popups with a game's instructions, odds or recent winners, which come from the content
 * system. The game's class name in lower case completes the address, so that "Lotto" leads to
 * "lotto.json" after the prefix of that kind of document. A shared helper fetches the document,
 * turns it into what the template takes and publishes the popup on the message bus; a failure on
 * that way ends in an alert.
 */
import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import type { HowToPlaySlide } from 'site/game/flows/common/templates/HowToPlayCarouselPopupTmpl';
import type { OddsTable } from 'site/game/flows/common/templates/PayTableOddsTmpl';
import { winnersOf } from 'site/game/flows/common/utils/winnersOf';
import { readRecord, readRecords, readText } from 'site/js/utils/common/records';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

const { endPoints } = mobileconfig.cms;

/** Every game has a document of its own. */
const documentOf = ({ url }: CmsEndpoint, { classname }: GameConfig) => `${url}${classname.toLowerCase()}.json`;

const slidesOf = (content: unknown) => readRecords<HowToPlaySlide>(content, 'body');
const oddsOf = (content: unknown): OddsTable => ({ body: readText(readRecord<OddsTable>(content).body) });

/** Opens the popup that shows a document; without the document the player gets an alert. */
const show = async <Content>(
  source: string,
  read: (content: unknown) => Content,
  popup: (content: Content) => PopupRequest,
) => {
  try {
    // The reader gets the content of the first item alone.
    const content = await externalcontentmanager.getContent(source, ([item]) => read(item.content));
    messagebus.publish(EVENTS.OPEN_POPUP, popup(content));
  } catch {
    globalmessagenotifier.showAlert(common.generalError);
  }
};

/**
 * The methods give back the promise of the helper, which fulfils after a failed read too, so
 * callers cannot tell from it which popup came.
 */
export const gameInformation = {
  showHowToPlay: (game: GameConfig) =>
    show(documentOf(endPoints.howToPlayPrefix, game), slidesOf, (slides) => ({
      popupClass: 'howToPlay',
      createElTemplateParams: { slides, gameName: game.isKeno ? 'tormak keno' : game.displayName },
    })),

  // The subtitle stands after the spread content and would win over a field of that name.
  showOddsAndPrizes: (game: GameConfig) =>
    show(documentOf(endPoints.PayTableOddPrefix, game), oddsOf, (content) => ({
      popupClass: 'payTableOdds',
      createElTemplateParams: {
        ...content,
        subtitle: game.isKeno ? common.prizes : `${common.prizes} & ${common.chances}`,
      },
    })),

  showRecentWinners: (game: GameConfig) =>
    show(documentOf(endPoints.recentWinnersPrefix, game), winnersOf, (slides) => ({
      popupClass: 'recentWinners',
      createElTemplateParams: { slides },
    })),
};
