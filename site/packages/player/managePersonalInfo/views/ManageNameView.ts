/*
 * Lets the player change the nickname in the player profile, and announces a saved change so that
 * other parts of the app can load the player's data again.
 */
import type { PlayerProfile } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { playerProfile } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/** What other players see of the player. */
export class ManageNameView extends RecordPageView<PlayerProfile> {
  readonly source = playerProfile;
  override unchangedText = common.updateNickNameAlert;

  override getHeading() {
    return common.nickname;
  }

  override getFields({ nickName }: PlayerProfile) {
    return FieldTmpl({
      name: 'nickName',
      label: common.nickname,
      value: nickName,
      autocomplete: 'nickname',
      isLast: true,
    });
  }

  /**
   * A missing nickname counts as empty, so saving a blank field does not add an empty one to the
   * record.
   */
  override change(record: PlayerProfile, { nickName = '' }: Entries) {
    if (nickName !== (record.nickName ?? '')) record.nickName = nickName;
  }

  /**
   * Publishes the refresh before the base class ends the page, and returns its result so that the
   * caller can wait for it.
   */
  override onSaved() {
    messagebus.publish(EVENTS.REFRESH_PLAYER_INFO);
    return super.onSaved();
  }
}
