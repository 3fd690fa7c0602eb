import Backbone from 'backbone';
import { NativeSecureAPICollection } from './NativeSecureAPICollection';
import { type TicketInquiry, TicketInquiryModel } from './TicketInquiryModel';

/** The results of an inquiry. One that is to be signed goes out through the phone. */
export class TicketInquiryCollection extends NativeSecureAPICollection<TicketInquiryModel> {
  override get model() {
    return TicketInquiryModel;
  }

  override syncDelegate(...request: Parameters<NativeSecureAPICollection['syncDelegate']>) {
    return request[2].shaKey ? super.syncDelegate(...request) : Backbone.sync(...request);
  }

  /** The phone hands over the text of one result. */
  override parse(reply: TicketInquiry[] | string): object[] {
    return typeof reply === 'string' ? [JSON.parse(reply)].flat() : reply;
  }
}
