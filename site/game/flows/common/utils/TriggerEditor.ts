import {
  type TriggeredWager,
  TriggerModel,
  type TriggerRule,
  type TriggerType,
} from 'site/externalServices/qb/js/models/TriggerModel';
import { TriggersServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/triggers/TriggersServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { quietly } from 'site/js/utils/loader/Loader';
import type { BaseView } from 'site/js/views/BaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';

const { ENABLED, DISABLED } = TriggerModel.STATES;

export interface TriggerOrder {
  rule: TriggerRule;
  wager: TriggeredWager;
  /** Said once it is saved. */
  remark?: string;
}

interface EditorOptions {
  type: TriggerType;
  title: string;
  /** What the player has chosen, ready to be saved. */
  getOrder(): Promise<TriggerOrder> | TriggerOrder;
}

/** What the pages of both kinds of standing orders share: the trigger of their game, its switch, and saving it. */
export class TriggerEditor {
  /** The player's first one of this kind for the game. */
  trigger?: TriggerModel;
  backUrl = '#';
  readonly #page: BaseView;
  readonly #options: EditorOptions;
  #game?: GameConfig;

  constructor(page: BaseView, options: EditorOptions) {
    this.#page = page;
    this.#options = options;
  }

  async read(game: GameConfig) {
    this.#game = game;
    this.trigger = undefined;
    await this.#read();
  }

  /** A late reply must not bring the trigger of a game that the player has left. */
  async #read() {
    const reply = quietly(() => TriggersServiceManager.getTriggers({ types: this.#options.type }));
    const { model } = await this.#page.during(reply);
    [this.trigger] = model.filterByGameName(this.#game?.apiName);
  }

  /** Once the page is drawn. */
  bind(rules: Pick<ValidationSettings, 'rules' | 'messages'>) {
    const page = this.#page;
    const form = page.$('form');
    const control = form.find<HTMLInputElement>('[name="triggerEnable"]');
    control.on('change', () => void this.#switchTo(control, form));
    this.#bindLevels(form.find('[data-amount]'));
    return new FormWidget(form, {
      ...rules,
      showsWhetherValid: true,
      send: () => this.#save(control),
      onFailure: (error) => page.showError(error),
    });
  }

  /** A level fills the field; what is typed there is none of them. */
  #bindLevels(levels: JQuery) {
    const field = levels.closest('.option').find('input');
    field.on('input', () => levels.attr('aria-pressed', 'false'));
    levels.on('click', ({ currentTarget }) => {
      field.val(currentTarget.dataset.amount ?? '').trigger('input');
      currentTarget.setAttribute('aria-pressed', 'true');
    });
  }

  /** A trigger that is not there yet comes with the first save; one that is there is switched at once. */
  async #switchTo(control: JQuery<HTMLInputElement>, form: JQuery) {
    const { trigger } = this;
    const isOn = control.is(':checked');
    const openForm = (isOpen: boolean) => {
      form.find('[data-qb-selector="purchaseWizardAggregation"]').prop('inert', !isOpen);
      form.find('[data-qb-selector="saveBtn"]').prop('disabled', !isOpen);
    };
    if (!trigger) return openForm(isOn);
    this.#report(isOn ? 'trigger-enable' : 'trigger-disable', trigger.get('rule')?.definition, trigger.getWagerPrice());
    control.prop('disabled', true);
    // A save at the same time would undo the switch.
    openForm(false);
    try {
      const id = String(trigger.id);
      await (isOn ? TriggersServiceManager.enableTrigger(id) : TriggersServiceManager.disableTrigger(id));
      trigger.set('state', isOn ? ENABLED : DISABLED);
    } catch (error) {
      control.prop('checked', !isOn);
      // A player who has left the page has to know as well: it is about money.
      this.#page.showError(error);
    }
    control.prop('disabled', false);
    openForm(control.is(':checked'));
  }

  /** The switch rests meanwhile: what is sent holds the trigger's state as well. */
  async #save(control: JQuery<HTMLInputElement>) {
    const page = this.#page;
    control.prop('disabled', true);
    try {
      // A first trigger that seemed to fail may be there all the same: a second one would buy as well.
      const found = this.trigger ?? this.#read();
      const [order] = await page.during(Promise.all([this.#options.getOrder(), found]));
      const done = await this.#store(order);
      if (control[0]?.isConnected) page.showInfo(`${done}${order.remark ?? ''}`, this.#options.title, this.backUrl);
    } finally {
      control.prop('disabled', false);
    }
  }

  /** Gives what is said then. */
  async #store({ rule, wager }: TriggerOrder) {
    const { trigger } = this;
    this.#report(trigger ? 'trigger-update' : 'trigger-create', rule.definition, wager.price);
    if (!trigger) {
      await TriggersServiceManager.createTrigger(rule.name, rule.definition, this.#options.type, wager);
      return common.triggers.triggerCreated;
    }
    // The page's own stays as it is until the platform has taken the change.
    await TriggersServiceManager.updateTrigger(trigger.clone().set({ rule, state: ENABLED }).setWager(wager));
    return common.triggers.triggerUpdated;
  }

  #report(command: string, definition?: string, price?: number | null) {
    SiteAnalyticsManager.execute(command, { type: this.#options.type, definition, game: this.#game?.apiName, price });
  }
}
