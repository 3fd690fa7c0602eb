import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

/** A card that can hold money, and one for points alone. */
type CardType = '444' | '333';

/** Its number is a bar code of twenty digits. */
const cardOf = (id: number, type: CardType) => ({
  id: String(id),
  status: '2',
  number: `${type}${id}1005`,
  redemptionMethod: null,
  termsAccepted: null,
  level: '3',
  preferredCurrency: 'USD',
  requestedPhysicalCard: false,
  type,
});

/** Every player has one. */
const cards = new PlayerPart('cards', () => [cardOf(Date.now(), '333')]);

/** A card of the other type takes its place. */
const change = (request: InterceptedRequest) => {
  const { id, type } = recordOf(cards.of(), request.parameters.id, 'CARD_NON_MATCHING_CARD');
  const wanted = bodyOf<{ type: CardType }>(request).type;
  if (wanted === type) throw new Refusal('CARD_EQUAL_TO_EXISTING');
  const [card] = cards.put([cardOf(Number(id) + 1, wanted)]);
  return { body: card };
};

export const initialize = () => {
  const path = '/players/self/cards';
  answer({ verb: 'GET', path, reply: () => ({ body: cards.of() }) });
  answer({ verb: 'PUT', path: `${path}/:id`, reply: change });
  failure('cardInformationFails', { verb: 'GET', path });
  failure('cardUpdateFails', { verb: 'PUT', path: `${path}/:id`, timesOut: true });
};
