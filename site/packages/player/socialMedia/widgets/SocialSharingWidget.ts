/*
 * Draws a share button and passes its message, subject and picture to the phone's native share
 * sheet. canShare() tells beforehand whether sharing is switched on and a sheet exists. A flag in
 * the widget keeps a second sheet from opening while the first has not reported back.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const SocialSharingLinkTmpl = (classes: string) => html`
  <button type="button" id="shareBtn" class="${classes}" data-qb-selector="shareBtn" aria-label="${common.ariaLabel.socialShare}">${icon('share-2')}</button>`;

/** In a browser there is no share sheet. */
export const canShare = () => mobileconfig.enableSocialSharing && Boolean(native.socialSharing);

/** A button that hands a message and a picture to the phone's share sheet. */
export class SocialSharingWidget {
  /** The share sheet is open. */
  #sharing = false;

  constructor(
    readonly el: HTMLElement,
    readonly message: string,
    readonly subject: string,
    readonly image: string,
    readonly classOverride = 'btn btn--share-icon',
  ) {}

  render() {
    // Drawing anew frees the button even when the last sheet has called neither callback.
    this.#sharing = false;
    setHtml(this.el, SocialSharingLinkTmpl(this.classOverride));
    // The markup is replaced on every render, so the listener must be added to the new button each
    // time.
    this.el.firstElementChild?.addEventListener('click', () => this.share());
    return this;
  }

  share() {
    if (this.#sharing) return;
    this.#sharing = true;
    const { message, subject, image } = this;
    // Success and failure both clear the flag, so the player can share again after closing the
    // sheet.
    native.socialSharing?.shareWithOptions(
      { message, subject, files: [image] },
      () => {
        this.#sharing = false;
      },
      (reason) => {
        console.log(`[SocialSharingWidget] ${reason}`);
        this.#sharing = false;
      },
    );
  }
}
