import { waitByClock } from 'site/js/utils/common/waitByClock';
import type { KenoTicketsSection } from '../tickets/KenoTicketsSection';

type Draws = Omit<ConstructorParameters<typeof KenoTicketsSection>[0], 'el'>;

/** Below the live draw: the ways to earlier draws, or the player's tickets in their place. */
export class KenoActionWidget {
  #tickets?: KenoTicketsSection;
  #isOpen = false;
  #stopWaiting = () => {};

  constructor(
    readonly page: JQuery,
    /** The draws as they are when the tickets are shown. */
    readonly draws: () => Draws,
  ) {}

  displayActionContent() {
    this.#isOpen = !this.#isOpen;
    this.page.find('#kenoTicketsToggler').attr('aria-expanded', String(this.#isOpen));
    this.page.find('[data-qb-selector="kenoActionTicketsBtn"]').prop('hidden', this.#isOpen);
    this.page.find('[data-qb-selector="kenoActionMenuBtn"]').prop('hidden', !this.#isOpen);
    this.page.find('#KenoLinksSectionTogglable').prop('hidden', this.#isOpen);
    this.#section.prop('hidden', !this.#isOpen);
    if (this.#isOpen) void this.#showTickets();
    else this.remove();
  }

  /** Marks the numbers of a draw that are known on its tickets. */
  markNumbers(...known: Parameters<KenoTicketsSection['markNumbers']>) {
    this.#tickets?.markNumbers(...known);
  }

  /** The tickets of a draw that is over make room for those of the one on sale, in so many milliseconds. */
  onNextDraw(wait = 0) {
    this.#stopWaiting();
    this.#stopWaiting = waitByClock(wait, () => {
      const { openDrawNumber } = this.draws();
      if (openDrawNumber && Number(openDrawNumber) !== this.#tickets?.drawId) this.#tickets?.onNextDraw(openDrawNumber);
    });
  }

  remove() {
    this.#stopWaiting();
    this.#isOpen = false;
    this.#tickets?.remove();
    this.#tickets = undefined;
  }

  async #showTickets() {
    const { KenoTicketsSection } = await import('../tickets/KenoTicketsSection');
    const [el] = this.#section;
    if (!this.#isOpen || this.#tickets || !el?.isConnected) return;
    this.#tickets = new KenoTicketsSection({ el, ...this.draws() });
  }

  get #section() {
    return this.page.find('#KenoTicketsSectionTogglable');
  }
}
