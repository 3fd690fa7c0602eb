/*
 * Puts a share button into the card of each winner found on the page. The texts are read once for
 * all of them, and not at all when the device cannot share or there are no winners.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { RecentWinner } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { sharingTextsOf } from './sharingTextsOf';
import { canShare, SocialSharingWidget } from './widgets/SocialSharingWidget';

/** Gives each winner's card a button that shares it; rejects where the texts cannot be read. */
export const offerWinnersSharing = async (root: HTMLElement, winners: readonly RecentWinner[]) => {
  if (!canShare() || !winners.length) return;
  const { message, subject, image } = await sharingTextsOf('WinnersPage');
  const host = mobileconfig.serviceHostExact;
  for (const [index, { gameDisplayname }] of winners.entries()) {
    // Winners and cards are matched by position, so the cards must be numbered from container0 in
    // the order of this list.
    const holder = root.querySelector<HTMLElement>(`[data-qb-selector="container${index}"]`);
    if (!holder) continue;
    // The picture's address takes the game's name in small letters without spaces: "Mega Cash 5"
    // becomes "megacash5".
    new SocialSharingWidget(
      holder,
      commonutils.formatMessage(message, host),
      commonutils.formatMessage(subject, gameDisplayname),
      commonutils.formatMessage(image, host, gameDisplayname.toLowerCase().replaceAll(' ', '')),
    ).render();
  }
};
