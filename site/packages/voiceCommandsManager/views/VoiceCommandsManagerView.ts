/*
 * Reads the voice commands from the content service and hands the one the player picks to the
 * phone. What the page shows hangs on one field: undefined draws a placeholder, an array draws the
 * list. A visit therefore clears the field, draws the page, waits for the content and draws again.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { readRecords } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { VoiceCommandsManagerTmpl } from '../templates/VoiceCommandsManagerTmpl';
import { type VoiceCommand, VoiceCommandsManager } from '../VoiceCommandsManager';

/** What the player can have an iPhone do at a phrase. */
export class VoiceCommandsManagerView extends BaseView {
  #commands?: readonly VoiceCommand[];

  override events() {
    return { 'click [data-qb-selector="enableBtn"]': this.setShortcut };
  }

  async handlePageChange() {
    // Otherwise a second visit would show the earlier list while the new one is being read.
    this.#commands = undefined;
    // Not awaited, so that reading starts while the page is still changing.
    void this.changePage();
    const { voiceCommands } = mobileconfig.cms.endPoints;
    try {
      const reading = quietly(() =>
        externalcontentmanager.getContent(voiceCommands, ([{ commands }]) =>
          readRecords<VoiceCommand>(commands, 'id', 'title', 'suggestedInvocationPhrase', 'url'),
        ),
      );
      this.#commands = await this.during(reading);
    } catch {
      // An empty list and not undefined, or the placeholder would stay after the failure.
      this.#commands = [];
      this.showAlert(common.generalError, common.failureCallbackGenericMessage);
    }
    this.render();
  }

  override render() {
    this.renderPanels({ showNav: true, hideBackButton: true });
    return this.renderTemplate(VoiceCommandsManagerTmpl(this.#commands));
  }

  /** The phone shows how that went; only what it cannot do at all is told here. */
  async setShortcut({ currentTarget }: ViewEvent) {
    const command = this.#commands?.find(({ id }) => id === currentTarget.dataset.qbId);
    if (!command) return;
    try {
      await VoiceCommandsManager.addCommand(command);
    } catch (error) {
      // addCommand raises a UserError where the phone has no voice shortcuts. Other errors, such
      // as the plugin's own rejections, are only logged.
      if (error instanceof UserError) this.showError(error);
      else console.log('[VoiceCommandsManagerView] the phone has not added the shortcut');
    }
  }
}
