import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { ConsentModel } from './ConsentModel';

export class ConsentsCollection extends BaseCollection<ConsentModel> {
  override get model() {
    return ConsentModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/consents`;
  }

  /** The player allows one of these uses of personal data. */
  areConsentsWithProcessesIdsAccepted(processIds: string | readonly string[]) {
    const wanted = [processIds].flat();
    return this.models.some(
      (consent) =>
        consent.get('playerConsent')?.enabled && consent.get('processes').some(({ id }) => wanted.includes(id)),
    );
  }
}
