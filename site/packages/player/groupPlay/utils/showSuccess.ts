import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { attempts } from 'site/game/common/utils/buying/attempts';
import { frameDrawn } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { GroupSuccess } from '../templates/GroupPlaySuccessPopupTmpl';
import { avatarUrl } from './picture';

/** Before anything is sent: the network may be gone by the time that it is needed. */
export const loadSuccess = () => import('../views/GroupPlaySuccessPopupView');

/** Thanks for the purchase, and leads to the group. */
export const showSuccess = (
  id: string,
  group: Partial<GroupModel['attributes']>,
  how: Pick<GroupSuccess, 'joinGroup' | 'invitationSent'>,
) => {
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'groupSuccess',
    createElTemplateParams: { groupName: group.name ?? '', groupAvatar: avatarUrl(group.avatarId), ...how },
    cancelCallback: () => navutils.redirect(`#player/groupPlay/${id}/true`),
    onOpen: () => void frameDrawn().then(() => attempts.forgetSettled(id)),
  });
};
