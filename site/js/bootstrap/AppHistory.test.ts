/*
 * Opens a broken address through `navigate` and then through the hash, and expects the home route
 * both times.
 */
import Backbone from 'backbone';
import { expect, it, onTestFinished, vi } from 'vitest';
import { AppHistory } from './AppHistory';

it.each(['promo/50%', 'game/undefined/wizard/0'])('%s leads home, from a link and from the app', async (address) => {
  const { history } = Backbone;
  onTestFinished(() => {
    Backbone.history = history;
  });
  Backbone.history = new AppHistory();
  const shown: (string | null)[] = [];
  new Backbone.Router().route('*page', (page) => shown.push(page));
  Backbone.history.start({ silent: true });

  Backbone.history.navigate('cart', { trigger: true });
  Backbone.history.navigate(address, { trigger: true });
  // An empty fragment reaches the splat route as null.
  expect(shown).toEqual(['cart', null]);

  Backbone.history.navigate('cart', { trigger: true });
  // Goes past `navigate`: the browser's event comes later and leads to `loadUrl`, hence the wait.
  location.hash = address;
  await vi.waitFor(() => expect(shown).toEqual(['cart', null, 'cart', null]));
  expect(location.hash).toBe('');
});
