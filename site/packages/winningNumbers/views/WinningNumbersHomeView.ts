/*
 * Shows the last finished draw of each game that is marked for this page. Rendering lays out
 * placeholder rows, fills them at once if draws are already known, and then loads them anew. Both
 * ways end in `#show`, which writes the rows from the same `games` that the placeholders were
 * counted from. A failure is told below the list, and `tryAgain` repeats only the loading, not the
 * whole rendering.
 */
import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml, updateHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { frameDrawn } from 'site/js/utils/common/motion';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { BaseView } from 'site/js/views/BaseView';
import { WinningNumbersHomeTmpl } from '../templates/WinningNumbersHomeTmpl';
import { WinningNumbersTmpl } from '../templates/WinningNumbersTmpl';

const failure = '[data-qb-selector="failure"]';

/** Its numbers may still be to come. */
const lastDrawOf = (draws: DrawInfoCollection, { apiName }: GameConfig) =>
  draws
    .findByGameName(apiName)
    .filter((draw) => !['OPEN', 'CLOSED'].includes(draw.get('status') ?? ''))
    .sort((one, other) => Number(one.getCloseTime()) - Number(other.getCloseTime()))
    .at(-1);

/** What was drawn last in each game. */
export class WinningNumbersHomeView extends BaseView {
  override bodyClass = 'page-all-winning-numbers';

  override events() {
    return {
      'click #scanTicket': () => openTicketScanner({ isDrawGames: true }),
      'click [data-qb-selector="tryAgain"]': this.tryAgain,
    };
  }

  get games() {
    return gameconfigmanager.getAllGames().filter(({ showInWinningNumbersPage }) => showInWinningNumbersPage);
  }

  override render(): this {
    this.renderPanels({ showNav: true });
    this.renderTemplate(WinningNumbersHomeTmpl({ games: this.games.length }));
    const known = externalservicemanager.getKnownDrawInfo();
    if (known) this.#show(known);
    void this.loadDraws();
    return this;
  }

  /** What is known of the last draws stands there meanwhile, and stays when nothing newer can be had. */
  async loadDraws() {
    await this.during(frameDrawn());
    try {
      const { model } = await this.during(quietly(() => externalservicemanager.getDrawInfo()));
      this.#show(model);
      // Clears the dots of a repeated attempt, which would otherwise stay below the fresh rows.
      this.$(failure).empty();
    } catch (error) {
      // Placeholders would wait for ever now. Rows already filled from known draws hold no
      // skeleton, so they stay.
      this.$('li:has(.skeleton)').remove();
      setHtml(this.$(failure), FailedTmpl(UserError.textOf(error)));
    }
  }

  tryAgain() {
    // The dots take the place of the failure message until `loadDraws` either empties that place
    // or writes a new message there.
    setHtml(this.$(failure), DotsTmpl());
    void this.loadDraws();
  }

  /**
   * Writes the whole list, so rows that a failure removed come back after a later success. A game
   * without a finished draw keeps its row, since the template takes a missing draw.
   */
  #show(draws: DrawInfoCollection) {
    updateHtml(
      this.$('[data-qb-selector="games"]'),
      html`${this.games.map((game) => WinningNumbersTmpl(game, lastDrawOf(draws, game)))}`,
    );
  }
}
