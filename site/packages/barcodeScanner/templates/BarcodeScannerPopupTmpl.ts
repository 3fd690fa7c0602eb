/*
 * Builds the scan popup and the screens that go inside its `screen` element. With `isDrawGames` it
 * opens directly on the choices for draw games; otherwise it first asks for the kind of ticket and
 * offers manual entry as another way. The sections for both kinds share one layout and differ only
 * in title, picture and scan types.
 */
import { html, t } from 'site/js/utils/common/html';
import type { ScanType } from 'site/js/utils/session/openTicketScanner';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { TicketKindTmpl } from './TicketKindTmpl';
import 'site/skin/ticket-check.css';

export const BarcodeScannerPopupTmpl = ({ isDrawGames }: { isDrawGames: boolean }) => html`
  <div class="ticket-check">
    <h2 class="popup__title">Scan Ticket</h2>
    <div class="ticket-check__screen" data-qb-selector="screen">${isDrawGames ? DrawGamesSectionTmpl() : FirstScreen()}</div>
  </div>`;

const FirstScreen = () => html`
  ${TicketKindTmpl({ question: common.barcodeScannerTip })}
  <button type="button" class="ticket-check__other-way" data-qb-selector="manual">OR... <b>Click Here</b> to manually enter tickets</button>`;

export const ScratchersSectionTmpl = () =>
  Section({ title: common.menuNavScratchers, picture: 'scan-scratcher', checks: 'instant', enters: 'instant' });

export const DrawGamesSectionTmpl = () =>
  Section({ title: common.menuNavDrawGames, picture: 'scan-barcode', checks: 'draw', enters: 'drawPlayerCub' });

/**
 * `checks` and `enters` become the `data-type` of the two buttons. For scratchers both are
 * 'instant', so a handler must go by `data-qb-selector` to tell scanning from the player club.
 */
const Section = (section: { title: string; picture: string; checks: ScanType; enters: ScanType }) => html`
  <img class="ticket-check__picture" src="${image(section.picture)}" alt="">
  <h3 class="ticket-check__question">${section.title}</h3>
  <div class="ticket-check__choices">
    <button type="button" class="ticket-check__choice" data-qb-selector="scanBarcode" data-type="${section.checks}">${icon('scan-barcode')}<span>${t(common.popupCheckTicket)}</span></button>
    <button type="button" class="ticket-check__choice ticket-check__choice--second" data-qb-selector="playerclub" data-type="${section.enters}">${icon('crown')}<span>${t(common.scanEnterPlayerClub)}</span></button>
  </div>`;
