import { native } from 'site/js/native/native';
import type { Contact } from 'site/js/native/shell';

export const ContactPickerPlugin = {
  isAvailable: () => native.contacts !== undefined,

  /** Nothing when the player picks none. */
  pick: () =>
    new Promise<Contact | undefined>((resolve) => {
      if (!native.contacts) return resolve(undefined);
      native.contacts.pickContact(resolve, () => resolve(undefined));
    }),

  /** The first address of the contact that the player picks; nothing where there is none. */
  pickEmail: async () => (await ContactPickerPlugin.pick())?.emails?.[0]?.value,
};
