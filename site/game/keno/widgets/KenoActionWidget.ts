import { config } from '../config';
import type { KenoTicketsSection } from '../tickets/KenoTicketsSection';

type Draws = Omit<ConstructorParameters<typeof KenoTicketsSection>[0], 'el'>;

/** From the start of a draw on the stage to the last of its numbers. */
const timeOfDraw = 32_000;

/** Below the live draw: the ways to earlier draws, or the player's tickets in their place. */
export class KenoActionWidget {
  #tickets?: KenoTicketsSection;
  #isOpen = false;
  #nextDraw?: number;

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

  /** The tickets of a draw stay while it is played; then come those of the one on sale. */
  onNextDraw() {
    clearTimeout(this.#nextDraw);
    this.#nextDraw = window.setTimeout(() => {
      const { openDrawNumber } = this.draws();
      if (openDrawNumber && Number(openDrawNumber) !== this.#tickets?.drawId) this.#tickets?.onNextDraw(openDrawNumber);
    }, timeOfDraw + config.delayAfterAllBallsPicked);
  }

  remove() {
    clearTimeout(this.#nextDraw);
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
