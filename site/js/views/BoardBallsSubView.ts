/*
 * Builds a list item for one play: an optional holder for delete and edit links, followed by a
 * `BallsSubView` that draws the numbers. The constructor puts both parts in place once, and
 * `render` refills them, so the same element can be drawn again with other numbers.
 */
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type BallFace, type BallsConfig, BallsSubView } from './BallsSubView';
import { BaseSubView } from './BaseSubView';

export interface BoardConfig extends BallsConfig {
  /** Place in the list, from 1. */
  ticketNumber?: number;
  /** Controls to delete and edit the play; there unless false. */
  showControls?: boolean;
  disableDelete?: boolean;
  disableEdit?: boolean;
}

/** One play of a wager as an entry of a list. */
export class BoardBallsSubView extends BaseSubView {
  static readonly ticketsPerBoard = 1;
  readonly ballsSubView: BallsSubView;
  readonly ticketNumber: number | undefined;
  readonly showControls: boolean;

  override tagName() {
    return 'li';
  }

  constructor(
    private readonly config: BoardConfig,
    rowClass?: string,
  ) {
    super();
    this.ticketNumber = config.ticketNumber;
    this.showControls = config.showControls !== false;
    this.ballsSubView = new BallsSubView(config, rowClass);
    // Has to be there before the first `render`, as `updateTicketActions` looks this holder up to
    // fill it.
    if (this.showControls) appendHtml(this.el, html`<div data-qb-selector="ticketActions"></div>`);
    this.$el.append(this.ballsSubView.el);
  }

  /** Draws the first of the rows, each the numbers of a play. */
  override render(rows: readonly (readonly BallFace[])[] = []): this {
    // With no rows, or an empty first row, the balls are drawn from an empty list and the entry
    // loses its `filled` class.
    const [numbers = []] = rows;
    this.ballsSubView.render(numbers);
    this.ballsSubView.$el.toggleClass('filled', numbers.length > 0);
    if (this.showControls) this.updateTicketActions();
    return this;
  }

  updateTicketActions() {
    // Read from the config at each drawing, whereas `showControls` is settled in the constructor.
    const { disableDelete = false, disableEdit = false } = this.config;
    setHtml(
      this.$('[data-qb-selector="ticketActions"]'),
      html`
        ${!disableDelete && html`<a href="#" role="button" class="delete-ticket" aria-label="${common.ariaLabel.buttonToDeleteRow}">${t(common.deleteIcon)}</a>`}
        ${!disableEdit && html`<a href="#" role="button" class="edit-ticket" aria-label="${common.ariaLabel.edit}">${t(common.editIcon)}</a>`}`,
    );
  }

  animate(type?: string, container?: Element | null) {
    this.ballsSubView.animate(type, this.el, container);
  }
}
