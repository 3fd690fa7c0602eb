import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { canShare, SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';

/** The game as shared texts and picture addresses have it. */
export const sharedName = (classname = '') => (classname === 'aon' ? 'allornothing' : classname.toLowerCase());

interface Shared {
  /** The button is drawn there. */
  place?: HTMLElement;
  classname?: string;
  subject: string;
  /** What was played or won; the game's name and the app's address follow in the text. */
  about: string;
}

/** Gives a ticket the button that shares it, with the texts that its page has for that. */
export const offerTicketSharing = async (gamepage: string, { place, classname, subject, about }: Shared) => {
  if (!canShare() || !place) return;
  const game = sharedName(classname);
  const { formatMessage } = commonutils;
  try {
    const texts = await sharingTextsOf(gamepage);
    new SocialSharingWidget(
      place,
      formatMessage(texts.message, about, game, common.sharing.downloadLink),
      formatMessage(texts.subject, subject),
      formatMessage(texts.image, mobileconfig.serviceHostExact, classname === 'pick4' ? 'pick-4' : game),
    ).render();
  } catch {
    globalmessagenotifier.showAlert(common.generalError);
  }
};
