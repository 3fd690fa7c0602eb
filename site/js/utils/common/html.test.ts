import { expect, it } from 'vitest';
import { parseXml } from './dom';
import { clean, markupOf } from './html';

it.each([
  ['<form action="https://thief.example"><input name="pin"><button>Sign in</button></form>', 'Sign in'],
  ['<style>#header { display: none }</style><p style="position: fixed">Hi</p>', '<p>Hi</p>'],
  ['<dialog open="">Hi</dialog><img src="x" onerror="alert()">', 'Hi<img src="x">'],
  ['<math href="https://elsewhere.example"><mtext>Here</mtext></math>Hi', 'Hi'],
  ['<i class="game-image">Lotto</i>', '<i class="game-image">Lotto</i>'],
])('lets a text neither run, nor ask for input, nor lie over the page: %s', (text, cleaned) => {
  expect(String(clean(text))).toBe(cleaned);
});

it.each([
  ['&lt;b class=&quot;popup&quot; id=&quot;header&quot; data-qb=&quot;x&quot;&gt;Bold&lt;/b&gt;', '<b>Bold</b>'],
  ['Yours &amp;amp; ours&amp;nbsp;', 'Yours &amp; ours&nbsp;'],
  ['', ''],
  [undefined, 'Unable to load content'],
])('reads the body of a document: %s', (body, markup) => {
  expect(String(markupOf(body))).toBe(markup);
});

it('reads XML, and nothing in a broken one', () => {
  expect(parseXml('<tiers><tier id="5"/></tiers>').querySelector('tier')?.id).toBe('5');
  for (const broken of ['<tiers><tier id="5">', '', undefined]) {
    expect(parseXml(broken).querySelector('*')).toBeNull();
  }
});
