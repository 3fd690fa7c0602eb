import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { canShare, SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';

const numbersOf = (wager: WagerModel) =>
  (wager.get('rows') ?? [])
    .map(({ primary, secondary }) => [...primary, ...secondary].map(({ number }) => `${number} `).join(''))
    .join(' and ');

interface Shared {
  /** The button is drawn there. */
  place: HTMLElement;
  wager: WagerModel;
  /** Of the game, as texts and picture addresses have it. */
  gameName: string;
}

/** Gives bought wagers a button that shares them, with the texts that the page has for it. */
export const offerSharing = async (gamepage: string, shared: readonly Shared[]) => {
  if (!canShare() || !shared.length) return;
  try {
    const texts = await sharingTextsOf(gamepage);
    const { s2nUpcommingTitle, downloadLink } = common.sharing;
    for (const { place, wager, gameName } of shared) {
      new SocialSharingWidget(
        place,
        commonutils.formatMessage(texts.message, gameName, numbersOf(wager), downloadLink),
        commonutils.formatMessage(texts.subject, s2nUpcommingTitle),
        commonutils.formatMessage(texts.image, mobileconfig.serviceHostExact, gameName),
      ).render();
    }
  } catch (error) {
    // An alert would make the player believe that the purchase had failed.
    console.log(`[offerSharing] ${(error as Error).message}`);
  }
};
