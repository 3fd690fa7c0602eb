/*
 * Gives the markup for long lists, countdowns, documents and pictures that fail to load. The list
 * and the countdown spans are left empty with data attributes, by which code finds them after
 * rendering.
 */
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html, markupOf } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';

/**
 * The first dollar sign is text and the second opens the placeholder: draw 7 costs "$7.00".
 */
export const ListItemTmpl = (draw: number) => html`
  <li>
    <div class="list__row">
      <span class="list__main"><span class="list__title">Draw ${draw}</span></span>
      <span class="list__value">$${draw}.00</span>
    </div>
  </li>`;

/**
 * An ordinary string and not html markup, which is why it goes through markupOf below.
 */
const text = `
  <p>Rules are on <a href="https://lottery.example/help">our pages</a> and in <a href="https://lottery.example/rules.pdf">a file</a>.
  Write to <a href="mailto:help@lottery.example">help@lottery.example</a> or call <a href="tel:+15550100">555-0100</a>.</p>`;

/**
 * The picture's address holds no image data, so loading it fails at once, which is the case
 * data-placeholder is for.
 */
export const ListsTmpl = (patterns: string[]) =>
  Part(
    'Long lists, countdowns, documents',
    Sample(
      'new InfinityScrollWidget({ el, itemTemplate }).show(new PlatformPages(read) | new PagedRecords(items, choice))',
      html`<ul class="list" data-sample="pages"></ul>`,
    ),
    Sample('FailedTmpl(text)', FailedTmpl('We could not load your tickets.')),
    Sample(
      'countDown(element, left, { onTick, onEnd }); formatTimeLeft(left, pattern)',
      html`
        <div class="styleguide__row">
          ${patterns.map((pattern) => html`<span class="countdown">${icon('clock')} <span data-pattern="${pattern}"></span></span>`)}
        </div>`,
    ),
    Sample('document > markupOf(body)', html`<article class="document">${markupOf(text)}</article>`),
    Sample(
      'img [data-placeholder]',
      html`<img class="list__picture" src="data:image/png," data-placeholder="${image('game-placeholder')}" alt="Game">`,
    ),
  );
