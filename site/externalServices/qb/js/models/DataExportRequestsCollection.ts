/*
 * Lists the player's requests for a data export and finds the latest.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { DataExportRequestModel } from './DataExportRequestModel';

export class DataExportRequestsCollection extends BaseCollection<DataExportRequestModel> {
  override get model() {
    return DataExportRequestModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/export/data`;
  }

  getLatest(): DataExportRequestModel | undefined {
    // Sorts a copy to leave the collection's order alone. A null date counts as 0 and goes last;
    // an empty list gives undefined.
    return [...this.models].sort((one, other) => Number(other.get('requestDate')) - Number(one.get('requestDate')))[0];
  }
}
