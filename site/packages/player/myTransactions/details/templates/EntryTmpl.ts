import type { GameConfig } from 'site/game/common/GameConfig';
import type { Fact } from 'site/game/common/utils/factsOf';
import { html, type Markup } from 'site/js/utils/common/html';
import { gameImage } from 'site/skin/images';
import 'site/skin/history.css';

export const EntryTmpl = (content: Markup) => html`<div class="page">${content}</div>`;

export const EntryWaitingTmpl = () => html`
  <div class="card" aria-busy="true">
    ${Array.from({ length: 6 }, () => html`<span class="skeleton skeleton--text"></span>`)}
  </div>`;

/** A band in the game's colours; a game that the app does not know has only the name that was sent. */
export const EntryHeadTmpl = (name: string, game?: GameConfig) => html`
  <header class="history__head ${game && `game--${game.classname}`}">
    ${game ? html`<img src="${gameImage(game)}" alt="${game.displayName}">` : html`<b>${name}</b>`}
  </header>`;

/** Some labels bring their colon with them. Facts that do not apply are left out. */
export const EntryFactsTmpl = (facts: readonly (readonly [label: string, value: Fact[1] | Markup] | false)[]) => html`
  <dl class="facts">
    ${facts.map((fact) => fact && html`<div><dt>${fact[0].replace(/:?$/, ':')}</dt><dd>${[fact[1]]}</dd></div>`)}
  </dl>`;
