import { mobileconfig } from 'site/config/MobileConfig';
import { WagerModel, type WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { readRecords } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** So many quick picks for so many draws. */
interface Offer {
  rows: number;
  draws: number;
}

/** An offer with its price, and the wager that is bought when its numbers are drawn. */
export interface PreparedOffer extends Offer {
  price: string;
  wagerModel: WagerModel;
}

const prepare = (game: GameConfig, { rows, draws }: Offer): PreparedOffer => {
  const wagerModel = new WagerModel({
    gameName: game.apiName,
    duration: draws,
    multiplier: false,
    stake: game.basePrice,
    ...(game.isPickGame && { betType: 'Straight' }),
    ...(game.isAON && { drawNames: ['All'] }),
  });
  // Of Lotto two rows are one play.
  const plays = game.isLotto ? 2 * rows : rows;
  const undrawn = Array.from({ length: plays }, (): WagerRow => ({ primary: [], secondary: [] }));
  const price = wagerutils.calculateWagerPrice({ attributes: { ...wagerModel.attributes, rows: undrawn } });
  return { rows: plays, draws, price: dollars(price), wagerModel };
};

const readOffers = async (classname: string) => {
  const { buyNowContent } = mobileconfig.cms.endPoints;
  return quietly(() =>
    externalcontentmanager.getContent(buyNowContent, (games) => {
      const game = games.find(({ gameName }) => gameName === classname);
      return game && readRecords<Offer>(game.options, 'rows', 'draws');
    }),
  );
};

/** Opens the ready-made wagers of the game that the tapped control names; a game without any opens nothing. */
export const handleTargetModal = async ({ dataset: { qbGameName: gameName = '' } }: HTMLElement) => {
  const game = gameconfigmanager.gameNamed(gameName);
  try {
    const offers = await readOffers(game.classname);
    if (!offers) return;
    // The prices are the platform's.
    await quietly(() => gameconfigloader.loadRulesOf([game]));
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'playNow',
      createElTemplateParams: { game, offers: offers.map((offer) => prepare(game, offer)) },
    });
  } catch {
    globalmessagenotifier.showAlert(common.errorWhenRetrievingQuickBuyContent, common.failureCallbackGenericTitle);
  }
};
