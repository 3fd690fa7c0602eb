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
  set(key: string, value: unknown) {
    localStorage.setItem(key, JSON.stringify(value));
  },
  has: (key: string) => localStorage.getItem(key) !== null,
  remove(key: string) {
    localStorage.removeItem(key);
  },
};
