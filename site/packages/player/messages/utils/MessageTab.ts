/*
 * Couples a tab of the messages page with the channel it reads, so that the view can ask the
 * active tab for messages without knowing about channels.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { Tab } from 'site/js/utils/tabs/Tab';

/** The messages of one channel. */
export class MessageTab extends Tab {
  readonly channelName: string;

  constructor(id: string, title: string, channelName: string) {
    super({ id, title });
    this.channelName = channelName;
  }

  /** The newest hundred. */
  async getMessages() {
    // A failed request rejects here and is left to the caller, which turns it into a text.
    const { model } = await externalservicemanager.getNotifications(this.channelName);
    return model.models.map(({ attributes }) => attributes);
  }
}
