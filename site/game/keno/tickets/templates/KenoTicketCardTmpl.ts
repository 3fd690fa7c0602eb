/*
 * Holds the parts that the ticket carousels share: the balls, the prize pool line, the frame and
 * the foot. A carousel fills the frame with a head and a body, and usually puts the balls and the
 * foot into that body. Importing these parts also loads the stylesheet of the tickets.
 */
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { config } from '../../config';
import 'site/skin/keno-tickets.css';

interface KenoNumbers {
  numbers: readonly string[];
  qp: boolean;
  /** Those of them that are drawn are marked. */
  drawn?: readonly number[];
}

/**
 * The ball shows the text as given, while marking and `data-number` use its numeric value: "07" is
 * printed as "07", carries 7 and is marked when `drawn` has 7. Without the conversion `includes`
 * would compare text with numbers and never match.
 */
export const KenoNumbersTmpl = ({ numbers, qp, drawn = [] }: KenoNumbers) => html`
  <span class="balls balls--sm">
    ${numbers.map(
      (number) => html`
        <span class="balls__slot"><i class="ball ${drawn.includes(Number(number)) && 'marked'}" data-number="${Number(number)}">${number}</i></span>`,
    )}
    ${qp && html`<span class="pill qp" role="img" aria-label="${common.quickPick}">${common.qpFlag}</span>`}
  </span>`;

export const PrizePoolTmpl = (prizePool: string) => html`
  <p>${common.prizePool}: <b data-qb-selector="prizePool">${prizePool}</b></p>`;

interface TicketFrame {
  drawNumber: number;
  /** Beside the number. */
  head: Markup;
  body: Markup;
}

/**
 * Gives a header and, after it, the body, with no element around the two; the caller supplies the
 * article.
 */
export const TicketFrameTmpl = ({ drawNumber, head, body }: TicketFrame) => html`
  <header class="keno-ticket__head">
    <h2><span class="sr-only">${common.ticketId}:</span> #${drawNumber}</h2>
    ${head}
  </header>
  ${body}`;

/** The foot of a ticket: `index` is its place in the tab. */
export const RebuyTmpl = ({ hasMultiplier, index }: { hasMultiplier: boolean; index: number }) => html`
  <div class="keno-ticket__foot">
    ${hasMultiplier && html`<span class="pill pill--game">${icon('star')}${common.multiplier}${icon('star')}</span>`}
    <a class="btn btn--light" href="${wizardRoute(config, 'plays', 'quickpick')}" data-qb-selector="rebuy" data-index="${index}">${common.reBuy}</a>
  </div>`;
