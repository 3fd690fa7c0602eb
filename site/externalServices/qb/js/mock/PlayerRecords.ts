import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { InterceptedReply, InterceptedRequest } from 'site/js/mock/Interception';
import { bodyOf } from 'site/js/mock/MockHandler';
import { mockpersistence } from 'site/js/mock/MockPersistence';
import { type DemoPlayer, findPlayer, mockstate } from './DemoPlayers';

/** One resource of which every player has a record of their own: read and changed by whoever is signed in. */
export class PlayerRecords {
  readonly #resource: string;
  readonly #seeds: Record<string, object>;
  readonly #ofRegistered: (player: DemoPlayer) => object;

  /** `seeds` by user name; a player who registered on this device starts with what `ofRegistered` takes from them. */
  constructor(resource: string, seeds: Record<string, object>, ofRegistered: (player: DemoPlayer) => object) {
    this.#resource = resource;
    this.#seeds = seeds;
    this.#ofRegistered = ofRegistered;
  }

  /** Drops the edits of the demo players. */
  reset() {
    for (const [userName, seed] of Object.entries(this.#seeds)) {
      mockpersistence.set(this.#key, `get${userName}`, structuredClone(seed));
    }
  }

  read = (): InterceptedReply => {
    const record = this.#current();
    return record ? { body: record } : { status: 401, body: {} };
  };

  update = (request: InterceptedRequest): InterceptedReply => {
    const changes = bodyOf<object>(request);
    const record = this.#current();
    return record ? { body: $.extend(true, record, changes) } : { status: 401, body: {} };
  };

  get #key() {
    return `${mobileconfig.serviceHost}${this.#resource}`;
  }

  #current() {
    const userName = mockstate().regUser?.profile.userName;
    if (!userName) return undefined;
    const slot = `get${userName}`;
    const registered = mockpersistence.has(this.#key, slot) ? undefined : findPlayer(userName);
    if (registered) mockpersistence.set(this.#key, slot, structuredClone(this.#ofRegistered(registered)));
    return mockpersistence.get<object>(this.#key, slot);
  }
}
