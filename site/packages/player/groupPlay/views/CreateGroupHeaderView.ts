/*
 * Draws the progress of the three steps to a new group into an element that the page hands over.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { common } from 'site/nls/i18n';
import { CreateGroupHeaderTmpl } from '../templates/CreateGroupHeaderTmpl';

/** How far the player has come with the new group. */
export class CreateGroupHeaderView {
  constructor(
    readonly element: JQuery,
    /** From 1. */
    readonly step: number,
  ) {}

  render() {
    const { groupSettings, gameOptions, inviteMembers } = common.groupPlay;
    // The index counts from 0 and `step` from 1, hence `index + 1`: the third text is compared as
    // 3.
    const steps = [groupSettings, gameOptions, inviteMembers].map((text, index) => ({
      text,
      state: commonutils.getStepClass(index + 1, this.step),
    }));
    setHtml(this.element, CreateGroupHeaderTmpl(steps));
  }
}
