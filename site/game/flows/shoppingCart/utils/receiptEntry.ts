import { type EinstantWager, EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import { isUnsold } from 'site/externalServices/qb/js/models/OrderModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { boughtIn } from 'site/game/common/utils/buying/orders';
import type { Fact } from 'site/game/common/utils/factsOf';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { common } from 'site/nls/i18n';
import { type CartContent, wagerIn } from './ShoppingCartManager';

/** What a receipt lists; a discount is told of in a sentence. */
export const receiptTypes: readonly string[] = ['WAGER', 'SUBSCRIPTION', 'FREE_WAGER', 'EINSTANT_WAGER'];

/** An item of an order as the receipt shows it. */
export interface ReceiptEntry {
  id: string;
  type: string;
  /** It was not bought after all, and nothing was paid. */
  isFailed: boolean;
  name: string;
  wager?: WagerModel;
  /** Nothing for instant games, and for games that are not on sale here. */
  game?: GameConfig;
  autoRenew?: boolean;
  /** An instant game that can be played at once. */
  instantPlay?: EinstantWagerModel;
  /** Cents or, `inPoints`, points. */
  price: number;
  inPoints: boolean;
  /** Above what was chosen for the wager: its number, or how far it has come. */
  facts: readonly Fact[];
}

const ticketNumber = (id: string | number): Fact => [`${common.ticketNumber}:`, id];

export const receiptEntry = (item: OrderItemModel): ReceiptEntry => {
  const { type = '', status = '', payment } = item.attributes;
  const { wager: inner, autoRenew = false, ...outer } = boughtIn(item) ?? {};
  const played = inner ?? outer;
  const wager = played.boards ? new WagerModel(played).populateRowsFromBoards() : undefined;
  // An add-on counts as played when every play has it.
  wager?.set(
    'multiplier',
    played.boards?.every(({ multiplier }) => multiplier),
  );
  const game = wager && gameconfigmanager.getGameConfiguration(played.gameName);
  const isFailed = isUnsold(status);
  const isInstantPlay = type === 'EINSTANT_WAGER' && !isFailed;
  return {
    id: String(item.id),
    type,
    isFailed,
    instantPlay: isInstantPlay ? new EinstantWagerModel(outer as Partial<EinstantWager>) : undefined,
    name: game?.displayName ?? outer.revealName ?? played.gameName ?? '',
    wager,
    game,
    autoRenew: type === 'SUBSCRIPTION' ? autoRenew : undefined,
    price: Math.abs(payment?.get('amount') || played.price || played.amount || 0),
    inPoints: played.paymentType === 'POINTS',
    facts: [ticketNumber(String(item.id))],
  };
};

const stateOf = ({ id = '', attributes: { status, type, voucherCode } }: WagerModel): readonly Fact[] => {
  const state = `${common.status}:`;
  if (status?.toUpperCase() === 'ACCEPTED') return [ticketNumber(id)];
  if (type === 'SUBSCRIPTION') return [[state, common.typeSubscription]];
  if (status) return [[state, status.replace('_', ' ')]];
  return voucherCode ? [[`${common.rewards.voucherCode}:`, voucherCode]] : [];
};

const kenoFacts = ({ id, attributes: { drawId, rows } }: WagerModel): Fact[] => {
  const facts: Fact[] = [[`${common.keno.quickpicked}:`, rows?.[0]?.primary[0]?.quickPick ? common.yes : common.no]];
  if (drawId) facts.unshift([`${common.drawNumber}:`, drawId]);
  if (id) facts.unshift([`${common.transactionId}:`, id]);
  return facts;
};

/** Of a purchase without the cart: a wager, a subscription, or the free play that came with one. */
export const boughtEntry = (content: CartContent, type = 'WAGER'): ReceiptEntry => {
  const subscription = content instanceof SubscriptionModel ? content : undefined;
  const wager = wagerIn(content) ?? new WagerModel();
  const { gameName, price, paymentType } = wager.attributes;
  const game = gameconfigmanager.getGameConfiguration(gameName);
  return {
    id: String(content.id ?? wager.cid),
    type: subscription ? 'SUBSCRIPTION' : type,
    isFailed: false,
    name: game?.displayName ?? gameName ?? '',
    wager,
    game,
    autoRenew: subscription && Boolean(subscription.get('autoRenew')),
    price: price ?? 0,
    inPoints: paymentType === 'POINTS',
    facts: game?.isKeno ? kenoFacts(wager) : stateOf(wager),
  };
};
