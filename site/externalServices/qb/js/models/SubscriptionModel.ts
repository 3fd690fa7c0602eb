import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { inMilliseconds, WagerModel } from './WagerModel';

/** Money in cents, times in milliseconds. */
export interface SubscriptionAttributes {
  id?: string;
  /** The subscription that this one renews or copies. */
  parentId?: string;
  name: string;
  autoRenew: boolean;
  /** Bought for every draw. */
  wager: WagerModel | null;
  /** "ACTIVE", "EXPIRED", "CANCELED", "PENDING", "TERMINATED"; "REJECTED" when its activation was refused. */
  status?: string;
  renewalStatus?: string;
  drawTimes?: number[];
  discountAmount?: number;
  refundAmount?: number;
  created?: number;
  lastModified?: number;
  /** Number of draws, while it is being built. */
  duration?: number;
  error?: { code?: string } | null;
}

/** The same wager for a run of draws. */
export class SubscriptionModel extends BaseModel<SubscriptionAttributes> {
  #cartId?: string;

  override defaults(): Partial<SubscriptionAttributes> {
    return { name: '1', autoRenew: false, wager: null };
  }

  override urlRoot() {
    const host = mobileconfig.drawGamesServiceHost;
    return this.#cartId ? `${host}/carts/${this.#cartId}/draw-games/subscriptions` : `${host}/draw-games/subscriptions`;
  }

  setCartUrl(cartId: unknown) {
    if (typeof cartId === 'string') this.#cartId = cartId;
  }

  override parse(reply: Partial<SubscriptionAttributes>): Partial<SubscriptionAttributes> {
    if (!reply?.wager) return reply ?? {};
    const wager = new WagerModel(reply.wager as object, { parse: true });
    return { ...reply, wager: wager.populateRowsFromBoards() };
  }

  /** Takes a copy, always paid in money: the wager given can be changed on without changing the subscription. */
  setWager(wager: WagerModel, gameConfig: Pick<GameConfig, 'apiName'>, price: number) {
    wager.set({ gameName: gameConfig.apiName, price, channel: '171' });
    const copy = wager.clone();
    for (const name of ['paymentAmount', 'paymentType'] as const) copy.unset(name);
    return this.set('wager', copy);
  }

  getGameName() {
    return this.get('wager')?.get('gameName') ?? '';
  }

  getPrice() {
    return this.get('wager')?.get('price') ?? '';
  }

  getMultiplier() {
    return this.get('wager')?.get('multiplier');
  }

  getTicketCount() {
    const wager = this.get('wager');
    return wager ? (wager.get('rows')?.length ?? 0) : '';
  }

  getStartDate() {
    return this.get('drawTimes')?.at(0) ?? '';
  }

  getEndDate() {
    return this.get('drawTimes')?.at(-1) ?? '';
  }

  getEstimatedStartDate() {
    const time = this.get('wager')?.get('drawStartDate');
    return time && inMilliseconds(time);
  }

  getFullGameName() {
    const name = this.getGameName();
    return gameconfigmanager.getGameConfiguration(name)?.displayName ?? name;
  }

  /** A new subscription of the same kind, with a wager of its own. */
  override clone(): this {
    const { id, status, drawTimes, wager, ...rest } = this.attributes;
    const ownWager = wager?.clone() ?? null;
    ownWager?.unset('subscriptionId');
    return new SubscriptionModel({ ...structuredClone(rest), wager: ownWager }) as this;
  }

  override toJSON() {
    const { duration, wager, ...json } = this.attributes;
    const { delay, ...wagerJson } = wager?.toJSON()[0] ?? {};
    return { ...json, wager: wagerJson };
  }
}
