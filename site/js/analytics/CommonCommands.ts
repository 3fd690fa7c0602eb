/** In the form that the web library takes: its own name for what to do, and what that needs. */
export type Command = [name: string, ...args: unknown[]];

/** What a caller tells of an event; each entry reads what it sends on. */
export interface EventData {
  /**
   * Callers may leave a field out: it then reads as undefined, which text() turns into ''.
   */
  [field: string]: unknown;
  /**
   * Typed apart from the other fields so that deviceFields can read uuid and model without a cast.
   */
  device?: { uuid?: string; model?: string };
}

/**
 * Looking up a name without an entry gives undefined at run time, so callers need ?. before the
 * call. An entry may return several commands, which go out in list order, or an empty list to send
 * nothing.
 */
export type Commands<Sent = Command> = Record<string, (data: EventData) => Sent[]>;

/** The services take texts, of prices and counts too. */
const text = (value: unknown) => String(value ?? '');
/**
 * Keeps the field names and converts each value: { price: null, quantity: 2 } becomes { price: '',
 * quantity: '2' }. A missing value stays in the record as an empty text instead of being dropped.
 */
const texts = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, text(value)]));

/** The details are a label, a value and further fields, as far as there are any. */
const event = (category: string, action: string, ...details: unknown[]): Command[] => [
  ['send', 'event', category, action, ...details],
];

/** "change_password-submit-error" tells its category, its action and its label. */
const wordsOf = (name: string) => name.replaceAll('_', ' ').split('-') as [string, string, ...string[]];

/**
 * These need no data, as the name alone makes the command: 'mobile_preferences-geo_locate-yes'
 * becomes ['send', 'event', 'mobile preferences', 'geo locate', 'yes']. A hyphen always splits
 * here, so a label that contains one, such as 'submit-success', needs an entry of its own in the
 * table.
 */
const plainEvents = [
  'store_locator-around_me',
  'login-please_log_in',
  'login-sign_in-error',
  'login-register-error',
  'login-forgot_password',
  'login-forgot_username',
  'manage_address-submit-error',
  'manage_contacts-submit-error',
  'manage_contacts-submit-success',
  'mobile_preferences-remove_number',
  'mobile_preferences-purchase-yes',
  'mobile_preferences-purchase-no',
  'mobile_preferences-geo_locate-yes',
  'mobile_preferences-geo_locate-no',
  'mobile_preferences-toc-yes',
  'mobile_preferences-toc-no',
  'change_password-submit-success',
  'change_password-submit-error',
  'purchase_limits-reset',
];

/** Their label is the game. */
const gameEvents = [
  'games-add_ticket',
  'games-quick_pick',
  'games-select_numbers',
  'games-power_play',
  'games-location_verification',
  'games-edit_ticket',
  'games-delete_ticket',
  'games-buy_now',
];

/**
 * Both transaction entries pass this in by shorthand, so the constant's name is also the name of
 * the field that is sent.
 */
const affiliation = 'Sorvel vAdorure';

/**
 * Without a device both values are undefined; the callers pass them through texts, so the two
 * fields are still sent, as ''.
 */
const deviceFields = ({ device }: EventData) => ({ dimension1: device?.uuid, dimension8: device?.model });

/**
 * The name of the page comes from data.url: 'Cart' on device 'd-1', a 'Pixel', gives { page:
 * 'Cart', dimension1: 'd-1', dimension8: 'Pixel' }. Exported because the launch in TrackerPlugin
 * reports its first page with the same command.
 */
export const pageView = (data: EventData): Command => [
  'send',
  'pageview',
  texts({ page: data.url, ...deviceFields(data) }),
];

/**
 * Carries the same data as pageView, but under screenName. FirebaseAnalyticsPlugin reads the
 * screen's name from that field, so renaming it would leave that service without screens.
 */
export const screenView = (data: EventData): Command => [
  'send',
  'screenview',
  texts({ screenName: data.url, ...deviceFields(data) }),
];

/**
 * Called with its action while the table is being built, so it must be declared above the table;
 * the function it returns is the entry. The four fields travel as one record, in the place where
 * other events have a label.
 */
const trigger =
  (action: string) =>
  ({ type, definition, game, price }: EventData) =>
    event('triggers', action, texts({ type, definition, game, price }));

/**
 * The amount follows the step, in the place of the event's value: 12.5 is sent as '12.5' after
 * 'confirm', and GAnalyticsSDKPlugin turns it back into a number. A missing amount is sent as ''.
 */
const collectWinnings =
  (way: string, step: string) =>
  ({ amtToTransfer }: EventData) =>
    event('collect winnings', way, step, text(amtToTransfer));

/** What the services hear of each event. Of one without an entry they hear nothing. */
export const CommonCommands: Commands = {
  ...Object.fromEntries(plainEvents.map((name) => [name, () => event(...wordsOf(name))])),
  ...Object.fromEntries(gameEvents.map((name) => [name, ({ game }: EventData) => event(...wordsOf(name), text(game))])),
  'games-quick_pick_shake': ({ game }) => event('games', 'quick pick', text(game)),

  'navigation-open_menu': () => event('navigation', 'open menu', { nonInteraction: 1 }),
  'navigation-close_menu': () => event('navigation', 'close menu', { nonInteraction: 1 }),
  'navigation-menu_item': ({ menuItem }) => event('navigation', text(menuItem)),

  'login-sign_in-success': ({ postalCode, systemAlerts, promoAlerts }) =>
    event(
      'login',
      'sign in',
      'success',
      texts({ dimension2: postalCode, dimension6: systemAlerts, dimension7: promoAlerts }),
    ),
  'login-register-success': ({ postalCode, systemAlerts, promoAlerts }) =>
    event(
      'login',
      'register',
      'success',
      texts({ dimension3: 'yes', dimension2: postalCode, dimension6: systemAlerts, dimension7: promoAlerts }),
    ),
  'login-forgot_password-submit_success': () => event('login', 'forgot password', 'submit-success'),
  'login-forgot_password-submit_error': () => event('login', 'forgot password', 'submit-error'),
  'login-forgot_username-submit_success': () => event('login', 'forgot username', 'submit-success'),
  'login-forgot_username-submit_error': () => event('login', 'forgot username', 'submit-error'),

  'scanner-result': ({ result, platform, model, os }) =>
    event('scanner', 'result', [result, platform, model, os].map(text).join(' | ')),
  'game_history-filter': ({ filteredBy }) => event('game history', 'filter', text(filteredBy)),
  'collect_winnings-mail_check-confirmation_popup': collectWinnings('mail check', 'confirmation popup'),
  'collect_winnings-mail_check-confirm': collectWinnings('mail check', 'confirm'),
  'collect_winnings-transfer_to_account-confirmation_popup': collectWinnings(
    'transfer to account',
    'confirmation popup',
  ),
  'collect_winnings-transfer_to_account-confirm': collectWinnings('transfer to account', 'confirm'),

  'manage_address-submit-success': ({ zipCode }) =>
    event('manage address', 'submit', 'success', texts({ dimension2: zipCode })),
  'security_information-hint_question': ({ filteredBy }) =>
    event('security information', 'hint question', text(filteredBy)),
  'preferences-system_alerts-yes': () => event('preferences', 'system alerts', 'yes', { dimension6: 'yes' }),
  'preferences-system_alerts-no': () => event('preferences', 'system alerts', 'no', { dimension6: 'no' }),
  'preferences-promo_alerts-yes': () => event('preferences', 'promo alerts', 'yes', { dimension7: 'yes' }),
  'preferences-promo_alerts-no': () => event('preferences', 'promo alerts', 'no', { dimension7: 'no' }),
  'purchase_limits-update': ({ daily, weekly, monthly }) =>
    event('purchase limits', 'update', [daily, weekly, monthly].map(text).join('-')),

  'rateapp-winningTicket': () => event('rate app', 'winning ticket'),
  'rateapp-openDialog': () => event('rate app', 'open dialog'),
  'rateapp-rateNowButtonClicked': () => event('rate app', 'rate now'),
  'rateapp-cancelButtonClicked': () => event('rate app', 'cancel'),
  'rateapp-remindLaterButtonClicked': () => event('rate app', 'remind later'),

  'trigger-create': trigger('create'),
  'trigger-update': trigger('update'),
  'trigger-disable': trigger('disable'),
  'trigger-enable': trigger('enable'),

  // Wrapped in a list because an entry returns several commands where pageView makes one.
  // GTMPlugin has its own entry under this name and does not use this one.
  trackPageView: (data) => [pageView(data)],
  // SiteAnalytics executes this right after trackPageView, with the same data.
  trackScreenView: (data) => [screenView(data)],

  'ecommerce-add_transaction-addItem-send': ({ transactionId: id, price, revenue, gameName, quantity, multiplier }) => [
    ['ecommerce:addTransaction', texts({ id, affiliation, price, revenue })],
    ['ecommerce:addItem', texts({ id, name: gameName, price, quantity, dimension9: multiplier })],
    ['ecommerce:send'],
  ],
  'ecommerce-addTransaction': ({ transactionId, price }) => [
    ['ecommerce:addTransaction', texts({ id: transactionId, affiliation, revenue: price })],
  ],
  'ecommerce-addWagerItem': (data) => [
    [
      'ecommerce:addItem',
      {
        ...item(data),
        ...texts({
          dimension5: data.QuickPick,
          dimension6: data.NumberOfDraws,
          dimension7: data.NumberOfDrawSubscriptions,
          dimension8: data.OptForContinuousPlay,
          dimension9: data.PlayMegaplier,
          dimension10: data.playStyle,
          dimension11: data.drawSelection,
        }),
      },
    ],
  ],
  'ecommerce-addItem': (data) => [['ecommerce:addItem', item(data)]],
  'ecommerce-send': () => [['ecommerce:send']],
};

/**
 * Stands below the table that uses it, which works because the entries read it only when they are
 * called, after the module has loaded. An item_price of 0 is sent as price '0' and not as '',
 * since text() replaces only null and undefined. 'ecommerce-addWagerItem' spreads the result and
 * adds its dimensions to it.
 */
const item = ({ transactionId, sku, category, gameName, item_price, item_quantity }: EventData) =>
  texts({ id: transactionId, sku, category, name: gameName, price: item_price, quantity: item_quantity });
