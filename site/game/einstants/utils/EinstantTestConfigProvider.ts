import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { KitParameters, LaunchObject } from '../LaunchObject';
import { platformParameters } from './EinstantCDRNConfigProvider';

/** What the developer has entered, by the names of the kit's parameters. */
export type TestParameters = KitParameters & { ticketId?: string | number };

const asFolder = (url = '') => (url.endsWith('/') ? url : `${url}/`);

/** Any game from the folder where it lies, with parameters that were typed. */
export const EinstantTestConfigProvider = {
  getInitializationConfiguration(entered: TestParameters = {}): LaunchObject {
    const defaults: KitParameters = {
      ...platformParameters(),
      balanceDisplayInGame: false,
      sessionTimeOutInMinutes: 60,
      siteId: Number.parseInt(mobileconfig.siteId, 10),
      wagerType: 'TRY',
      gameType: 'normal',
    };
    // Plain records from a page's own form: a deep copy, in which no name reaches a prototype.
    const configObject: KitParameters = $.extend(true, {}, defaults, entered);
    const urlGameFolder = asFolder(configObject.urlGameFolder);
    const urlPindleFolder = asFolder(configObject.urlPindleFolder);
    Object.assign(configObject, { urlGameFolder, urlPindleFolder, gameTypeInfo: { ticketId: entered.ticketId } });
    return { assetsToEmbed: [`${urlPindleFolder}Pindle.js`, `${urlGameFolder}game.js`], configObject };
  },
};
