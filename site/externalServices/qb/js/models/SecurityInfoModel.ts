import { BaseModel } from 'site/js/models/BaseModel';

/** A question that only the player can answer. */
export class SecurityInfoModel extends BaseModel<{ id: string; question: string }> {
  override defaults() {
    return { id: '', question: '' };
  }
}
