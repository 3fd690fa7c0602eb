import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type Consent, ConsentModel } from './ConsentModel';

export class ConsentsCollection extends BaseCollection<ConsentModel> {
  override get model() {
    return ConsentModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/consents`;
  }

  /** What has no name cannot be agreed to. */
  override parse(reply: unknown) {
    return readRecords<Consent>(reply, 'id', 'name');
  }

  /** The player allows one of these uses of personal data. */
  areConsentsWithProcessesIdsAccepted(processIds: string | readonly string[]) {
    const wanted = [processIds].flat();
    return this.models.some(
      (consent) =>
        consent.get('playerConsent')?.enabled && consent.get('processes').some(({ id }) => wanted.includes(String(id))),
    );
  }
}
