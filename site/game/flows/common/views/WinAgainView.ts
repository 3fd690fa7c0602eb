/*
 * Loads the prize levels and reinvestment offers of one game, shows them as a form and turns the
 * filled form into a trigger order. `handlePageChange` fetches everything, builds a wager for each
 * offer and then renders. `render` draws a waiting page for as long as no wagers are held. The
 * `TriggerEditor` holds the saved trigger and the way back, and calls `#getOrder` when it needs
 * the order. Real numbers replace the placeholder rows only at that point.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { WagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/wagers/WagersServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { TriggerWaitingTmpl } from 'site/game/flows/common/templates/TriggerTmpl';
import { type PrizeLevel, WinAgainTmpl } from 'site/game/flows/common/templates/WinAgainTmpl';
import { TriggerEditor } from 'site/game/flows/common/utils/TriggerEditor';
import { triggerContent } from 'site/game/flows/common/utils/triggerContent';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { quietly } from 'site/js/utils/loader/Loader';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';

const texts = common.triggers;

interface Reinvestment {
  /** Number of draws. */
  duration: number;
  /** Number of quick picks. */
  rows: number;
  multiplier?: boolean;
}

/** A wager whose numbers are drawn when it is saved. */
const wagerOf = ({ duration, rows: plays, multiplier = false }: Reinvestment, game: GameConfig) => {
  // The rows added below are placeholders that only set how many plays the wager has. An offer of
  // 5 quick picks gets 5 rows, or 10 in a Lotto game.
  const wager = new WagerModel({
    duration,
    multiplier,
    gameName: game.apiName,
    stake: game.basePrice,
    ...(game.isPickGame && { betType: 'Straight' }),
    ...(game.isAON && { drawNames: ['All'] }),
  });
  // A Lotto play is two rows.
  for (let row = 0; row < plays * (game.isLotto ? 2 : 1); row++) wager.addRow([0], [0], true);
  return WagersServiceManager.setWager(wager, game);
};

/** Has the player's winnings from a game put into new plays of it. */
export class WinAgainView extends BaseView {
  readonly #editor: TriggerEditor;
  #game!: GameConfig;
  #prizes: PrizeLevel[] = [];
  /**
   * Undefined until the offers have loaded, which `render` takes as the sign to show the waiting
   * page.
   */
  #wagers?: WagerModel[];

  constructor(options?: Partial<StartOptions>) {
    super(options);
    this.#editor = new TriggerEditor(this, {
      type: 'WIN_AGAIN_WAGER_TRIGGER',
      title: texts.winAgainSettings,
      getOrder: () => this.#getOrder(),
    });
  }

  override events() {
    return { 'click [data-qb-selector="cancelBtn"]': this.cancel };
  }

  async handlePageChange(game: GameConfig, backUrl: string) {
    this.#game = game;
    // Cleared before the page changes, so that the offers of the game shown before cannot appear
    // under the new one.
    this.#wagers = undefined;
    this.#editor.backUrl = backUrl;
    void this.changePage();
    try {
      // One failure among the three leads to the error below. The editor's result is not used
      // here, but `render` reads its trigger, so it must have finished too.
      const [prizes, reinvestments] = await this.during(
        Promise.all([
          triggerContent<PrizeLevel>('triggerPrizeLevels', game, 'prizes', 'name', 'value'),
          triggerContent<Reinvestment>('triggerReinvestAmount', game, 'wagers', 'duration', 'rows'),
          this.#editor.read(game),
        ]),
      );
      this.#prizes = prizes;
      this.#wagers = reinvestments.map((one) => wagerOf(one, game));
      this.render();
    } catch (error) {
      this.showError(error, backUrl);
    }
  }

  override render() {
    this.renderPanels({
      title: texts.winAgainSettings,
      backUrl: this.#editor.backUrl,
      hideUserbar: true,
      showLogin: false,
    });
    const wagers = this.#wagers;
    if (!wagers) return this.renderTemplate(TriggerWaitingTmpl());
    // Without a saved trigger the form starts disabled, with no amount and no chosen wager. A
    // saved one is matched to an offer by price alone, and the first equal price wins.
    const { trigger } = this.#editor;
    this.renderTemplate(
      WinAgainTmpl({
        game: this.#game,
        prizes: this.#prizes,
        wagers,
        isEnabled: trigger?.isEnabled() ?? false,
        amount: trigger?.getJackpotFromDefinition(true),
        chosen: wagers.find((wager) => wager.get('price') === trigger?.getWagerPrice()),
      }),
    );
    this.#editor.bind({
      rules: {
        maxJackpotAmount: { required: true, max: 600, min: 1 },
        selectedWager: { required: true },
        acceptTandC: { required: true },
      },
      messages: { maxJackpotAmount: { max: texts.maxJackpotAmount } },
    });
    return this;
  }

  cancel() {
    this.redirect(this.#editor.backUrl);
  }

  async #getOrder() {
    const game = this.#game;
    const entries = new FormData(this.$('form')[0] as HTMLFormElement);
    // The form sends the wager's position in the list. A clone is filled, so the offer on the page
    // keeps its placeholder rows for another attempt.
    const wager = this.#wagers?.[Number(entries.get('selectedWager'))]?.clone() ?? new WagerModel();
    const plays = wager.get('rows')?.length ?? 0;
    const { model: picks } = await quietly(() =>
      externalservicemanager.getQuickPicks(game, plays, false, game.isPickGame),
    );
    wager.addRowsFromQuickPicks(picks, Number(game.minSecondarySelections) > 0, true);
    // The amount loses its fraction and is multiplied by 100: 25.9 becomes 25 and gives
    // `prizeAmount >= 2500`.
    const definition = `prizeAmount >= ${Math.trunc(Number(entries.get('maxJackpotAmount'))) * 100}`;
    return { rule: { name: `${game.apiName} ${definition}`, definition }, wager: wager.toJSON()[0] };
  }
}
