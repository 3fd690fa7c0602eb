import { native } from 'site/js/native/native';

interface Contact {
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

  /** The first address of the contact that the player picks; nothing where there is none. */
  pickEmail: () =>
    new Promise<string | undefined>((resolve) => {
      if (!native.contacts) return resolve(undefined);
      native.contacts.pickContact(
        ({ emails }) => resolve(emails?.[0]?.value),
        () => resolve(undefined),
      );
    }),
};
