/*
 * Renders the contact page as two cards, each an introduction above a numbered list of ways to get
 * in touch. The numbers, forms and offices come from the deployment, the wording from the
 * translations. Small helpers turn them into links and list items, which the page nests into one
 * piece of markup.
 */
import { deployment } from 'deployment';
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const { contacts } = deployment;

const Phone = (number: string) => html`<a href="tel:${number}">${number}</a>`;
/**
 * Opens in a new tab, so the contact page stays where it is.
 */
const Page = (url: string, text: string) => html`<a href="${url}" target="_blank">${text}</a>`;

const Ways = (intro: Markup, ways: readonly Markup[]) => html`
  <section class="card document">${intro}<ol>${ways.map((way) => html`<li>${way}</li>`)}</ol></section>`;

/**
 * Read once when the module loads, whereas the page's other texts are read at each rendering.
 */
const { callUs, sendEmail, clubHelpForm, lotteryHelpForm, generalQuestions, visitOffice, visitWebsite } =
  common.contactWays;

export const ContactUsTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.contactUs}</h1>
    ${Ways(html`<h2>${t(common.contactUsIntro)}</h2><p>${t(common.contactUsDescription)}</p>`, [
      html`${callUs} ${Phone(contacts.clubPhone)}`,
      html`${sendEmail} ${Page(contacts.clubHelpForm, clubHelpForm)}`,
    ])}
    ${Ways(html`<h2>${generalQuestions}</h2><p>${t(common.contactUsGeneralQuestions)}</p>`, [
      html`${sendEmail} ${Page(contacts.helpForm, lotteryHelpForm)}`,
      html`${visitOffice}
        <ul>${contacts.offices.map(({ street, city, phone }) => html`<li>${street}, ${city}<br>${Phone(phone)}</li>`)}</ul>`,
      html`${visitWebsite} ${Page(`https://${contacts.website}`, contacts.website)}`,
    ])}
  </div>`;
