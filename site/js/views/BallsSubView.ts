import $ from 'jquery';
import type { GameConfig } from 'site/game/common/GameConfig';
import { type BallFace, type BallGroup, BallTmpl } from 'site/js/templates/BallRowTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import type { PickAction } from 'site/js/widgets/NumberPickerWidget';
import { animateBalls } from './animateBalls';
import { BaseSubView } from './BaseSubView';

export type { BallFace, BallGroup };

export interface BallsConfig {
  /** The primary balls, then the secondary ones. */
  numbers: readonly BallGroup[];
  /** The balls stay out of sight until `animate`. */
  hideBalls?: boolean;
  /** What the balls of a spinning row can show. */
  gameConfig?: GameConfig;
}

/** A row of balls that fills and empties. */
export class BallsSubView extends BaseSubView {
  readonly totalBalls: number;

  constructor(
    protected readonly config: BallsConfig,
    rowClass = '',
  ) {
    super();
    this.$el.addClass(`balls ${rowClass}`);
    this.renderTemplate(this.slots());
    this.totalBalls = this.slotElements.length;
    if (config.hideBalls) for (const slot of this.slotElements) slot.hidden = true;
  }

  protected slots() {
    return html`${this.config.numbers.map((group) => this.group(group))}`;
  }

  protected group({ numBalls, class: groupClass }: BallGroup) {
    return html`${Array.from({ length: numBalls }, () => BallTmpl('', groupClass))}`;
  }

  get slotElements() {
    return this.$('.balls__slot').toArray();
  }

  /** Fills the balls from the first one on; without numbers empties them all. */
  override render(faces: readonly BallFace[] = []): this {
    if (faces.length) for (const [index, face] of faces.entries()) this.setBall(index, face);
    else for (let index = 0; index < this.totalBalls; index += 1) this.setBall(index, '');
    return this;
  }

  /** Shows the numbers picked so far; the one just picked pops into its place. */
  renderBalls(
    primary: readonly (number | string)[],
    secondary: readonly (number | string)[] = [],
    action?: PickAction,
  ): this {
    const chosen = [primary, secondary];
    const faces = this.config.numbers.flatMap(({ numBalls }, group) =>
      Array.from({ length: numBalls }, (_, index) => chosen[group]?.[index] ?? ''),
    );
    for (const [index, number] of faces.entries()) {
      this.setBall(
        index,
        number === '' ? '' : html`<span class="${action === 'select' && 'is-filled'}">${number}</span>`,
      );
    }
    return this;
  }

  getBall(index: number) {
    return this.$('[data-ball]').eq(index);
  }

  /** A ball that shows this number already stays as it is, so that nothing moves but what changed. */
  setBall(index: number, face: BallFace) {
    const ball = this.getBall(index);
    const next = $('<i>');
    setHtml(next, html`${[face]}`);
    const [shown, wanted] = [ball.text().trim(), next.text().trim()];
    if (wanted) ball.removeClass('is-empty');
    if (shown && wanted && Number(shown) === Number(wanted)) return;
    ball.empty().append(next.contents());
  }

  /** Marks the primary balls that still need a number. */
  highlightErrorFields() {
    this.#markEmpty(0, this.#primaryCount);
  }

  highlightSecondaryErrorFields() {
    this.#markEmpty(this.#primaryCount);
  }

  /** Puts the board into the list and lets its balls come in. */
  animate(type: string | undefined, board: HTMLElement, container: Element | null = null) {
    const list = container ?? document.querySelector('.ticket ul');
    list?.append(board);
    $(list ?? [])
      .children('li')
      .addClass('fade in');
    animateBalls(this.el, type, this.config.gameConfig);
  }

  get #primaryCount() {
    return this.config.numbers[0]?.numBalls ?? 0;
  }

  #markEmpty(from: number, to?: number) {
    this.$('[data-ball]')
      .slice(from, to)
      .filter((_, ball) => !ball.textContent?.trim())
      .addClass('is-empty');
  }
}
