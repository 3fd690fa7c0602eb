import { mobileconfig } from 'site/config/MobileConfig';
import { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { session } from 'site/js/utils/session/Session';
import { signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it } from 'vitest';

const form = { email: 'fox@example.com', password: 'my own secret', firstName: 'River', lastName: 'Foxington' };

beforeEach(startOffline);

it('registers a player once, who signs in with the password typed, and with the one set later', async () => {
  const { Replystatus } = await externalservicemanager.registerPlayer({
    ...form,
    address1: '1 Main St',
    dobYYYY: 1990,
  });
  expect(Replystatus).toContain('Thank you');
  expect(JSON.stringify(localStorage)).not.toContain(form.password);
  await expect(externalservicemanager.registerPlayer(form)).rejects.toThrow('Email already exists');

  await expect(signInAs(form.email)).rejects.toThrow();
  await signInAs(form.email, form.password);
  await expect(externalservicemanager.changePassword('wrong', 'second secret')).rejects.toThrow();
  await externalservicemanager.changePassword(form.password, 'second secret');
  await signInAs(form.email, 'second secret');

  const { model: questions } = await externalservicemanager.getSecurityQuestions(form.email);
  expect(questions.length).toBe(1);
  const mail = { emailAddress: form.email, forgottenCredentialType: 'PASSWORD' };
  const ask = (answer: string) =>
    externalservicemanager.forgotPasswordMail(new ForgotPasswordModel({ ...mail, securityAnswer: { answer } }));
  await expect(ask('Green')).rejects.toThrow();
  await ask('Nuuk');
  await externalservicemanager.resetPassword('third secret', 'token-of-the-mail');
  await signInAs(form.email, 'third secret');
});

it('gives who upgrades the games of a full player', async () => {
  await signInAs('LightUser');
  const access = async () => (await externalservicemanager.getRemainingSessionLimits())?.response?.acl.draw_games;
  expect(await access()).toBe(false);
  await externalservicemanager.upgradePlayer({
    firstName: 'Lee',
    email: 'lee@example.com',
    dobMM: 1,
    dobDD: 31,
    dobYYYY: 1990,
    address1: '1 Main St',
  });
  expect(await access()).toBe(true);
  const { model } = await externalservicemanager.getPlayerPersonalInfo();
  expect(model.attributes).toMatchObject({
    dateOfBirth: Date.UTC(1990, 0, 31),
    addresses: { BILLING: { type: 'BILLING', address1: '1 Main St' } },
  });
  expect(model.get('phones')?.MOBILE).toBeDefined();
});

it('lets a lower limit hold at once, and a higher one after a day', async () => {
  await signInAs('Demo');
  const type = 'Reserve Daily Game';
  const change = async (value: number) => {
    const { model } = await externalservicemanager.getWagerLimits();
    model.getModel(type)?.set('value', value);
    await externalservicemanager.updateWagerLimits(model);
    const { model: limits } = await externalservicemanager.getWagerLimits();
    return [limits.getModel(type)?.get('value'), limits.getInactiveModel(type)?.get('value')];
  };
  expect(await change(5000)).toEqual([5000, undefined]);
  expect(await change(9000)).toEqual([5000, 9000]);
});

it('switches all channels but text messages, for all events but those of scanned tickets', async () => {
  await signInAs('Demo');
  await externalservicemanager.updateNotificationPreferences(true);
  const { model } = await externalservicemanager.getNotificationPreferences();
  const channelsOf = (id: string) =>
    Object.values(model.models.find((one) => one.get('id') === id)?.get('channels') ?? {}).map(
      ({ type, enabled }) => `${type} ${enabled}`,
    );
  expect(channelsOf('JACKPOT_ALERT')).toEqual(['PUSH_CLIENT true', 'EMAIL true']);
  expect(channelsOf('SCANSTORE_NON_WIN')).toEqual(['PUSH_CLIENT false', 'EMAIL true', 'SMS false']);
});

it('keeps with the portal which terms a player of the older sign-in has accepted', async () => {
  mobileconfig.loginNewFlow = false;
  await session.login('Demo', 'sunshine');
  const accepted = Date.now() + 60_000;
  await session.savePortalTerms(accepted);
  expect(session.playerData?.playerServiceDTO?.termsAndConditionsVersion).toBe(accepted);
  await session.logout();
});
