import { mobileconfig } from 'site/config/MobileConfig';
import { type GameWager, withGames } from 'site/game/common/utils/gameWagers';
import { isPlayable } from 'site/game/common/utils/isPlayable';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { common } from 'site/nls/i18n';

/** The wagers with these client ids, as the opener put them into the playslip list. */
export const playslipsOf = (cids: readonly string[]) =>
  withGames(cids.flatMap((cid) => wagermanager.getPlayslipWagerByCID(cid) ?? []));

/** What a terminal reads: the lottery's prefix once, then the wagers. Throws for one that no playslip could hold. */
export const codeTextOf = (playslips: readonly GameWager[]) => {
  if (!playslips.every(({ game, wager }) => isPlayable(game, wager))) throw new Error('A wager cannot be played.');
  const prefix = `LOT${mobileconfig.siteId}`;
  const texts = playslips.map(({ wager, game }) =>
    wagerutils.getQRCodeDataString(wager, game.apiName).replace(`${prefix}:`, ''),
  );
  return [prefix, ...texts].join(':');
};

/** Draws one code of them all. Gives whether it can be read; the player sees where it cannot. */
export const drawCode = (frame: JQuery, playslips: readonly GameWager[]) => {
  try {
    setHtml(frame, QrCodeTmpl(codeTextOf(playslips)));
    return true;
  } catch (reason) {
    console.error('[playslipCodes] a code cannot be drawn', reason);
    frame.text(common.generalError);
    return false;
  }
};
