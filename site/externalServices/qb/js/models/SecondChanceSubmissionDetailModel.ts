/*
 * Reads a page of draws for one submission, whose id Backbone appends to the root: id 42 asks for
 * ".../submissions/42".
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { SecondChanceDraw } from './SecondChanceDrawModel';
import type { SecondChancePage } from './SecondChancePage';

/** The draws that one entry takes part in. */
export class SecondChanceSubmissionDetailModel extends BaseModel<SecondChancePage & { draws: SecondChanceDraw[] }> {
  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/second-chance/players/self/submissions`;
  }
}
