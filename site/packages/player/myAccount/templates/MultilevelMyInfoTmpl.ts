/*
 * Draws the profile page: a card that offers an upgrade, and below it the player's data, or
 * placeholders as long as there is no person. A row that can be changed is a link to the page for
 * it; name and date of birth are plain rows. Address and birthday are put into shape by helpers
 * before they enter a row.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { masked } from 'site/js/utils/common/mask';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * The two fields work differently when missing: without a person the whole list gives way to
 * placeholders, without a nickName only that row is left out. An empty nickName still shows its
 * row, so a first one can be entered.
 */
interface Profile {
  /** None while it is on its way. */
  person?: PersonalInfo;
  /** None where it cannot be changed. */
  nickName?: string;
}

/**
 * The end is what follows the text in the row, such as an arrow or a button; false leaves it out.
 */
const Row = (name: string, value: string | Markup, end: Markup | false) => html`
  <span class="list__main"><span class="list__detail">${name}</span><span class="list__title">${[value]}</span></span>${end}`;

const Changeable = (name: string, value: string | Markup, route: string) => html`
  <li><a class="list__row" href="#${route}">${Row(name, value, icon('chevron-right'))}</a></li>`;

/**
 * Gives the route without its '#', which Changeable puts in front.
 */
const change = (page: string) => `player/managepersonalinfo/${page}`;

const addressOf = ({ addresses }: PersonalInfo) => {
  // Without a mailing address all six parts are undefined, and the row shows an empty value.
  const { address1, address2, address3, city, state, postalCode } = addresses?.MAILING ?? {};
  // Empty parts go before the breaks are set, so they leave no blank lines: with only address1 and
  // city there are two lines and one break.
  const lines = [address1, address2, address3, city, state, postalCode].filter(Boolean);
  // The break stands before each line but the first, for which index > 0 is false.
  return html`${lines.map((line, index) => html`${index > 0 && html`<br>`}${line}`)}`;
};

/** The day begins at midnight in Greenwich; the year stays the player's own. */
const birthdayOf = ({ dateOfBirth }: PersonalInfo) =>
  dateOfBirth == null ? '' : commonutils.formatDate(dateOfBirth, 'MM/DD', 'UTC');

/**
 * Missing values become empty strings, so their rows stay and can still be followed to the page
 * that fills them. The password is a fixed run of ten dots and tells nothing of its length. The
 * seven placeholders equal the number of rows without the nickname.
 */
export const MultilevelMyInfoTmpl = ({ person, nickName }: Profile) => html`
  <div class="page">
    <h1 class="page__title">${common.myInfo}</h1>
    <section class="card" data-qb-levels="light">
      <h2 class="card__title">${common.wantToPlayOnline}</h2>
      <a class="btn btn--primary btn--block" href="#player/newUpgrade">${common.upgradeAccount}</a>
    </section>
    ${
      person
        ? html`
          <ul class="list">
            <li>
              <div class="list__row">
                ${Row(common.name, [person.firstName, person.lastName].filter(Boolean).join(' '), html`<button type="button" class="btn btn--text btn--icon" data-qb="tip" aria-label="${common.moreInformation}">${icon('info')}</button>`)}
              </div>
            </li>
            ${Changeable(common.emailInfo, person.emails?.PERSONAL?.address ?? '', change('mailaddress'))}
            ${Changeable(common.password1, '••••••••••', 'player/changePassword')}
            ${Changeable(common.manageAddress, addressOf(person), change('address'))}
            ${Changeable(common.phoneNumber, masked(person.phones?.HOME?.number ?? '', '000-000-0000'), change('contacts'))}
            ${nickName !== undefined && Changeable(common.nickname, nickName, change('nickname'))}
            ${Changeable(common.gender, person.gender ?? '', change('gender'))}
            <li><div class="list__row">${Row(common.dateOfBirth, birthdayOf(person), false)}</div></li>
          </ul>`
        : html`<ul class="list" aria-busy="true">${Array.from({ length: 7 }, () => html`<li><div class="list__row"><span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span></div></li>`)}</ul>`
    }
  </div>`;
