/*
 * Checks how a ticket matches its draws with a collection of known ones and what it then tells of
 * prizes, of its draws' order and count, and of bet types. `setDraws` runs in `ticketOf`, before
 * any question is asked.
 */
import { startGames } from 'tests/games';
import { expect, it } from 'vitest';
import { DrawInfoCollection } from './DrawInfoCollection';
import { DrawInfoModel } from './DrawInfoModel';
import { type PlayerTicket, PlayerTicketModel } from './PlayerTicketModel';

/**
 * Number 2 exists in both games, so a match by number alone would give the ticket one draw too
 * many.
 */
const draws = new DrawInfoCollection([
  ...['1', '2', '5'].map((id) => ({ id, gameName: 'pwrb' })),
  { id: '2', gameName: 'mega' },
]);

const ticketOf = (wager: Partial<PlayerTicket['wager']>) =>
  new PlayerTicketModel({ wager: { gameName: 'pwrb', boards: [], ...wager } as PlayerTicket['wager'] }).setDraws(draws);

it('knows which of its draws have won', () => {
  const prizes = [
    { drawId: '1', amount: 0 },
    { drawId: '2', amount: 200 },
    { drawId: '2', amount: 300 },
  ];
  const ticket = ticketOf({ drawIds: ['1', '2', '3', '4'], prizes });
  // 3 and 4 are on the ticket but not known, 5 is known but not on the ticket.
  expect(ticket.get('draws')?.map((draw) => draw.get('id'))).toEqual(['1', '2']);
  const results = ['1', '2'].map((id) => {
    const draw = ticket.getDrawModel(id);
    return [ticket.isWinner(draw), ticket.getWinningPlays(draw), ticket.getPrize(draw)];
  });
  // A prize of 0 means evaluated but not won. The two prizes of draw 2 are two winning plays, 200
  // + 300 = 500.
  expect(results).toEqual([
    [false, 0, 0],
    [true, 2, 500],
  ]);
  ticket.set('draw', ticket.getDrawModel('2'));
  expect(ticket.isWinner()).toBe(true);
});

it('counts its draws from 1', () => {
  const several = ticketOf({ drawIds: ['2', '3', '4'] });
  // 3 stands second in the list; 7 is not in it, and -1 + 1 gives 0.
  expect(['3', '7'].map((id) => several.getDrawNumber(id))).toEqual([2, 0]);
  expect(ticketOf({ drawId: '5' }).getDrawNumber('5')).toBe(1);
  // A null `drawId` has to give way to the list, whose numbers are compared as text.
  const withNull = { drawId: null, drawIds: [2, 3] } as unknown as PlayerTicket['wager'];
  expect(ticketOf(withNull).getDrawNumber('3')).toBe(2);
  // Both draws of one day.
  expect(ticketOf({ duration: 1, drawIds: ['2', '3'] }).getDrawCount()).toBe(2);
});

it.each(['Str', 'Straight'])('knows the bet type "%s" of a play, whoever has sold it', (betType) => {
  startGames();
  const gameRuleSet = {
    betTypes: [
      { id: 'Box6', groupId: 'BOX' },
      { id: 'Str', groupId: 'STRAIGHT' },
    ],
  };
  const draw = new DrawInfoModel({ gameName: 'pck3', gameRuleSet } as never);
  expect(ticketOf({ gameName: 'pck3', boards: [{ betType }] as never }).getBetType(draw)).toBe('STRAIGHT');
});
