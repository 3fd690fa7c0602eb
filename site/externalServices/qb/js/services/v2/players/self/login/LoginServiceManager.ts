import { FirstLoginModel } from 'site/externalServices/qb/js/models/FirstLoginModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const LoginServiceManager = {
  /** Tells the platform that the player has been here. */
  firstLogin: () => write(new FirstLoginModel(), 'ERROR.KTS.OAuth.Login'),
};
