/**
 * Holds the currency chosen for buying, USD until another is set, and converts amounts between
 * currencies through their ratios.
 */
const CURRENCIES = { USD: 'USD', POINTS: 'POINTS' } as const;
export type Currency = keyof typeof CURRENCIES;

/** What one unit of each currency is worth. */
const RATIOS: Record<Currency, number> = { USD: 1, POINTS: 1 };

/**
 * An own-property check keeps inherited names such as "toString" out.
 */
const isCurrency = (name: string): name is Currency => Object.hasOwn(CURRENCIES, name);

/** The currency in which the player is buying. */
class PurchaseCurrency {
  readonly CURRENCIES = CURRENCIES;
  readonly RATIOS = RATIOS;
  #current: Currency = 'USD';

  setCurrency(currency: string): this {
    this.#current = isCurrency(currency) ? currency : 'USD';
    return this;
  }

  getCurrency(): Currency {
    return this.#current;
  }

  is(currency: string): boolean {
    return this.#current === currency;
  }

  /**
   * With both ratios at 1, 50 POINTS give 50 × 1 / 1 = 50 USD.
   */
  recalculate(amount: number, from: Currency, to: Currency = this.#current): number {
    return (amount * RATIOS[from]) / RATIOS[to];
  }
}

export const CurrencyManager = new PurchaseCurrency();
