/*
 * Checks what is read from a transaction's XML when it has namespaces, when boards lack attributes
 * or text, and when there is no usable document. `getComments` parses once, and the other methods
 * are handed its result.
 */
import { expect, it } from 'vitest';
import { PlayerWagerModel } from './PlayerWagerModel';

it('reads what was played from a transaction’s document', () => {
  const wager = new PlayerWagerModel({
    body: `<ns2:t xmlns="urn:t" xmlns:ns2="urn:p"><details><wager-detail addon="true">
      <start-draw-date>2018-05-30Z</start-draw-date>
      <board-data type="Str" qp="false" pwrqp="1">10 12 - 13</board-data><board-data qp="3">45XX</board-data>
      <board-data qp="true"/></wager-detail><addon-detail><amount-won/></addon-detail></details></ns2:t>`,
  });
  const body = wager.getComments();
  expect(wager.getBoards(body)).toEqual(['10 12 - 13', '45XX', '']);
  // Only the text "true" counts here, so the "3" of the second board gives false.
  expect([wager.isQP(body), wager.getQPValues(body)]).toEqual([false, [false, false, true]]);
  // Three counts of `qp`, then three of `pwrqp`; "true", "false" and a missing attribute all
  // become 0.
  expect([wager.getPrimaryQPValues(body), wager.getPowerQPValues(body)].flat().map(Number)).toEqual([0, 3, 0, 1, 0, 0]);
  expect([wager.getAddOnValues(body), wager.getAddOnAmount(body)]).toEqual([true, undefined]);
  expect([wager.getDrawStartDate(body), wager.getBetType(body)]).toEqual(['2018-05-30', 'Str']);
});

it('takes a document that is missing or broken as an empty one', () => {
  for (const body of [undefined, '', '<broken']) {
    const wager = new PlayerWagerModel({ body });
    const document = wager.getComments();
    expect([wager.getBoards(document), wager.isQP(document), wager.getAddOnValues(document)]).toEqual([
      [],
      false,
      undefined,
    ]);
  }
});
