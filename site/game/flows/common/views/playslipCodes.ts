import { mobileconfig } from 'site/config/MobileConfig';
import { type GameWager, withGames } from 'site/game/common/utils/gameWagers';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';

/** The wagers with these client ids, as the opener put them into the playslip list. */
export const playslipsOf = (cids: readonly string[]) =>
  withGames(cids.flatMap((cid) => wagermanager.getPlayslipWagerByCID(cid) ?? []));

/** What a terminal reads: the lottery's prefix once, then the wagers. */
export const codeTextOf = (playslips: readonly GameWager[]) => {
  const prefix = `LOT${mobileconfig.siteId}`;
  const texts = playslips.map(({ wager, game }) =>
    wagerutils.getQRCodeDataString(wager, game.apiName).replace(`${prefix}:`, ''),
  );
  return [prefix, ...texts].join(':');
};
