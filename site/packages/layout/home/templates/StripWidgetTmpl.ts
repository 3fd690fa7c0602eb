import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/tagged-strip.css';

interface StripWidget {
  /** Names the strip. */
  id: string;
  title: string;
  /** Stands where the strip begins, and gives way to it. */
  tagline?: string;
  link: { route: string; text: string; label?: string };
  tiles: readonly Markup[];
}

/** A row of tiles with its title and a link to all of them. */
export const StripWidgetTmpl = ({ id, title, tagline, link, tiles }: StripWidget) => html`
  <div class="section-head">
    <h2 class="section-head__title">${title}</h2>
    <a class="section-head__link" href="${link.route}" aria-label="${link.label ?? `${link.text} ${title}`}">${t(link.text)} ${icon('chevron-right')}</a>
  </div>
  <div class="tagged-strip ${tagline && 'tagged-strip--with-tagline'}">
    ${!!tagline && html`<p class="tagged-strip__tagline" data-qb="carousel-widget-tagline">${tagline}</p>`}
    <div class="strip" id="${id}" data-qb="carousel-widget">${tiles}</div>
  </div>`;

/** The last tile, which leads to all of them. */
export const MoreTile = ({ route, label }: { route: string; label: string }) => html`
  <a class="picture-tile more-tile" href="${route}" data-qb-selector="viewMore">
    <span class="more-tile__face">${icon('search')} ${common.viewMore}</span>
    <span class="sr-only">${label}</span>
  </a>`;
