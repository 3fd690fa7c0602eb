import Backbone from 'backbone';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { PlayerTicketModel, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import type { Markup } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { changeTab } from '../utils/changeTab';
import { freeTicketsWon } from '../utils/freeTicketsWon';
import { isVisitor } from '../utils/isVisitor';
import { prizeText } from '../utils/prizeText';
import { ScanStoreNotifyManager, type TicketDraw } from '../utils/ScanStoreNotifyManager';

/** Its draw may have left the platform's list of the latest ones. */
const read = async (drawId: string, wagerId: string): Promise<TicketDraw> => {
  const ticket = await ScanStoreNotifyManager.getTicket(wagerId);
  const listed = ticket.getDrawModel(drawId);
  if (listed) return { ticket, draw: listed };
  if (!ticket.getDrawNumber(drawId)) throw new UserError(common.dataForWagerAreNoLongerAvailable);
  try {
    const { gameName } = ticket.attributes.wager as StoredWager;
    const draw = await ScanStoreNotifyManager.getDrawByGameNameAndId(gameName ?? '', drawId);
    return { ticket: ticket.addDraws([draw]), draw };
  } catch {
    throw new UserError(common.dataForWagerAreNoLongerAvailable);
  }
};

/** The ticket is shown after that. */
const askToSignIn = () => {
  const route = navutils.getCurrentRoute();
  navutils.redirect('#myTickets', { replace: true });
  redirectSignedIn(route);
};

/** What could still be won with the ticket. */
const whatMayCome = (ticket: PlayerTicketModel) => {
  const count = ticket.get('drawsToCome')?.length ?? 0;
  if (!count) return ticket.isOver() ? '' : common.resultToCome;
  return count === 1 ? common.oneDrawToCome : commonutils.formatMessage(common.drawsToCome, count);
};

/** A kept ticket in one of its draws. The page before stays until the ticket is there. */
export abstract class TicketDrawView extends BaseView {
  ticketModel!: PlayerTicketModel;
  drawModel!: DrawInfoModel;
  /** The ticket that was asked for last. */
  #opening = {};

  abstract readonly title: string;
  /** The tab of My Tickets that the page belongs to. */
  abstract readonly backUrl: string;
  abstract getTemplate(): (parameters: TicketDraw) => Markup;
  abstract initSocialSharingWidget(): Promise<void>;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return {
      'click [data-qb-selector="deleteBtn"]': this.deleteItem,
      'click [data-qb-selector="tab"]': this.changeTab,
    };
  }

  async handlePageChange(drawId: string, wagerId: string) {
    if (isVisitor()) return askToSignIn();
    const opening = {};
    this.#opening = opening;
    const { fragment } = Backbone.history;
    const hasMovedOn = () => this.#opening !== opening || Backbone.history.fragment !== fragment;
    try {
      const { ticket, draw } = await read(drawId, wagerId);
      if (hasMovedOn()) return;
      this.ticketModel = ticket;
      this.drawModel = draw;
    } catch (error) {
      if (!hasMovedOn()) this.#leadBack(error);
      return;
    }
    await this.changePage();
    inBackground('TicketDrawView', ScanStoreNotifyManager.addFreeTicketDraws([this.ticketModel]));
    await this.initSocialSharingWidget();
  }

  /** The page before no longer waits for what it had asked for: it is opened anew. After a link there is none. */
  #leadBack(error: unknown) {
    navutils.redirect(mobileapp.callbacks.prev?.route ?? '#myTickets', { replace: true });
    this.showError(error);
  }

  override render(): this {
    // The subscription that was opened from here has left its way back to this page.
    navmanager.backButtonUrl = undefined;
    this.renderPanels({ title: this.title, backUrl: this.backUrl, hideUserbar: true, hideShoppingCartButton: true });
    return this.renderTemplate(this.getTemplate()({ ticket: this.ticketModel, draw: this.drawModel }));
  }

  changeTab(event: ViewEvent) {
    changeTab(this.$el, event);
  }

  async deleteItem() {
    const prize = this.prizeInOtherDraws;
    const whatIsLost = [
      prize && commonutils.formatMessage(common.prizeInOtherDraws, prize),
      whatMayCome(this.ticketModel),
    ].filter(Boolean);
    const data = {
      header: common.removeWager,
      body: [common.doYouReallyWantToRemoveThisWager, ...whatIsLost].join(' '),
      confirmButtonType: 'danger',
    } as const;
    if (await this.during(ask('confirm', { data }))) await this.onDeleteItem();
  }

  async onDeleteItem() {
    try {
      await this.during(ScanStoreNotifyManager.removeTicket(this.#wagerId));
      this.showAlert(common.wagerHasBeenRemoved, common.removeWager, '#myTickets');
    } catch (error) {
      this.showAlert(UserError.textOf(error), common.removeWager);
    }
  }

  /** It goes with the ticket, and is not to be seen here; empty when there is none. */
  protected get prizeInOtherDraws() {
    const { ticketModel: ticket, drawModel } = this;
    const others = (ticket.get('draws') ?? []).filter((draw) => draw !== drawModel);
    const freeTickets = others.reduce((sum, draw) => sum + freeTicketsWon({ ticket, draw }), 0);
    return prizeText(ticket.getPrizeBeside(drawModel), freeTickets);
  }

  protected get sharePlace() {
    return this.el.querySelector<HTMLElement>('[data-qb-selector="socialShareContainer"]') ?? undefined;
  }

  get #wagerId() {
    return this.ticketModel.get('wager')?.id ?? '';
  }
}
