/*
 * Ties one route, under the permission 'View', to the page for setting up voice shortcuts. The
 * view is loaded through lazyView, and each visit runs handlePageChange, which reads the commands
 * anew.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class VoiceCommandsRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/VoiceCommandsManagerView'),
    ({ VoiceCommandsManagerView }) => new VoiceCommandsManagerView(this.options),
  );

  override routes() {
    return { voiceCommandsManagerView: this.showCommands };
  }

  override permissions() {
    return { voiceCommandsManagerView: 'View' };
  }

  showCommands() {
    this.#page((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new VoiceCommandsRouter(options);
