/*
 * Runs the service manager's ticket calls against the offline mock, with the tickets that the mock
 * holds for Demo. Each test starts offline and signs in before its first call, since the tickets
 * belong to a player. One test follows a scanned ticket from lookup through saving to removal; the
 * others look at paging, at repeated scans, at the link between a subscription and its ticket, and
 * at a lookup without a number.
 */
import type { PlayerTicket } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { MockBarcodeScanner } from 'site/packages/barcodeScanner/sdk/MockBarcodeScanner';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';
import { keptTickets } from './storedTickets';

it('keeps the tickets that a player scans, until they are removed', async () => {
  startOffline();
  await signInAs('Demo');
  const ids = async () => (await services.getPlayerTickets()).model.models.map((ticket) => ticket.get('wager').id);
  const before = await ids();
  expect(before).toContain('2899');

  // The lookup has to come before the save, which sends serial numbers and lets the mock take the
  // wager from what it has found.
  const serial = '9697-017018881-118502';
  const { model: found } = await services.getPlayerTicketInfo(serial);
  expect(found.attributes).toMatchObject({ gameName: 'loto', price: 600, serialNumber: serial });
  const pairs = [{ serialNumber: serial, gameName: found.get('gameName') }];
  const { model: saved } = await services.savePlayerTicket(pairs);
  expect(saved.get('wager')).toEqual(found.attributes);
  await expect(services.savePlayerTicket(pairs)).rejects.toThrow('This ticket is already saved.');

  const id = String(found.get('id'));
  // Reading the ticket anew afterwards shows that the mock stored the change, not just the model
  // in hand.
  await services.updatePlayerTicketSecondChanceOption(saved);
  expect((await services.getPlayerTicket(id)).model.isSecondChanceAvailable()).toBe(false);
  await services.removePlayerTicket(id);
  expect(await ids()).toEqual(before);
  await expect(services.getPlayerTicket(id)).rejects.toMatchObject({ request: { status: 404 } });
});

it('gives the tickets of many years page by page', async () => {
  startOffline();
  await signInAs('Demo');
  const [ticket] = keptTickets();
  // The ids run from 90 to 99 and from 910 to 999, so none collides with the four-digit ids of the
  // demo tickets.
  const older = Array.from({ length: 100 }, (_, index) => ({
    ...ticket,
    wager: { ...ticket?.wager, id: `9${index}` },
  }));
  // This reaches the handler because keptTickets returns the stored array itself, not a copy.
  keptTickets().push(...(older as PlayerTicket[]));
  const { model } = await services.getPlayerTickets();
  expect(model).toHaveLength(keptTickets().length);
});

it('finds another ticket for each scan without a camera', async () => {
  startOffline();
  await signInAs('Demo');
  const { data } = await MockBarcodeScanner.scan();
  const found = [];
  // The scans run one after another, as each answer depends on how many came before: the fourth
  // starts the round of three games again, with a new serial number.
  for (let scan = 0; scan < 4; scan++) found.push((await services.getPlayerTicketInfo(data)).model.attributes);
  expect(found.map(({ gameName }) => gameName)).toEqual(['Lotto', 'pwrb', 'pck3', 'Lotto']);
  expect(new Set(found.map(({ serialNumber }) => serialNumber)).size).toBe(4);
});

it('keeps the ticket of a subscription that runs', async () => {
  startOffline();
  await signInAs('Demo');
  const { model: subscriptions } = await services.getSubscriptions('ACTIVE', 'pwrb');
  const { model: ticket } = await services.getPlayerTicket('2310');
  expect(subscriptions.models.map(({ id }) => id)).toContain(ticket.get('wager').subscriptionId);
});

it('knows no ticket without a number', async () => {
  startOffline();
  await signInAs('Demo');
  await expect(services.getPlayerTicketInfo('')).rejects.toThrow('We cannot get your ticket.');
});
