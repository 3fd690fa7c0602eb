/*
 * Holds one made-up player and the steps to register and sign in as that player. Both forms go
 * through the same helper, and both take the email address and password from one object, so the
 * account that is registered is the one that signs in.
 */
import type { Page } from 'playwright-core';
import { tap } from './builtApp';

export const newPlayer = { email: 'ana.rivera@example.com', password: 'Sunshine7!' };

export const fill = async (page: Page, entries: Record<string, string>) => {
  // Names match by part and without regard to case, and a fill needs exactly one field. Hence the
  // asterisk in 'Password*': without it, 'Confirm password' would match too.
  for (const [label, text] of Object.entries(entries)) await page.getByRole('textbox', { name: label }).fill(text);
};

/** Fills in the form of the registration, from home. */
export const fillRegistration = async (page: Page) => {
  const { email, password } = newPlayer;
  await tap(page, 'Login');
  await tap(page, 'Register Now');
  await fill(page, {
    'Last Four Digits of SSN*': '7391',
    'First Name': 'Ana',
    'Last Name': 'Rivera',
    'birth month': '05',
    'birth day': '17',
    'birth year': '1990',
    'Address Line 1': '4512 Factory Lane',
    City: 'Springfield',
    Zipcode: '66425',
    'Email*': email,
    'Confirm email': email,
    'Password*': password,
    'Confirm password': password,
  });
  await page.getByLabel('Female').check();
  // Typed key by key, so that the field handles each digit as it would from a keyboard.
  await page.getByRole('textbox', { name: 'Your Phone Number' }).pressSequentially('2025550123');
};

/** In the sign-in that is on screen. */
export const signInAgain = async (page: Page) => {
  await fill(page, { 'Email Address': newPlayer.email, 'Enter your password': newPlayer.password });
  await page.getByRole('dialog').getByRole('button', { name: 'Login' }).tap();
  // The first name in the navigation shows that the sign-in is complete.
  await page.getByRole('navigation').first().getByRole('button', { name: 'Ana' }).waitFor();
};
