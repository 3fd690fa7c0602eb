import { native } from 'site/js/native/native';
import { loader } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** Asks Android for what a feature needs; elsewhere the system asks by itself. */
export const DevicePermissionsPlugin = {
  /** `list` joins the names with commas. Rejects with the text for the player when they are refused. */
  async requestPermissions(list: string) {
    const plugin = native.permissions;
    if (!plugin || !list) return;
    loader('show');
    const granted = await new Promise<boolean>((resolve) => {
      plugin.requestPermissions(
        list.split(','),
        ({ hasPermission }) => resolve(hasPermission),
        () => resolve(false),
      );
    });
    loader('hide');
    if (!granted) {
      const texts: Record<string, unknown> = common;
      throw new UserError(String(texts[list] ?? common.pleaseGrantPermissions));
    }
  },
};
