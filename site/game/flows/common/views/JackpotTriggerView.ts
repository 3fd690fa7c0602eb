/*
 * Lets a player set up or change an order that buys plays when a jackpot reaches a threshold.
 * Opening the page loads the jackpot levels, the draws and any existing trigger together, puts a
 * wager in place and then renders the form. The `TriggerEditor` holds the trigger and the back
 * address, and asks this view for the order through `getOrder`. Amounts are kept in cents, while
 * the form shows them in a unit chosen from the levels.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { WagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/wagers/WagersServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import {
  type JackpotLevel,
  JackpotTriggerTmpl,
  type JackpotUnit,
} from 'site/game/flows/common/templates/JackpotTriggerTmpl';
import { TriggerWaitingTmpl } from 'site/game/flows/common/templates/TriggerTmpl';
import { TriggerEditor } from 'site/game/flows/common/utils/TriggerEditor';
import { triggerContent } from 'site/game/flows/common/utils/triggerContent';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { currencyFormatted, ticketAmount } from 'site/js/utils/common/money';
import { quietly } from 'site/js/utils/loader/Loader';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';

const texts = common.triggers;

const dollar: JackpotUnit = { cents: 100, label: texts.amountInDollars };
/**
 * Must run from large to small, because `unitFor` takes the first unit that fits.
 */
const units: readonly JackpotUnit[] = [
  { cents: 100_000_000, label: texts.amountInMillions },
  { cents: 100_000, label: texts.amountInThousands },
];

const unitFor = (levels: readonly JackpotLevel[]) => {
  // The 0 covers an empty list, for which `Math.max` would give -Infinity. A highest level of
  // 500,000,000 cents picks millions, one of 50,000,000 picks thousands, and one below 100,000
  // falls back to dollars.
  const highest = Math.max(0, ...levels.map(({ value }) => value));
  return units.find(({ cents }) => highest >= cents) ?? dollar;
};

/** Has plays bought that the player puts together here, once a game's jackpot is high enough. */
export class JackpotTriggerView extends DrawGameSummaryView {
  readonly #editor: TriggerEditor;
  /**
   * Undefined until loading has succeeded; `render` shows the waiting template for as long.
   */
  #levels?: JackpotLevel[];
  #unit = dollar;
  /** Of the next draw, in cents. */
  #jackpot = 0;

  constructor(options?: Partial<StartOptions>) {
    super(options);
    this.#editor = new TriggerEditor(this, {
      type: 'JACKPOT_WAGER_TRIGGER',
      title: texts.jackpotTriggers,
      getOrder: () => this.#getOrder(),
    });
  }

  override events() {
    return {
      'click [data-qb-selector="addAnotherRow"]': this.addPlay,
      'click [data-qb-selector="edit-row"]': this.editBoard,
      'click [data-qb-selector="delete-row"]': this.deleteTicket,
      'change [data-qb-selector="multiplier"]': this.reveRadazChange,
      'click [data-qb-selector="cancelBtn"]': this.cancel,
    };
  }

  override handlePageChange(backUrl?: string | null) {
    return this.#open(this.gameConfig, backUrl ?? '#');
  }

  async #open(game: GameConfig, backUrl: string) {
    // Drops the levels of an earlier visit, so that a render during loading can't show them with
    // another game.
    this.#levels = undefined;
    this.#editor.backUrl = backUrl;
    this.resetForm();
    void this.changePage();
    try {
      // The three requests run side by side, and one failure sends the whole page to `showError`.
      // The result of `read` isn't taken here, since the trigger is reached through the editor
      // afterwards.
      const [levels, { model: draws }] = await this.during(
        Promise.all([
          triggerContent<JackpotLevel>('triggerJackpotLevels', game, 'jackpots', 'name', 'value'),
          quietly(() => externalservicemanager.getDrawInfo()),
          this.#editor.read(game),
        ]),
      );
      this.#levels = levels;
      this.#unit = unitFor(levels);
      // The estimate is multiplied by 100 to get cents. Without an open draw or an estimate it is
      // 0, so `#getOrder` adds no remark about a later launch.
      this.#jackpot = Number(draws.getOpenDrawByGameName(game.apiName)?.get('estimatedJackpot') ?? 0) * 100;
      // Has to come before `render`, which reads the multiplier from the current wager and draws
      // its numbers.
      this.#takeWager();
      this.render();
    } catch (error) {
      this.showError(error, backUrl);
    }
  }

  override render() {
    const { trigger, backUrl } = this.#editor;
    this.renderPanels({ title: texts.jackpotTriggers, backUrl, hideUserbar: true, showLogin: false });
    if (!this.#levels) return this.renderTemplate(TriggerWaitingTmpl());
    // In cents, and undefined for a new trigger, which leaves the amount field without a value.
    // 300,000,000 cents in millions shows as 3.
    const threshold = trigger?.getJackpotFromDefinition();
    this.renderTemplate(
      JackpotTriggerTmpl({
        game: this.gameConfig,
        levels: this.#levels,
        unit: this.#unit,
        isEnabled: trigger?.isEnabled() ?? false,
        amount: threshold && threshold / this.#unit.cents,
        hasMultiplier: this.getWagerModel().get('multiplier'),
      }),
    );
    // Bound after the template is in place, because the rules refer to its fields by name.
    this.#editor.bind({
      rules: {
        minJackpotAmount: { required: true, min: 1 },
        numOfPlaysInput: { required: true, min: 1 },
        acceptTandC: { required: true },
      },
      messages: { numOfPlaysInput: { min: texts.minBoardsValidation } },
    });
    this.renderNumbers();
    return this;
  }

  async addPlay({ currentTarget }: ViewEvent) {
    if (currentTarget.dataset.qbType === 'quickpick') await this.quickPick();
    // A play by hand follows the one that is being drawn.
    else if (!this.picking || (await this.picking)) this.addBlankTicket();
  }

  override updateAmount() {
    super.updateAmount();
    const plays = this.rows.length;
    this.$('[data-qb-selector="numOfPlays"]').text(plays);
    // The number of plays is mirrored into a form field so that the `min: 1` rule can check it.
    // Setting a value by script fires no event, hence the explicit `input`.
    this.$('[name="numOfPlaysInput"]').val(plays).trigger('input');
  }

  /** Nothing asks here before the player leaves. */
  override setGlobalBackConfirmMessage() {}

  cancel() {
    this.redirect(this.#editor.backUrl);
  }

  override updateTitle() {
    document.title = texts.jackpotTriggers;
  }

  /** The one of the trigger, to be changed, or a new one. */
  #takeWager() {
    const stored = this.#editor.trigger?.get('actions')?.[0]?.wager;
    // Works on a deep copy, so edits that are cancelled leave the stored trigger's wager as it
    // was.
    if (stored) wagermanager.putWagerModel(new WagerModel(structuredClone(stored)).populateRowsFromBoards());
    else this.initModels();
    this.initWager();
  }

  #getOrder() {
    const wager = WagersServiceManager.setWager(this.getWagerModel(), this.gameConfig);
    const { apiName } = this.gameConfig;
    // Fractions are cut off in the shown unit: 2.7 in millions becomes 2, which is 200,000,000
    // cents, and the definition reads `jackpot >= 200000000`.
    const threshold = Math.trunc(Number(this.$('[name="minJackpotAmount"]').val())) * this.#unit.cents;
    const words = mobileconfig.useTextForLargeEstimatedJackpots;
    const amount = currencyFormatted(threshold / 100, { grouping: true, words });
    const from = commonutils.formatMessage(texts.buysFromJackpot, ticketAmount(threshold));
    const definition = `jackpot >= ${threshold}`;
    return {
      rule: { name: `${apiName} Jackpot >= ${amount}`, definition },
      wager: wager.toJSON()[0],
      remark: `${from}${this.#jackpot > threshold ? texts.currentTriggerWillBeLaunchedLater : ''}`,
    };
  }
}
