/*
 * Takes players of the mocked portal through registration, passwords, upgrades, limits, devices,
 * messages and terms, by way of the service manager and of raw requests. State lives in the mock
 * between calls, so the steps of a test build on one another and must keep their order. What was
 * saved is mostly proved by a later sign-in or a fresh read, not by the reply to the saving call.
 */
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import type { NotificationModel } from 'site/externalServices/qb/js/models/NotificationModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { session } from 'site/js/utils/session/Session';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';

/**
 * Shared by the registration and by the guest's upgrade; the e-mail address also serves as the
 * name to sign in with.
 */
const form = { email: 'fox@example.com', password: 'my own secret', firstName: 'River', lastName: 'Foxington' };

beforeEach(startOffline);

it('registers a player once, who signs in with the password typed, and with the one set later', async () => {
  const { Replystatus } = await externalservicemanager.registerPlayer({
    ...form,
    address1: '1 Main St',
    dobYYYY: 1990,
  });
  expect(Replystatus).toContain('e-mail address');
  // Only a salt and a slow hash of the password are kept, so the typed text must not turn up in
  // the storage.
  expect(JSON.stringify(localStorage)).not.toContain(form.password);
  await expect(externalservicemanager.registerPlayer(form)).rejects.toThrow('Email already exists');

  // Once a player has a hash of his own, the text is compared with that alone, and the demo
  // password no longer counts.
  await expect(signInAs(form.email)).rejects.toThrow();
  await signInAs(form.email, form.password);
  await expect(externalservicemanager.changePassword('wrong', 'second secret')).rejects.toThrow();
  // Goes through with the first password, which shows that the refused change before it has
  // altered nothing.
  await externalservicemanager.changePassword(form.password, 'second secret');
  await signInAs(form.email, 'second secret');

  const { model: questions } = await externalservicemanager.getSecurityQuestions(form.email);
  expect(questions.length).toBe(1);
  const mail = { emailAddress: form.email, forgottenCredentialType: 'PASSWORD' };
  const ask = (answer: string) =>
    externalservicemanager.forgotPasswordMail(new ForgotPasswordModel({ ...mail, securityAnswer: { answer } }));
  // A wrong answer has to be refused before the right one is tried, or the reset below would prove
  // nothing about the question.
  await expect(ask('Green')).rejects.toThrow();
  await ask('Nuuk');
  await externalservicemanager.resetPassword('third secret', 'token-of-the-mail');
  await signInAs(form.email, 'third secret');

  // The popup of the sign-in asks no question.
  await externalservicemanager.forgotPasswordMail(new ForgotPasswordModel({ ...mail, securityAnswer: {} }));
  await externalservicemanager.resetPassword('fourth secret', 'token-of-the-mail');
  await signInAs(form.email, 'fourth secret');
});

it('signs a player in by the new e-mail address', async () => {
  await signInAs('Demo');
  const { model: person } = await externalservicemanager.getPlayerPersonalInfo();
  // Sets the whole map of addresses. The user name is left alone, which is why the profile still
  // says "Demo" after signing in by the new address.
  person.set('emails', { PERSONAL: { type: 'PERSONAL', address: 'river@example.com' } });
  await externalservicemanager.updatePlayerPersonalInfo(person);
  await signInAs('river@example.com');
  const { model: profile } = await externalservicemanager.getPlayerProfile();
  expect(profile.get('userName')).toBe('Demo');
});

it('gives who upgrades the games of a full player', async () => {
  await signInAs('LightUser');
  const access = async () => (await externalservicemanager.getRemainingSessionLimits())?.response?.acl.draw_games;
  // Has to be false before the upgrade, so that the true below can be put down to it.
  expect(await access()).toBe(false);
  await externalservicemanager.upgradePlayer({
    firstName: 'Lee',
    email: 'lee@example.com',
    dobMM: 1,
    dobDD: 31,
    dobYYYY: 1990,
    address1: '1 Main St',
    consents: [{ id: '3', enabled: true }],
  });
  expect(await access()).toBe(true);
  const { body: consents } = await send('GET', 'https://mock/api/v2/players/self/consents');
  expect(consents).toMatchObject([{ id: '3', enabled: true }]);
  const { model } = await externalservicemanager.getPlayerPersonalInfo();
  // The form counts months from 1 and Date.UTC from 0: month 1, day 31 of 1990 becomes
  // Date.UTC(1990, 0, 31), midnight in UTC whatever the time zone of the machine.
  expect(model.attributes).toMatchObject({
    dateOfBirth: Date.UTC(1990, 0, 31),
    addresses: { BILLING: { type: 'BILLING', address1: '1 Main St' } },
  });
  // The upgrade sends no phone number, so this one cannot have come from the form.
  expect(model.get('phones')?.MOBILE).toBeDefined();
});

it('lets a guest who becomes a player keep the cart and what was sent, and tells who had invited him', async () => {
  await signInAs('Demo');
  const invitations = 'https://mock/api/v1/players/self/invitations';
  await send('POST', invitations, [{ type: '1', name: 'Fox', email: 'Fox@example.com' }]);

  const code = '4190836152849065';
  // A voucher's code is the guest's user name, and voucher players share the password of the
  // deployment.
  await signInAs(code, deployment.accounts.voucherLoginPassword);
  const gifts = 'https://mock/api/v2/vouchers/gift';
  await send('POST', gifts, { giftReceiver: { name: 'Bo', phoneNumber: '2025550143' }, voucherValue: { value: 500 } });
  // The cart and the gift above are made while still a guest; their id and code are looked up
  // again after the upgrade, under the new name.
  const { body: cart } = await send('POST', 'https://mock/api/v2/carts');
  await externalservicemanager.upgradePlayer({ ...form, username: 'river.fox' });
  await signInAs('river.fox', form.password);
  expect((await send('GET', 'https://mock/api/v1/carts')).body.id).toBe(cart.id);
  expect((await send('GET', `${gifts}?ownership-type=CREATOR`)).body.vouchers).toMatchObject([{ code: 'GIFT0001' }]);
  // The voucher's money is the player's now.
  expect((await send('PUT', 'https://mock/api/v2/vouchers/login', { code })).body.code).toBe('VOUCHER_EXPIRED');

  // Back to the player who sent the invitation, since the list of invitations is read for whoever
  // is signed in.
  await signInAs('Demo');
  const { body: sent } = await send('GET', invitations);
  expect(sent.invitations[0]).toMatchObject({ name: 'Fox', status: 'REGISTERED' });
});

it('lets a lower limit hold at once, and a higher one a day after it was asked for', async () => {
  // Only the date is faked. Real timers go on running, so whatever waits for a timeout during a
  // request still comes to its end.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Registered at once, so the real clock returns even when an expectation below fails.
  onTestFinished(() => void vi.useRealTimers());
  const wait = (hours: number) => vi.setSystemTime(Date.now() + hours * 3_600_000);
  await signInAs('Demo');
  const type = 'Reserve Daily Game';
  // Saves the limit and reads it anew, giving the value in force first and then the one still
  // waiting, or undefined when none waits.
  const change = async (value: number) => {
    const { model } = await externalservicemanager.getWagerLimits();
    model.getModel(type)?.set('value', value);
    await externalservicemanager.updateWagerLimits(model);
    const { model: limits } = await externalservicemanager.getWagerLimits();
    return [limits.getModel(type)?.get('value'), limits.getInactiveModel(type)?.get('value')];
  };
  // Lower than before, so it is in force at once and nothing is left waiting.
  expect(await change(5000)).toEqual([5000, undefined]);
  expect(await change(9000)).toEqual([5000, 9000]);
  wait(23);
  // Goes along when another limit is saved.
  expect(await change(9000)).toEqual([5000, 9000]);
  // 23 and 2 hours make 25 since 9000 was first asked for. Had the repeated request after 23 hours
  // started the day again, only 2 would have passed and 5000 would still hold.
  wait(2);
  expect(await change(9000)).toEqual([9000, undefined]);
});

it('sends push messages no more to a phone that was removed', async () => {
  await signInAs('Demo');
  const { model: person } = await externalservicemanager.getPushNotifPlayerPersonalInfo();
  person.addDevice('this phone', 'IOS');
  await externalservicemanager.updatePushNotifPlayerPersonalInfo(person);
  person.removeDevice('this phone');
  // The same model is saved a second time, now without the device, so this save must take out what
  // the first one has stored.
  await externalservicemanager.updatePushNotifPlayerPersonalInfo(person);
  const { model: saved } = await externalservicemanager.getPushNotifPlayerPersonalInfo();
  expect(saved.getNumberOfDevices()).toBe(1);
});

it('keeps which messages were read and which were thrown away', async () => {
  await signInAs('Demo');
  const { model: inbox } = await externalservicemanager.getNotifications();
  const [first, second] = inbox.models;
  await externalservicemanager.setAsRead(first as NotificationModel);
  await externalservicemanager.deleteNotification(second);
  // A new pagination loads the messages again, so the test does not look at models that were
  // changed on the phone only.
  const pages = externalservicemanager.setNotificationsPagination();
  await pages.getNextByDate();
  // The second message is gone and the third has moved up, still unread; the first keeps its place
  // and is marked as read.
  expect(pages.collection.models.map((one) => [one.id, one.get('read')])).toEqual([
    [first?.id, true],
    [inbox.models[2]?.id, false],
  ]);
});

it('keeps with the portal which terms a player of the older sign-in has accepted', async () => {
  mobileconfig.loginNewFlow = false;
  await session.login('Demo', 'sunshine');
  // A minute ahead, so the version found below cannot be a time that was taken while the test ran.
  const accepted = Date.now() + 60_000;
  await session.savePortalTerms(accepted);
  expect(session.playerData?.playerServiceDTO?.termsAndConditionsVersion).toBe(accepted);
  await session.logout();
});
