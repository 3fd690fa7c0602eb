import type { PromotionsRevealSummary } from 'site/externalServices/qb/js/models/PromotionsRevealSummary';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, markupOf } from 'site/js/utils/common/html';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { TicketDetailsPopupView } from 'site/js/views/TicketDetailsPopupView';
import { common } from 'site/nls/i18n';
import { PromotionsGameUrlResolver } from '../utils/PromotionsGameUrlResolver';

type PromotionDetailOptions = PopupOptionsWith<{ gameDetails: PromotionsRevealSummary }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    promotionDetails: PromotionDetailOptions;
  }
}

interface PromotionTexts {
  gameId: string;
  /** Each is named like its tab; the description is markup, written with entities. */
  tabs?: { name: string; description?: string }[];
}

/** With a colon in its offset, "-06:00": not every web view reads a date without it. */
const readable = (date: string) => date.replace(/([+-]\d\d)(\d\d)$/, '$1:$2');

/** Shorter ones only keep the place of a text that is still to be written. */
const shortestText = 11;

export class PromotionsDetailPopupView extends TicketDetailsPopupView<PromotionDetailOptions, PromotionTexts> {
  override get ticket() {
    const { gameDetails } = this.options.createElTemplateParams;
    const { gameId, promotionTitle, startDate } = gameDetails.attributes;
    const { winningNumbersDateFormat } = common.dateFormats;
    return {
      gameId,
      title: promotionTitle,
      picture: PromotionsGameUrlResolver.getLogoImage(gameDetails),
      textsUrl: PromotionsGameUrlResolver.getDetails(gameDetails),
      facts: [
        [common.STARTDATE, commonutils.formatDate(readable(startDate), winningNumbersDateFormat)],
        [common.gameId, gameId],
      ] as const,
    };
  }

  override readonly tabs = [common.promotions.tabone, common.promotions.tabtwo, common.promotions.tabthree].map(
    (name) => ({
      name,
      template: ({ tabs = [] }: Partial<PromotionTexts> = {}) => {
        const { description = '' } = tabs.find((text) => text.name === name.toLowerCase()) ?? {};
        if (description.length < shortestText) return undefined;
        return html`<div class="document">${markupOf(description)}</div>`;
      },
    }),
  );
}
