/*
 * Shows how the submission of one or more tickets ended, with a line for each ticket. `outcomeOf`
 * settles the kind, icon and text of a line, and `SubmissionTmpl` draws it. A locked account
 * replaces the whole list with a single message.
 */
import type { SubmissionModel } from 'site/externalServices/qb/js/models/SubmissionModel';
import type { SubmissionsCollection } from 'site/externalServices/qb/js/models/SubmissionsCollection';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/submission.css';

interface SubmissionResults {
  tickets: SubmissionsCollection;
  /** Buttons that would lead nowhere are left out. */
  showsMoreInfo: boolean;
  /**
   * Checked apart from the lock, so the button can also stand below the message about a locked
   * account.
   */
  showsSubmitAnother: boolean;
}

/** The first that holds, as an icon and a text. */
const outcomeOf = (ticket: SubmissionModel) => {
  // These two only matter for tickets that the status does not settle.
  const { valid, duplicate } = ticket.attributes;
  // The status is read only when `isValid()` holds; otherwise it is undefined and both checks
  // below are passed over.
  const status = ticket.isValid() ? ticket.getStatus() : undefined;
  if (status === 1) return ['good', 'circle-check', common.secondChanceSuccess] as const;
  if (status === 2) return ['waiting', 'clock', common.secondChanceInProgress] as const;
  // Comes before the check for duplicates: a ticket that is both not valid and a duplicate is
  // reported as invalid.
  if (!valid) return ['bad', 'circle-alert', common.secondChanceInvalidTicket] as const;
  if (duplicate) return ['bad', 'tickets', common.secondChanceDuplicate] as const;
  // What is left is valid and no duplicate, yet neither accepted nor in progress; a status of 3,
  // for example, ends here.
  return ['bad', 'circle-alert', common.secondChanceFail] as const;
};

const SubmissionTmpl = (ticket: SubmissionModel, showsMoreInfo: boolean) => {
  // The `kind` serves twice, as the ending of the line's class and to allow the button for more
  // information, which only a "good" ticket gets.
  const [kind, sign, text] = outcomeOf(ticket);
  return html`
    <li class="submission submission--${kind}">
      ${icon(sign)}
      <div class="submission__main">
        <p>${t(text, html`<b class="ticketNumber">${ticket.get('code')}</b>`)}</p>
        ${showsMoreInfo && kind === 'good' && html`<button type="button" class="btn btn--light btn--small" data-element="moreInfo">${common.viewMoreInfo}</button>`}
      </div>
    </li>`;
};

/**
 * The rest pattern gathers both flags in `shows`, apart from the tickets.
 */
export const SecondChanceSubmitResultsPopupTmpl = ({ tickets, ...shows }: SubmissionResults) => html`
  <div id="secondChancePopup" class="popup__dialog">
    <h3 class="popup__title">${common.results}</h3>
    ${
      tickets.isAccountLocked()
        ? html`<p class="popup__text">${common.yourAccountHasBeenLocked}</p>`
        : html`<ul class="submissions">${tickets.models.map((ticket) => SubmissionTmpl(ticket, shows.showsMoreInfo))}</ul>`
    }
    ${
      shows.showsSubmitAnother &&
      html`
        <div class="popup__actions">
          <button type="button" class="btn btn--primary btn--block" data-element="submitAnotherTicketButton">${common.submitAnotherTicket}</button>
        </div>`
    }
  </div>`;
