import { BaseModel } from 'site/js/models/BaseModel';

/** The player wants a copy of all personal data. Dates are epoch milliseconds. */
export interface DataExportRequest {
  transactionId: string | null;
  status: string | null;
  requestDate: number | null;
  completionDate: number | null;
}

/** Those that are still being worked on. */
const activeStatuses = ['0', '1', '2'];

export class DataExportRequestModel extends BaseModel<DataExportRequest> {
  override defaults(): DataExportRequest {
    return { transactionId: null, status: null, requestDate: null, completionDate: null };
  }

  isActive() {
    return activeStatuses.includes(String(this.get('status')));
  }
}
