/*
 * Shows one scratcher in a popup, joining the platform's figures with the texts of the lottery.
 * The game comes in through the popup options, and its title, picture and facts can be drawn from
 * it at once. The texts are read separately from textsUrl; when that is done, onTextsRead fills
 * the marked places among the facts, and the tab templates take the texts as an optional argument.
 */
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, markupOf } from 'site/js/utils/common/html';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { TicketDetailsPopupView } from 'site/js/views/TicketDetailsPopupView';
import { common } from 'site/nls/i18n';
import { InstantTicketPrizeBreakdownTmpl, topPrizeLabel } from '../templates/InstantTicketPrizeBreakdownTmpl';
import { InstantTicketGameUrlResolver } from '../utils/InstantTicketGameUrlResolver';

type InstantTicketDetailOptions = PopupOptionsWith<{ gameDetails: InstantTicketRevealSummary }>;

/**
 * Adds the popup's key and its options to the shared interface. This exists for type checking only
 * and registers nothing at run time.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    instantTicketDetails: InstantTicketDetailOptions;
  }
}

/** What the lottery writes about a scratcher; the platform knows the figures. */
interface InstantTicketTexts {
  gameId: string;
  /** Markup, written with entities. */
  gameDescription?: string;
  expirationDate?: string;
  /** In place of the amounts: "$500 a week for life". */
  topPrize?: string;
  secondTopPrize?: string;
}

/**
 * The attribute is how onTextsRead finds the place again, so the names must agree in both.
 */
const Slot = (name: string, text = '') => html`<span data-qb-selector="${name}">${text}</span>`;

/** A scratcher: its prizes, and how many are still to be won. */
export class InstantTicketDetailPopupView extends TicketDetailsPopupView<
  InstantTicketDetailOptions,
  InstantTicketTexts
> {
  /**
   * Set only after the base constructor has returned; reading ticket from within that constructor
   * would throw.
   */
  readonly #game = this.options.createElTemplateParams.gameDetails;

  override get ticket() {
    const { gameId, gameName = '', ticketPrice, launchDate } = this.#game.attributes;
    const { scratchersDateFormat } = common.dateFormats;
    return {
      gameId,
      title: `${gameName} - ${dollars(ticketPrice)}`,
      picture: InstantTicketGameUrlResolver.getLogoImage(this.#game),
      textsUrl: InstantTicketGameUrlResolver.getDetails(this.#game),
      facts: [
        [common.topPrize, Slot('topPrize', topPrizeLabel(this.#game))],
        [common.STARTDATE, commonutils.formatDate(launchDate, scratchersDateFormat)],
        ['Game Expires: ', Slot('expirationDate')],
        [common.gameId, gameId],
      ] as const,
    };
  }

  override readonly tabs = [
    {
      name: common.instantTicket.prizesRemaining,
      // Called without texts too, so the prize table doesn't wait for them.
      template: (texts?: InstantTicketTexts) => InstantTicketPrizeBreakdownTmpl(this.#game, texts),
    },
    {
      name: common.instantTicket.waysToWin,
      template: (texts?: InstantTicketTexts) =>
        texts?.gameDescription ? html`<div class="document">${markupOf(texts.gameDescription)}</div>` : undefined,
    },
  ];

  /**
   * Without a topPrize the label worked out from the tiers stays. A missing or empty
   * expirationDate becomes the "TBD" text, also when no texts were read at all.
   */
  override onTextsRead({ topPrize, expirationDate }: Partial<InstantTicketTexts> = {}) {
    if (topPrize) this.$('[data-qb-selector="topPrize"]').text(topPrize);
    this.$('[data-qb-selector="expirationDate"]').text(expirationDate || common.instantTicket.tbd);
  }
}
