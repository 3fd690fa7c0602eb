import { mobileconfig } from 'site/config/MobileConfig';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import type { PurchaseItem } from 'site/externalServices/qb/js/mock/purchases';
import { Refusal } from 'site/js/mock/Interception';
import { store } from 'site/js/utils/common/store';

export interface CartItem extends PurchaseItem {
  id: string;
}

/** Money from a card, which comes with the purchase. */
interface Deposit {
  id: string;
  amount: number;
}

export interface Cart {
  id: string;
  /** The player's id; nobody's when it was filled before anyone signed in. */
  owner?: string;
  items: CartItem[];
  deposits: Deposit[];
  /** The play that it has earned, with its numbers. */
  freeWager?: SentWager;
}

const key = () => `${mobileconfig.appName}carts`;
const all = () => store.get<Cart[]>(key()) ?? [];

/** Kept apart from the players' records, since nobody needs to be signed in to fill one. */
export const carts = {
  find: (id?: string) => all().find((cart) => cart.id === id),
  ownedBy: (player: string) => all().find(({ owner }) => owner === player),

  named(id?: string) {
    const cart = carts.find(id);
    if (!cart) throw new Refusal('CART_NOT_FOUND', 404);
    return cart;
  },

  /** In place of the one that its owner had. */
  keep(cart: Cart) {
    const isReplaced = ({ id, owner }: Cart) => id === cart.id || (owner !== undefined && owner === cart.owner);
    store.set(key(), [cart, ...all().filter((one) => !isReplaced(one))]);
    return cart;
  },

  drop: (id: string) =>
    store.set(
      key(),
      all().filter((cart) => cart.id !== id),
    ),
};
