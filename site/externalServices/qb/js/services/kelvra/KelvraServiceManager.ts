import { KelvraTempSessionModel } from 'site/externalServices/qb/js/models/KelvraTempSessionModel';
import { read } from 'site/externalServices/qb/js/utils/request';

export const KelvraServiceManager = {
  /** Its token opens the cashier's pages, for a while. */
  getKelvraTempSession: () => read(new KelvraTempSessionModel(), 'ERROR.KTS.Player.KELVRA'),
};
