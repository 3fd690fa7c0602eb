/*
 * Renders the popup in which scanned wagers are looked through before they are saved, one carousel
 * slide for each. A slide takes its game from the configuration, its reason for refusal, if there
 * is one, from `reviewList`, and its facts from a ticket model made for the purpose. The slides
 * hold no state of their own; wager and button are linked by the `cid` of the model.
 */
import { PlayerTicketModel, type StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { gameNameOf } from '../utils/gameNameOf';
import { reviewList } from '../utils/reviewList';
import { getBoardsNumbers } from '../utils/ticketNumbers';
import { TicketFactsTmpl } from './TicketFactsTmpl';
import { TicketPanelTmpl, TicketTabsTmpl } from './TicketTabsTmpl';
import 'site/skin/my-tickets.css';
import 'site/skin/recent-play.css';

/**
 * The button carries the `cid` that Backbone gives a model when it is created, so a wager can be
 * removed from the popup by a key that needs no id from the platform.
 */
const Refusal = (reason: string, id: string) => html`
  <div class="ticket__refusal">
    <p class="popup-notification popup-error">${t(reason)}</p>
    <button type="button" class="btn btn--light btn--small" data-qb="remove" data-id="${id}">${common.removeTicket}</button>
  </div>`;

/**
 * Every slide has its own tabs 0 and 1, so a tab number is not unique within the popup; whoever
 * switches tabs has to stay inside the slide.
 */
const Slide = (model: WagerModel) => {
  const wager = model.attributes as StoredWager;
  // A refused wager keeps its slide, numbers and facts; the reason is only added above the tabs.
  const reason = reviewList.reasonOf(model);
  // A game without configuration leaves this undefined, and the picture is then asked for with an
  // empty name.
  const classname = gameconfigmanager.getGameConfiguration(wager.gameName)?.classname;
  // `TicketFactsTmpl` reads from a ticket, not from a wager. This one lives only as long as the
  // slide is rendered, and its type is always paper.
  const ticket = new PlayerTicketModel({ ticketType: 'PAPER', wager, gameClassName: classname });
  const time = wager.drawStartDate;
  const name = gameNameOf(wager);
  return html`
    <div class="ticket game--${classname}">
      <div class="ticket__review">
        <img class="recent-play__logo" src="${gameImage(classname ?? '')}" alt="${name}">
        <p>Upcoming ${name} Draw${time !== undefined && html`: <b>${commonutils.formatDate(time, 'dddd, D MMMM')}</b>`}</p>
      </div>
      ${reason !== undefined && Refusal(reason, model.cid)}
      ${TicketTabsTmpl([common.myNumbers, common.ticketDetails])}
      ${TicketPanelTmpl(
        0,
        html`<ul>${getBoardsNumbers(wager).map((numbers) => PlayedNumbersTmpl({ ...numbers, classname }))}</ul>`,
      )}
      ${TicketPanelTmpl(
        1,
        TicketFactsTmpl({ ticket, number: wager.serialNumber, draws: [common.numberOfDraws, wager.duration] }),
      )}
    </div>`;
};

export const SaveMyTicketPopupTmpl = (wagers: readonly WagerModel[]) => html`
  <section id="ticketScannerReviewDetailsPopup" class="recent-play">
    <h2 class="popup__title">Review ticket details</h2>
    <div class="recent-play__bar">
      <p class="recent-play__count">
        <span data-qb-selector="currentSlideNumber">1</span>/<span data-qb-selector="totalSlides">${wagers.length}</span>
      </p>
      <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>
    </div>
    ${CarouselTmpl({ slides: wagers.map(Slide) })}
    <div class="ticket__save">
      <button type="button" class="btn btn--primary" data-qb-selector="saveAndExitBtn">Save and Exit</button>
      <button type="button" class="btn btn--light btn--icon" data-qb-selector="scanTicketBtn" aria-label="${common.ariaLabel.scanAnotherTicket}">${icon('scan-barcode')}</button>
    </div>
  </section>`;
