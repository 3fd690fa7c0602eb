/*
 * Follows Pick 3 links from their parameters to the text of the code that the playslip popup would
 * show. The game is registered by its real `initialize` and gets its rules from the mock
 * platform's rule sets, so bet types are judged as they are for other wagers. Links that break
 * those rules must end in the alert about parameters.
 */
import Backbone from 'backbone';
import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { codeTextOf, playslipsOf } from 'site/game/flows/common/views/playslipCodes';
import { config as scratchers } from 'site/game/instantTicket/config';
import { initialize as pick3 } from 'site/game/pck3/main';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { showLinkedPlayslip } from './linkedPlayslip';

beforeEach(() => {
  Backbone.history.start({ silent: true });
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue();
  // Loading is stubbed out; the one rule set needed is put in by hand below.
  vi.spyOn(gameconfigloader, 'loadGameRuleSets').mockResolvedValue();
  pick3();
  gameconfigmanager.registerLocalGameConfig(scratchers, { title: 'Scratchers' });
  const gameRuleSet = gameRuleSets.find(({ gameId }) => gameId === 'pck3');
  gameconfigmanager.setGameParams({ gameName: 'pck3', gameRuleSet });
});

/** The code that the link's popup shows, or what the player is told in its place. */
const open = async (query: string) => {
  // Set up before the link is opened, so that the popup it asks for is caught.
  const asked: PopupRequest[] = askedPopups();
  await showLinkedPlayslip(
    commonutils.getAllUrlParams(`https://lottery.example/generateQRCode?gameName=pick3&${query}`),
  );
  const [popup] = asked;
  // The popup receives nothing but wager ids, so the playslips are looked up from those.
  if (popup?.popupClass === 'qCode') return codeTextOf(playslipsOf(popup.createElTemplateParams.cids));
  // Gives false or undefined when there is no alert text, which matches none of the expected
  // values.
  return popup?.popupClass === 'alert' && popup.data?.body;
};

// A pick game keeps the order of its digits: `7|0` stays `70` in the code and is not sorted. `Back
// Pair` takes exactly two digits, so three are refused, as are two for `Straight`. `Box` refuses
// 7, 7, 7, which has no other order to win with.
it.each([
  ['betType=Straight%2FBox&betTime=EVENING&amountPerPlay=100&primaryNumbers=1%7C2%7C3', 'LOT02:W3D1E0A2BWS123T2'],
  ['betType=Back%20Pair&betTime=BOTH&amountPerPlay=50&primaryNumbers=7%7C0', 'LOT02:W3D1E0A1BBS70T3'],
  ['betType=Back%20Pair&primaryNumbers=7%7C0%7C1', common.deeplinkParamsError],
  ['betType=Straight&primaryNumbers=7%7C0', common.deeplinkParamsError],
  ['betType=Box&primaryNumbers=7%7C7%7C7', common.deeplinkParamsError],
  ['gameName=instantTicket&primaryNumbers=7', common.deeplinkParamsError],
])('a link to a Pick 3 play, %s, gives %s', async (query, expected) => {
  expect(await open(query)).toBe(expected);
});
