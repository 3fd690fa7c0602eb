interface Item {
  id: string | number;
}

/** What the built-in platform remembers while the app runs, under a key (a resource's address or a name) and a slot. */
class MockPersistence {
  readonly #entries = new Map<string, Map<string, unknown>>();

  /** The stored value itself: a change to it is seen by every later reader. */
  get<T>(key: string, slot: string) {
    return this.#entries.get(key)?.get(slot) as T | undefined;
  }

  has(key: string, slot: string) {
    return this.#entries.get(key)?.has(slot) ?? false;
  }

  set(key: string, slot: string, value: unknown) {
    const slots = this.#entries.get(key) ?? new Map<string, unknown>();
    this.#entries.set(key, slots.set(slot, value));
  }

  readonly Utils = {
    getHighestId: (list: readonly Item[]) => Math.max(0, ...list.map(({ id }) => Number.parseInt(String(id), 10))),

    removeModelById<T extends Item>(list: readonly T[], id: Item['id']) {
      const found = list.findIndex((item) => item.id === id);
      return list.filter((_, index) => index !== found);
    },
  };
}

export const mockpersistence = new MockPersistence();
