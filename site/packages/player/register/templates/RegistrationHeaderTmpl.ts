import { html } from 'site/js/utils/common/html';
import { type IconName, icon } from 'site/skin/icons';
import 'site/skin/registration.css';

export interface RegistrationProgress {
  /** Of the flow, above the page's own. */
  title: string;
  heading: string;
  /** The page's, from 1; without one no signs are shown. */
  place?: number;
  /** 2 for who has an account already. */
  firstPlace: number;
  gender?: string;
}

const genders: Record<string, IconName | undefined> = { MALE: 'mars', FEMALE: 'venus', UNSPECIFIED: 'circle-user' };

const stageOf = (place: number, current: number) => {
  if (place === current) return 'is-active';
  return place < current && 'is-complete';
};

/** How far the player has come, and what this page asks for. */
export const RegistrationHeaderTmpl = ({ title, heading, place, firstPlace, gender = '' }: RegistrationProgress) => {
  const signs: IconName[] = ['mail', genders[gender] ?? 'user', 'house', 'settings'];
  return html`
    <header class="registration-header">
      <p class="registration-header__title">${title}</p>
      <h1 class="page__title">${heading}</h1>
      ${
        place !== undefined &&
        html`
          <ol class="registration-header__progress" aria-hidden="true">
            ${signs.map(
              (sign, index) =>
                index + 1 >= firstPlace &&
                html`<li class="registration-header__place ${stageOf(index + 1, place)}">${icon(sign)}</li>`,
            )}
          </ol>`
      }
    </header>`;
};
