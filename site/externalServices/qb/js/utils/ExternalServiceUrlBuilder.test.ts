/*
 * Checks how the address of a next page is completed from the address of its list.
 */
import { expect, it } from 'vitest';
import { ExternalServiceUrlBuilder } from './ExternalServiceUrlBuilder';

// The list is on v1 and the page on v2, so the version must come from the page.
it.each([
  'https://mock/api/v2/draws?page=2',
  '/api/v2/draws?page=2',
  '/v2/draws?page=2',
  'v2/draws?page=2',
  'api/v2/draws?page=2',
])('finds the next page at %s', (page) =>
  expect(ExternalServiceUrlBuilder.pageUrl(page, 'https://mock/api/v1/draws')).toBe('https://mock/api/v2/draws?page=2'),
);

// "api/" goes only before a version; other paths start at the host's root.
it.each([
  ['/vouchers/gift?page=2', 'https://players/vouchers/gift?page=2'],
  ['vouchers/gift?page=2', 'https://players/vouchers/gift?page=2'],
  ['/v2/vouchers/gift?page=2', 'https://players/api/v2/vouchers/gift?page=2'],
  ['api/v2/vouchers/gift?page=2', 'https://players/api/v2/vouchers/gift?page=2'],
])('finds %s of a list without "/api" at %s', (page, address) =>
  expect(ExternalServiceUrlBuilder.pageUrl(page, 'https://players/vouchers/gift')).toBe(address),
);
