import { native } from 'site/js/native/native';

interface Contact {
  displayName?: string | null;
  name?: { formatted?: string | null } | null;
  phoneNumbers?: readonly { value: string }[] | null;
  emails?: readonly { value: string }[] | null;
}

declare module 'site/js/native/native' {
  interface Native {
    /** The phone's address book. */
    contacts?: { pickContact(answer: (contact: Contact) => void, cancelled: (reason: unknown) => void): void };
  }
}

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
