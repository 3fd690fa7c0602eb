const stampEnding = ':timestamp';

/** Where the time stands at which a copy of a reply was kept under `key`. */
export const stampOf = (key: string) => `${key}${stampEnding}`;

const dropCopies = () => {
  for (const stamp of Object.keys(localStorage).filter((key) => key.endsWith(stampEnding))) {
    localStorage.removeItem(stamp);
    localStorage.removeItem(stamp.slice(0, -stampEnding.length));
  }
};

/** The key-value store over local storage. Values are kept as JSON; one that cannot be read counts as none. */
export const store = {
  get<T = unknown>(key: string): T | undefined {
    const text = localStorage.getItem(key);
    if (text === null) return undefined;
    try {
      return JSON.parse(text) as T;
    } catch {
      return undefined;
    }
  },
  /** In a full store copies of replies give way: they can be read again, a playslip cannot. */
  set(key: string, value: unknown) {
    const text = JSON.stringify(value);
    try {
      localStorage.setItem(key, text);
    } catch {
      dropCopies();
      localStorage.setItem(key, text);
    }
  },
  has: (key: string) => localStorage.getItem(key) !== null,
  remove(key: string) {
    localStorage.removeItem(key);
  },
};
