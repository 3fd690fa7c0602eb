import type { KenoDrawTicketModel } from 'site/externalServices/qb/js/models/KenoDrawTicketModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A keno ticket as it stands for one of its draws. */
export interface KenoTicketCard {
  extId: string;
  /** In the ticket's order, without leading zeros. */
  numbers: readonly string[];
  spots: number;
  /** The Multiplier is played. */
  multi: 'Yes' | 'No';
  drawId: number;
  /** Place of the ticket among those that were read. */
  index: number;
  /** For one draw, with all add-ons: "$2.00". */
  price: string;
  /** Cents, without add-ons: what the prizes go by. */
  amountPerDraw: number;
  /** The numbers were quick-picked. */
  qp: boolean;
  pending?: false;
}

interface PendingTickets {
  drawId: string;
  drawTable: KenoTicketCard[];
}

const cardOf = (wager: KenoDrawTicketModel, drawId: number, index: number): KenoTicketCard => {
  const numbers = wager.getPrimarySelections();
  return {
    extId: wager.getExtId(),
    numbers,
    spots: numbers.length,
    multi: wager.getMultiplier(),
    drawId,
    index,
    price: common.currencySymbol + commonutils.currencyCentsToDollarsFormatted(wager.getStake()),
    amountPerDraw: wager.getAmountPerDraw(),
    qp: wager.isQuickPick(),
  };
};

/** The player's wagers that play the draw, or one that a wager on that draw may still reach. */
const wagersFrom = async (drawId: number) => {
  const { durations } = gameconfigmanager.gameNamed('keno');
  const longest = Math.max(...(durations?.length ? durations : [20]));
  const { model } = await quietly(() => externalservicemanager.getKenoWagersByDrawRange(drawId, drawId + longest));
  return model.models;
};

/** The keno tickets of the player who is signed in, by the draws that they play. */
export const KenoTicketDraw = {
  /** Those that play the draw. Unless `getPreviousTickets` is set, they are shown under the number `pastDrawId`. */
  async getMyTickets(
    drawId: number | string,
    getPreviousTickets = true,
    pastDrawId = drawId,
  ): Promise<KenoTicketCard[]> {
    const draw = Number(drawId);
    const wagers = await wagersFrom(draw);
    return wagers
      .filter((wager) => wager.get('startDrawNumber') <= draw && wager.get('endDrawNumber') >= draw)
      .map((wager, index) => ({
        ...cardOf(wager, getPreviousTickets ? draw : Number(pastDrawId), index),
        pending: false,
      }));
  },

  /** Those that play this draw or a later one, once for each draw. A failure is also told at once. */
  async getPendingTickets(openKenodrawId: number | string): Promise<{ pendingTicketArray: PendingTickets[] }> {
    const first = Number(openKenodrawId);
    const groups = new Map<number, KenoTicketCard[]>();
    try {
      for (const [index, wager] of (await wagersFrom(first)).entries()) {
        for (let draw = Math.max(first, wager.get('startDrawNumber')); draw <= wager.get('endDrawNumber'); draw++) {
          groups.set(draw, [...(groups.get(draw) ?? []), cardOf(wager, draw, index)]);
        }
      }
    } catch (error) {
      globalmessagenotifier.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle);
      throw error;
    }
    const pendingTicketArray = [...groups]
      .sort(([one], [other]) => one - other)
      .map(([draw, drawTable]) => ({ drawId: String(draw), drawTable }));
    return { pendingTicketArray };
  },
};
