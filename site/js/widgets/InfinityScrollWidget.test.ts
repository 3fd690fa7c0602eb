/*
 * Checks how `InfinityScrollWidget` handles pages that fail, come late or are shown again. The
 * pages' replies are scripted or held back by the test, while the browser's own observer asks for
 * the next page: the lists are so short that their end stays on screen.
 */
import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { PagedRecords, PlatformPages } from 'site/js/utils/common/pages';
import { UserError } from 'site/js/utils/messages/UserError';
import { beforeEach, expect, it, vi } from 'vitest';
import { InfinityScrollWidget } from './InfinityScrollWidget';

let list: InfinityScrollWidget<string>;
const shown = () => $('#pageContent li').text();
const endOfPage = () => $('#pageContent').text().trim();

beforeEach(() => {
  const el = document.createElement('ul');
  // Stands for what a page shows before its list is read; the first draw or failure must clear it.
  el.textContent = 'The shape of what is to come';
  $('#pageContent').append(el);
  list = new InfinityScrollWidget({ el, itemTemplate: (item, index) => html`<li>${index}${item} </li>` });
});

it('says in the place of a page that it cannot be read, and reads it again', async () => {
  // An empty reply is a failed read: fail, "ab", fail, "cd". The last one leaves no replies and so
  // no next page.
  const replies = ['', 'ab', '', 'cd'];
  const pages = new PlatformPages(async () => {
    const reply = replies.shift();
    if (!reply) throw new UserError('No connection. ');
    return { items: [...reply], nextPageUrl: replies.length ? `/${replies.length}` : null };
  });
  await list.show(pages);
  expect(endOfPage()).toMatch(/^No connection\.\s+Try again$/);
  $('button').trigger('click');
  // Only one tap was needed: after "ab" is drawn, the end in view sets off the second read, which
  // fails below the items.
  await vi.waitFor(() => expect(endOfPage()).toMatch(/^0a 1b \s+No connection\.\s+Try again$/));
  $('button').trigger('click');
  await vi.waitFor(() => expect(endOfPage()).toBe('0a 1b 2c 3d'));
});

it('shows the list that was asked for last, once, however late the others come', async () => {
  const answers: ((items: string[]) => void)[] = [];
  const platform = () =>
    new PlatformPages<string>(
      () => new Promise((resolve) => answers.push((items) => resolve({ items, nextPageUrl: `/${answers.length}` }))),
    );
  const slow = platform();
  const stale = list.show(slow);
  await list.show(new PagedRecords(['x', 'y'], { perPage: 5 }));
  // Comes after the other list took over: `slow` keeps the items, but they are not drawn.
  answers[0]?.(['a', 'b']);
  await stale;
  expect(shown()).toBe('0x 1y ');

  // Drawn from what `slow` has already read; the second request comes from the end being in view.
  await list.show(slow);
  expect(shown()).toBe('0a 1b ');
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The page draws itself anew while the next one is on its way.
  await list.show(slow);
  answers[1]?.(['c']);
  await vi.waitFor(() => expect(answers).toHaveLength(3));
  // "c" is there once: `#draw` adds only what lies beyond the count of drawn items.
  expect(shown()).toBe('0a 1b 2c ');
  list.destroy();
  answers[2]?.(['d']);
  // Gives the late answer a frame to be handled; after `destroy()` it must add nothing.
  await new Promise((resolve) => requestAnimationFrame(resolve));
  expect(shown()).toBe('0a 1b 2c ');
});
