import { expect, it } from 'vitest';
import { ExternalServiceUrlBuilder } from './ExternalServiceUrlBuilder';

it.each([
  'https://mock/api/v2/draws?page=2',
  '/api/v2/draws?page=2',
  '/v2/draws?page=2',
  'v2/draws?page=2',
  'api/v2/draws?page=2',
])('finds the next page at %s', (page) =>
  expect(ExternalServiceUrlBuilder.pageUrl(page)).toBe('https://mock/api/v2/draws?page=2'),
);
