const stampEnding = ':timestamp';

/** Where the time stands at which a copy of a reply was kept under `key`. */
export const stampOf = (key: string) => `${key}${stampEnding}`;

/** A storage of the web view; nothing where that is switched off. */
export const storageOf = (name: 'localStorage' | 'sessionStorage'): Storage | undefined => {
  try {
    return window[name] ?? undefined;
  } catch {
    return undefined;
  }
};

const phone = storageOf('localStorage');

/** What the phone has no room for, and everything where its storage is switched off: it lasts as long as the run. */
const memory = new Map<string, string>();

const textOf = (key: string) => memory.get(key) ?? phone?.getItem(key) ?? undefined;

const remove = (key: string) => {
  memory.delete(key);
  phone?.removeItem(key);
};

const keys = () => [...new Set([...Object.keys(phone ?? {}), ...memory.keys()])];

/** Content documents, each kept under its address. */
const documents = () => keys().filter((key) => /^(http|site)/.test(key));

const dropCopy = (key: string) => {
  remove(key);
  remove(stampOf(key));
};

const dropCopies = () => {
  const stamps = keys().filter((key) => key.endsWith(stampEnding));
  for (const key of [...documents(), ...stamps.map((stamp) => stamp.slice(0, -stampEnding.length))]) dropCopy(key);
};

/** In a full store copies of replies give way: they can be read again, a playslip cannot. */
const write = (key: string, text: string) => {
  if (!phone) {
    memory.set(key, text);
    return;
  }
  try {
    phone.setItem(key, text);
  } catch {
    dropCopies();
    phone.setItem(key, text);
  }
  memory.delete(key);
};

const get = <T = unknown>(key: string): T | undefined => {
  try {
    return JSON.parse(textOf(key) ?? '') as T;
  } catch {
    return undefined;
  }
};

/** The key-value store over local storage. Values are kept as JSON; one that cannot be read counts as none. */
export const store = {
  get,

  /** What `read` makes of a reply or document that was kept. One at which it throws is dropped, and counts as none. */
  readCopy<Copy, Content>(key: string, read: (copy: Copy) => Content): Content | undefined {
    const copy = get<Copy>(key);
    if (copy === undefined) return undefined;
    try {
      return read(copy);
    } catch (reason) {
      console.log(`[store] the copy of ${key} cannot be read:`, (reason as Error).message);
      dropCopy(key);
      return undefined;
    }
  },

  /** Never fails: what the phone has no room for is kept until the app ends. */
  set(key: string, value: unknown) {
    const text = JSON.stringify(value);
    try {
      write(key, text);
    } catch {
      // The old value must not come back with the next start.
      remove(key);
      memory.set(key, text);
    }
  },

  /** For what the player would miss: throws when the phone has no room for it, and leaves the old value. */
  setOrThrow(key: string, value: unknown) {
    write(key, JSON.stringify(value));
  },

  /** For what matters least: nothing gives way to it. `false` when there is no room, and the old value stays. */
  setIfRoom(key: string, value: unknown) {
    const text = JSON.stringify(value);
    try {
      if (phone) phone.setItem(key, text);
      else memory.set(key, text);
      return true;
    } catch {
      return false;
    }
  },

  /** Everything, whoever wrote it. */
  clear() {
    memory.clear();
    phone?.clear();
  },

  has: (key: string) => textOf(key) !== undefined,
  remove,
  keys,
  documents,
  /** Drops a reply or document that was kept, so that it is read anew. */
  dropCopy,
  dropCopies,
};
