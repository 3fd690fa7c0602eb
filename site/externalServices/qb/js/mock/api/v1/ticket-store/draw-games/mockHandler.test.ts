import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

it('keeps the tickets that a player scans, until they are removed', async () => {
  startOffline();
  await signInAs('Demo');
  const ids = async () => (await services.getPlayerTickets()).model.models.map((ticket) => ticket.get('wager').id);
  const before = await ids();
  expect(before).toEqual(['2899', '2900', '1958']);

  const serial = '9697-017018881-118502';
  const { model: found } = await services.getPlayerTicketInfo(serial);
  expect(found.attributes).toMatchObject({ gameName: 'loto', price: 600, serialNumber: serial });
  const pairs = [{ serialNumber: serial, gameName: found.get('gameName') }];
  const { model: saved } = await services.savePlayerTicket(pairs);
  expect(saved.get('wager')).toEqual(found.attributes);
  await expect(services.savePlayerTicket(pairs)).rejects.toThrow('This ticket is already saved.');

  const id = String(found.get('id'));
  await services.updatePlayerTicketSecondChanceOption(saved);
  expect((await services.getPlayerTicket(id)).model.isSecondChanceAvailable()).toBe(false);
  await services.removePlayerTicket(id);
  expect(await ids()).toEqual(before);
  await expect(services.getPlayerTicket(id)).rejects.toMatchObject({ request: { status: 404 } });
});

it('knows no ticket without a number', async () => {
  startOffline();
  await signInAs('Demo');
  await expect(services.getPlayerTicketInfo('')).rejects.toThrow('We cannot get your ticket.');
});
