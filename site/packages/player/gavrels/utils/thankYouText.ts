import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { t } from 'site/js/utils/common/html';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

/** What the giver is sent with the player's thanks. */
export const thankYouText = (gift: GavrelVoucherModel) =>
  t(common.thankYouForYourGiftMessage, gift.get('gift').creator ?? '', session.getPlayerData()?.firstName ?? '');
