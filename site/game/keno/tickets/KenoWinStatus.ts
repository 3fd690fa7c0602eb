import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import { inquirySerialOf } from './ticketSerial';

export interface KenoTicket {
  /** Its id outside the central system: "I6-15122-1202389-1-8". */
  uuid: string;
  serial: string;
  /** The draw that it is shown for. */
  drawId: string | number;
}

interface Options {
  /** Holds the tickets' cards; each has a line for the result. */
  el: Element;
  /** Those of the previous draw. */
  tickets: readonly KenoTicket[];
  previousDraw(): string | undefined;
}

const prizeText = (prizes: TicketInquiry['prizes'] = [], { drawId }: KenoTicket) => {
  const won = prizes.filter((prize) => String(prize.drawId) === String(drawId));
  if (!won.length) return common.keno.notWinner;
  const cents = won.reduce((sum, { amount }) => sum + amount, 0);
  return common.keno.winnerLabel + commonutils.currencyCentsToDollarsFormatted(cents);
};

/** What a ticket's line says; `resultsPending` while the platform does not know. */
const statusText = ({ ticketStatus, prizes, error }: TicketInquiry, ticket: KenoTicket): string => {
  switch (ticketStatus) {
    case 'PAID':
    case 'WINNER':
    case 'WINNER_DRAWS_REMAINING':
    case 'CLAIM_AT_LOTTERY':
      return prizeText(prizes, ticket);
    case 'NOT_A_WINNER':
    case 'NOT_WINNER_DRAWS_REMAINING':
      return common.keno.notWinner;
    case 'CLAIM_AT_LOTTERY_LATER':
      return common.keno.claimAtLotteryLater;
    case 'ERROR':
      return `${common.error} ${error?.code ?? ''}`.trim();
    default:
      return common.resultsPending;
  }
};

/** When a draw has been played, finds out how each of the player's tickets did. Ends with `remove`. */
export class KenoWinStatus {
  readonly #options: Options;
  readonly #draw: string | undefined;
  readonly #visit = new AbortController();

  constructor(options: Options) {
    this.#options = options;
    this.#draw = options.previousDraw();
    messagebus.subscribe(EVENTS.PLINZO_FLASH_ANIMATION_DRAW_FINISHED, this, this.checkAllTickets);
  }

  remove() {
    messagebus.unsubscribe(EVENTS.PLINZO_FLASH_ANIMATION_DRAW_FINISHED, this.checkAllTickets, this);
    this.#visit.abort();
  }

  checkAllTickets() {
    if (!session.isAuthenticated()) return;
    for (const ticket of this.#options.tickets) inBackground('KenoWinStatus', this.#follow(ticket));
  }

  /** Asks until there is a result, or until tickets of another draw take the place of these. */
  async #follow(ticket: KenoTicket) {
    const { signal } = this.#visit;
    for (let attempt = 0; this.#options.previousDraw() === this.#draw; attempt++) {
      const text = await this.#ask(ticket).catch(() => undefined);
      if (signal.aborted) return;
      this.#write(ticket, text ?? common.resultsPending);
      if (text && text !== common.resultsPending) {
        if (!session.isAuthenticated()) return;
        await session.loadPlayerAccount();
        break;
      }
      if (!text && attempt >= config.getTicketWinStatusRetryLimit) return;
      await pause(config.getTicketWinStatusTimeout, signal);
    }
    if (!signal.aborted) messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  }

  async #ask(ticket: KenoTicket) {
    const { model } = await quietly(() => externalservicemanager.searchWagerTicket(inquirySerialOf(ticket)));
    return statusText(model.attributes, ticket);
  }

  #write({ uuid }: KenoTicket, text: string) {
    for (const line of this.#options.el.querySelectorAll<HTMLElement>('.game-message')) {
      if (line.dataset.extId !== uuid) continue;
      line.textContent = text;
      line.classList.toggle('game-message--error', text.startsWith(common.error));
    }
  }
}
