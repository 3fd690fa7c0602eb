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
    const { model } = await quietly(() => TriggersServiceManager.getTriggers({ types: this.#options.type }));
    [this.trigger] = model.filterByGameName(game.apiName);
  }

  /** Once the page is drawn. */
  bind(rules: Pick<ValidationSettings, 'rules' | 'messages'>) {
    const page = this.#page;
    page.$('[name="triggerEnable"]').on('change', ({ currentTarget }) => {
      void this.#switchTo(currentTarget as HTMLInputElement);
    });
    this.#bindLevels(page.$('[data-amount]'));
    return new FormWidget(page.$('form'), {
      ...rules,
      showsWhetherValid: true,
      send: () => page.during(this.#save()),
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
  async #switchTo(control: HTMLInputElement) {
    const { trigger } = this;
    const isOn = control.checked;
    this.#openForm(isOn);
    if (!trigger) return;
    this.#report(isOn ? 'trigger-enable' : 'trigger-disable', trigger.get('rule')?.definition, trigger.getWagerPrice());
    control.disabled = true;
    try {
      const id = String(trigger.id);
      await quietly(() =>
        isOn ? TriggersServiceManager.enableTrigger(id) : TriggersServiceManager.disableTrigger(id),
      );
      trigger.set('state', isOn ? ENABLED : DISABLED);
    } catch (error) {
      control.checked = !isOn;
      if (!control.isConnected) return;
      this.#openForm(!isOn);
      this.#page.showError(error);
    } finally {
      control.disabled = false;
    }
  }

  #openForm(isOn: boolean) {
    this.#page.$('[data-qb-selector="purchaseWizardAggregation"]').prop('inert', !isOn);
    this.#page.$('[data-qb-selector="saveBtn"]').prop('disabled', !isOn);
  }

  async #save() {
    const { type, title, getOrder } = this.#options;
    const { rule, wager, remark = '' } = await getOrder();
    const known = this.trigger;
    this.#report(known ? 'trigger-update' : 'trigger-create', rule.definition, wager.price);
    if (known) {
      // The page's own stays as it is until the platform has taken the change.
      const changed = known.clone().set({ rule }).setWager(wager);
      await TriggersServiceManager.updateTrigger(changed);
    } else {
      await TriggersServiceManager.createTrigger(rule.name, rule.definition, type, wager);
    }
    const done = known ? common.triggers.triggerUpdated : common.triggers.triggerCreated;
    this.#page.showInfo(`${done}${remark}`, title, this.backUrl);
  }

  #report(command: string, definition?: string, price?: number | null) {
    SiteAnalyticsManager.execute(command, { type: this.#options.type, definition, game: this.#game?.apiName, price });
  }
}
