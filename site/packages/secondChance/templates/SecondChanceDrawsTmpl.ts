/*
 * Holds what lists of draws are made of, together with the forms for money and dates that other
 * templates of second chance import. The page comes first, with placeholders where the draws will
 * be; the grouped tiles are a template of their own, so they can be drawn again without the
 * filters. What a tile tells beyond its name and prizes comes from the caller's `detail`, for
 * which `DrawFactTmpl` makes a line.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/second-chance.css';

/**
 * Takes dollars, not cents. Null counts as 0, so a draw without a known worth shows a zero amount
 * and not a gap. With two decimals and grouping, 1234.5 reads like 1,234.50 behind the currency
 * sign.
 */
export const prizeText = (dollars: number | null) =>
  `${common.currencySymbol}${commonutils.currencyFormatted(dollars ?? 0, { decimals: 2, grouping: true })}`;

/**
 * The pattern comes from the texts, so dates look alike wherever this is used.
 */
export const dateText = (date: number) => commonutils.formatDate(date, common.dateFormats.secondChanceDateFormat);

/** A page of draws: filters, then what could not be read, then the list. */
export const SecondChanceDrawsPageTmpl = ({ title }: { title: string }) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    <div data-qb="filters"></div>
    <div data-qb="failure"></div>
    <div class="second-chance__draws" data-qb="draws">
      <span class="skeleton skeleton--title"></span>
      <span class="skeleton skeleton--card"></span>
      <span class="skeleton skeleton--title"></span>
      <span class="skeleton skeleton--card"></span>
    </div>
  </div>`;

interface DrawGroups {
  /**
   * Drawn in the given order. With no groups at all the text for no results appears, but a group
   * whose `draws` are empty still gets its heading. Each tile carries the `drawNumber`, by which a
   * tap can be traced back to its draw.
   */
  groups: readonly { name: string; draws: readonly SecondChanceDraw[] }[];
  /** What the tile of a draw tells below its name and prizes. */
  detail(draw: SecondChanceDraw): Markup | false;
}

/** Draws in rows, each pushed along by the finger. */
export const SecondChanceDrawGroupsTmpl = ({ groups, detail }: DrawGroups) =>
  groups.length
    ? html`
      ${groups.map(
        ({ name, draws }) => html`
          <section>
            <h2 class="second-chance__type">${name.toUpperCase()}</h2>
            <div class="strip">
              ${draws.map(
                (draw) => html`
                  <button type="button" class="card" data-qb-selector="detailsBtn" data-qb-details-id="${draw.drawNumber}">
                    <b class="card__title">${draw.drawName}</b>
                    <span class="second-chance__fact">${common.valueOfPrizes}: <b class="second-chance__prize">${prizeText(draw.totalPrizeValue)}</b></span>
                    ${detail(draw)}
                  </button>`,
              )}
            </div>
          </section>`,
      )}`
    : html`<p class="empty-state empty-state--part">${common.noResults}</p>`;

/** A line of a draw's tile. */
export const DrawFactTmpl = (label: string, value: string | number | null) =>
  html`<span class="second-chance__fact">${label}: <b>${value}</b></span>`;
