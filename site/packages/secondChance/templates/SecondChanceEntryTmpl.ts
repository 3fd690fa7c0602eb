/*
 * Draws one submitted ticket as a list item whose date, code and id unfold on demand. The name
 * comes from the entry itself, while the game's configuration adds only the logo and a class, so
 * an entry can be shown without it. The status is a fixed text, which suits only submissions that
 * went through.
 */
import type { SecondChanceSubmission } from 'site/externalServices/qb/js/models/SecondChanceSubmissionModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { dateText } from './SecondChanceDrawsTmpl';
import 'site/skin/second-chance.css';

/**
 * The zone is set by the texts and does not follow the device.
 */
const { timeZone } = common.dateFormats;
/**
 * Built once, as making a formatter costs far more than using it. It yields a whole date with the
 * zone's name, of which `submittedAt` keeps only the part of type `timeZoneName`. The locale
 * matters: "en-US" has short names such as "CST" where others may write "GMT-6".
 */
const withZone = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'short' });

/** With its zone: "CST", or "CDT" in summer. */
const submittedAt = (date?: number) =>
  date && `${dateText(date)} ${withZone.formatToParts(date).find(({ type }) => type === 'timeZoneName')?.value}`;

/** `game` is unknown where it is not on sale here. */
export const SecondChanceEntryTmpl = (entry: SecondChanceSubmission, game?: GameConfig) => html`
  <li class="wager-item game--${game?.classname}">
    ${game && html`<img src="${image(game.image)}" data-placeholder="${image('game-placeholder')}" alt="">`}
    <div class="second-chance__name">
      <b class="wager-item__title">${entry.gameName}</b>
      <p class="wager-item__detail">${common.status}: <b class="second-chance__succeeded">${common.succeeded}</b></p>
    </div>
    <details class="wager-item__details second-chance__more">
      <summary>${common.showMoreDetails}${icon('chevron-down')}</summary>
      <dl class="facts">
        <div><dt>${common.dateSubmitted}:</dt><dd>${submittedAt(entry.dateSubmitted)}</dd></div>
        <div><dt>${common.ticketCode}:</dt><dd>${entry.entryCode}</dd></div>
        <div><dt>${common.submissionId}:</dt><dd>${entry.submissionId}</dd></div>
      </dl>
    </details>
  </li>`;
