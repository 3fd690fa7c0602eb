/*
 * Renders one transaction of a game as a card, with the game's head above a list of facts.
 * `GameDetailTmpl` looks the game up by product, and `templateOf` then picks the body: instant
 * games have one template whatever the type, other games go by the transaction's type, and a type
 * outside the table gets a short general list. The chosen template receives the same transaction
 * and game that decided the choice.
 */
import type { PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../../utils/HistoryUtils';
import { AmountTmpl } from './AmountTmpl';
import { EInstantsGameHistoryDetailTmpl } from './EInstantsGameHistoryDetailTmpl';
import { EntryFactsTmpl, EntryHeadTmpl } from './EntryTmpl';
import { ValidationTypeGameHistoryDetailTmpl } from './ValidationTypeGameHistoryDetailTmpl';
import { WagerTypeGameHistoryDetailTmpl } from './WagerTypeGameHistoryDetailTmpl';

/**
 * The templates for the single types import this as a type, so the circle of imports does not
 * exist at run time.
 */
export interface GameDetail {
  transaction: PlayerWagerModel;
  /** Nothing for a game that the app does not know. */
  game?: GameConfig;
}

/**
 * Shows the plain sum, without the class for its direction and without points, unlike the other
 * templates, which use `AmountTmpl`.
 */
const CancelledWagerTmpl = ({ transaction }: GameDetail) =>
  EntryFactsTmpl([
    [common.id, transaction.get('id')],
    [common.status, common.cancelled],
    [common.amount, HistoryUtils.moneyText(transaction.get('transactionAmount'))],
  ]);

const UnknownTypeTmpl = ({ transaction }: GameDetail) =>
  EntryFactsTmpl([
    [common.id, transaction.get('id')],
    [common.type, HistoryUtils.getTransactionTypeName(transaction.get('lotteryTransactionType'))],
    [common.amount, AmountTmpl(transaction.attributes)],
  ]);

/**
 * Keyed by the type as the platform sends it; a new type needs an entry here to get more than the
 * general list.
 */
const templates: Record<string, (detail: GameDetail) => Markup> = {
  WAGER: WagerTypeGameHistoryDetailTmpl,
  VALIDATION: ValidationTypeGameHistoryDetailTmpl,
  CANCELLATION: CancelledWagerTmpl,
};

/** The type of an instant game's transaction makes no difference. */
const templateOf = ({ transaction, game }: GameDetail) =>
  game?.isEInstants
    ? EInstantsGameHistoryDetailTmpl
    : (templates[transaction.get('lotteryTransactionType')] ?? UnknownTypeTmpl);

export const GameDetailTmpl = (transaction: PlayerWagerModel) => {
  // Without a product the lookup finds no game by the empty string's name, and the head shows that
  // text instead of an image.
  const product = transaction.get('product') ?? '';
  const game = gameconfigmanager.getGameConfigurationByProductId(product);
  return html`
    <article class="card history__entry">
      ${EntryHeadTmpl(String(product), game)}
      ${templateOf({ transaction, game })({ transaction, game })}
    </article>`;
};
