import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';

export interface PlayslipCode {
  wager: WagerModel;
  game: GameConfig;
}

/** The wagers with these client ids, as the opener put them into the playslip list. */
export const playslipsOf = (cids: readonly string[]): PlayslipCode[] =>
  cids.flatMap((cid) => {
    const wager = wagermanager.getPlayslipWagerByCID(cid);
    const game = gameconfigmanager.getGameConfiguration(wager?.get('gameName') ?? '');
    return wager && game ? [{ wager, game }] : [];
  });

/** What a terminal reads: the lottery's prefix once, then the wagers. */
export const codeTextOf = (playslips: readonly PlayslipCode[]) => {
  const prefix = `LOT${mobileconfig.siteId}`;
  const texts = playslips.map(({ wager }) =>
    wagerutils.getQRCodeDataString(wager, wager.get('gameName') ?? '').replace(`${prefix}:`, ''),
  );
  return [prefix, ...texts].join(':');
};
