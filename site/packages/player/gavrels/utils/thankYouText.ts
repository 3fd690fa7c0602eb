import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { t } from 'site/js/utils/common/html';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

/** What the giver is sent with the player's thanks. Guests have no name. */
export const thankYouText = (gift: GavrelVoucherModel) => {
  const { creator = '' } = gift.get('gift');
  const name = session.getPlayerData()?.firstName;
  return name ? t(common.thankYouForYourGiftMessage, creator, name) : t(common.thankYouWithoutName, creator);
};
