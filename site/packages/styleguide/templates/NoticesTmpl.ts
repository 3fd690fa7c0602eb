/*
 * Shows what tells the player something: alerts, toasts, dialogs, notes in a popup, and empty
 * pages. Most of it is fixed markup, placed in the page instead of floating over it. The exception
 * is the row of buttons built from the names passed in: each carries its name in data-notice, so
 * that code can tell which notice to raise. The alerts and the empty pages come from small tables,
 * one row for each state.
 */
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import { type IconName, icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';

/**
 * Stands in for the popup around a dialog, so that the dialog can be seen in the flow of the page
 * without being opened.
 */
const Dialog = (content: Markup) => html`<div class="popup__card styleguide__card">${content}</div>`;

/**
 * The cast on the alert rows keeps the second item an IconName; without it the rows would be
 * inferred as lists of plain strings, which icon() may not accept. The rows for empty pages have
 * no cast, so the default for picture only assures the compiler of a string: each row does name
 * one. Both results are spread because Sample takes its states one by one.
 */
export const NoticesTmpl = (notices: string[]) =>
  Part(
    'Messages, popups, empty pages',
    Sample(
      'alert in (alert--good | --warning | --error) > icon + alert__text + alert__close',
      ...(
        [
          ['', 'info', 'The draw starts in five minutes.'],
          ['alert--good', 'circle-check', 'Your playslip is saved.'],
          ['alert--warning', 'triangle-alert', 'You have reached your maximum number of plays.'],
          ['alert--error', 'circle-alert', 'We could not load your tickets.'],
        ] as [string, IconName, string][]
      ).map(
        ([modifier, sign, text]) =>
          html`<div class="alert in ${modifier}">${icon(sign)}<div class="alert__text">${text}</div></div>`,
      ),
    ),
    Sample(
      'globalmessagenotifier, loader',
      html`
        <div class="styleguide__row">
          ${notices.map((name) => html`<button type="button" class="btn btn--light btn--small" data-notice="${name}">${name}</button>`)}
        </div>`,
    ),
    Sample('persistent-alert', html`<div class="persistent-alert">You are offline.</div>`),
    Sample(
      'toast slide-in-down > toast__icon + toast__text + toast__close',
      html`
        <div class="toast">
          <span class="toast__icon">${icon('bell')}</span>
          <div class="toast__text"><b>Jackpot alert</b><br>Powerball is at $415 Million.</div>
          <button type="button" class="toast__close" aria-label="Close">${icon('x')}</button>
        </div>`,
    ),
    Sample(
      'popup__dialog > popup__icon + popup__title + popup__text + popup__actions (--side-by-side)',
      Dialog(html`
        <div class="popup__dialog">
          <span class="popup__icon">${icon('log-out')}</span>
          <h3 class="popup__title">Log out?</h3>
          <div class="popup__text">Your playslips stay on this phone.</div>
          <div class="popup__actions">
            <button type="button" class="btn btn--primary btn--block">Log out</button>
            <button type="button" class="btn btn--light btn--block">Cancel</button>
          </div>
        </div>`),
    ),
    Sample(
      'popup-notification popup-error | popup-warning | popup-info',
      html`<div class="popup-notification popup-error">The password is not right.</div>`,
      html`<div class="popup-notification popup-warning">One more try before your account is locked.</div>`,
      html`<div class="popup-notification popup-info">We have sent you an e-mail.</div>`,
    ),
    Sample(
      'empty-state > empty-state__picture | empty-state__icon + __title + __text + btn',
      ...[
        ['playslips-empty', 'No playslips yet', 'Pick a game and keep your lucky numbers here.', 'Add a playslip'],
        ['nothing-found', 'Nothing found', 'Try another filter.', 'Change the filter'],
        ['something-wrong', 'Something went wrong', 'We could not load your tickets.', 'Try again'],
      ].map(
        ([picture = '', title, text, action]) => html`
          <section class="empty-state">
            <img class="empty-state__picture" src="${image(picture)}" alt="">
            <h2 class="empty-state__title">${title}</h2>
            <p class="empty-state__text">${text}</p>
            <button type="button" class="btn btn--primary">${action}</button>
          </section>`,
      ),
    ),
    Sample('DotsTmpl: dots', DotsTmpl()),
  );
