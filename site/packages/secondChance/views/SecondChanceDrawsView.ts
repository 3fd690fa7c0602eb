/*
 * Runs a page of draws that can be filtered, grouped by type and opened one at a time. Opening it
 * renders the frame with the filter and then reads the first draws; later choices come in through
 * showDraws as functions that read. The latest function is kept, both to tell its result from
 * older ones and to repeat it after a failure. Drawing is separate from reading, so a subclass can
 * redraw the same draws in another order.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { SecondChanceDrawGroupsTmpl, SecondChanceDrawsPageTmpl } from '../templates/SecondChanceDrawsTmpl';
import { SecondChanceGameManager } from '../utils/SecondChanceGameManager';
import type { SecondChanceDrawDetailsView } from './SecondChanceDrawDetailsView';

type Draws = readonly SecondChanceDraw[];

interface FilterWidget {
  count(number: number): void;
}

/** A page of draws that the player filters; a tap on one opens its details. */
export abstract class SecondChanceDrawsView extends BaseView {
  #filterWidget?: FilterWidget;
  #draws?: Draws;
  /** The last reading that was asked for; only its draws are shown. */
  #read: () => Promise<Draws> = async () => [];

  abstract readonly title: string;
  abstract readonly details: SecondChanceDrawDetailsView;
  abstract renderFilterWidget(el: HTMLElement): FilterWidget;
  /** What is shown before the player filters. */
  abstract readFirst(): Promise<Draws>;
  abstract tileDetail(draw: SecondChanceDraw): Markup | false;

  override events() {
    return {
      'click [data-qb-selector="detailsBtn"]': this.openDetails,
      'click [data-qb-selector="tryAgain"]': () => this.showDraws(this.#read),
    };
  }

  async handlePageChange() {
    await this.changePage();
    await this.showDraws(() => this.readFirst());
  }

  override render(): this {
    // Forgets the draws of an earlier visit, so that drawList does nothing until the first reading
    // is done.
    this.#draws = undefined;
    this.renderPanels({ backUrl: '#secondChance' });
    this.renderTemplate(SecondChanceDrawsPageTmpl({ title: this.title }));
    const el = this.el.querySelector<HTMLElement>('[data-qb="filters"]');
    if (el) this.#filterWidget = this.renderFilterWidget(el);
    return this;
  }

  /** What is on screen stays until the new draws are there, or when they cannot be read. */
  async showDraws(read: () => Promise<Draws>) {
    // The function itself marks the reading. If the player picks a game and then a state, the
    // answer for the game finds another function here and is dropped, however late it arrives.
    this.#read = read;
    const list = this.$('[data-qb="draws"]').attr('aria-busy', 'true');
    const failure = this.$('[data-qb="failure"]').empty();
    try {
      const draws = await this.during(read());
      // Leaves without clearing aria-busy, because the newer reading is still using the list.
      if (this.#read !== read) return;
      this.#draws = draws;
      this.drawList();
    } catch (error) {
      if (this.#read !== read) return;
      setHtml(failure, FailedTmpl(UserError.textOf(error)));
      // With no draws from before there is nothing worth keeping, so the list is emptied beside
      // the failure.
      if (!this.#draws) setHtml(list, html``);
    }
    list.attr('aria-busy', 'false');
  }

  drawList() {
    if (!this.#draws) return;
    // Sorting has to come before grouping, because a group takes its place from the first of its
    // draws.
    const groups = SecondChanceGameManager.parseDraws(this.inOrder(this.#draws));
    const detail = (draw: SecondChanceDraw) => this.tileDetail(draw);
    setHtml(this.$('[data-qb="draws"]'), SecondChanceDrawGroupsTmpl({ groups, detail }));
    this.#filterWidget?.count(this.#draws.length);
  }

  /**
   * Keeps the order of the reading; a subclass that lets the player sort overrides it.
   */
  inOrder(draws: Draws): Draws {
    return draws;
  }

  openDetails({ currentTarget }: ViewEvent) {
    // The data attribute is text while drawNumber is compared strictly as a number, so it is
    // converted first.
    const number = Number(currentTarget.dataset.qbDetailsId);
    this.details.open(this.#draws?.find(({ drawNumber }) => drawNumber === number));
  }
}
