import type { Method, SyncOptions } from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { type QuickPick, QuickPickModel } from './QuickPickModel';

/** Sent with what to draw, read back with the numbers drawn, in the same order. */
export class QuickPickCollection extends BaseCollection<QuickPickModel> {
  override get model() {
    return QuickPickModel;
  }

  override url() {
    return `${mobileconfig.randomServiceHost}/random/quickpicks`;
  }

  /** Numbers are drawn anew for every request, so even reading creates. */
  override sync(_method: Method, resource: this, options: SyncOptions) {
    return super.sync('create', resource, options);
  }

  override parse(reply: { boardSpecs: QuickPick[] }) {
    return reply.boardSpecs;
  }

  override toJSON() {
    return { boardSpecs: this.models.map(({ attributes }) => attributes) };
  }
}
