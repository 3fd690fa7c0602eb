/*
 * Drives the recorder through its buttons and checks which lines still reach the console, how the
 * others are grouped, and that tokens and passwords are cut out of the text.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { expect, it, onTestFinished } from 'vitest';
import { DebugManager } from './DebugManager';

it('records the log by module between start and stop', () => {
  const { log, error } = console;
  onTestFinished(() => {
    Object.assign(console, { log, error });
  });
  const printed: unknown[][] = [];
  // Must be in place before `toggle`, which takes hold of the current `console.log` and hands it
  // the lines that come while nothing is recorded.
  console.log = (...values) => printed.push(values);
  mobileconfig.debugManager = false;
  DebugManager.toggle();
  console.log('before', 1);
  $('#record').trigger('click');
  console.log('[AjaxInit] first');
  console.log('no tag ');
  console.log('[] empty tag');
  console.log({ not: ['a text'] });
  console.log('[AjaxInit] second', 2, { oAuthToken: 'secret "1"', url: 'x?token=secret-2&page=3' });
  // The inner quotes are escaped here, so the cut runs on to the outer quote and takes one of the
  // two closing braces along.
  console.error({ code: 7, data: '{"password":"secret, 4"}' }, 'Authorization: OAuth secret-3');
  console.error(new TypeError('no such thing'));
  $('#stopRec').trigger('click');
  console.log('after');
  expect(printed).toEqual([['before', 1], ['after']]);

  const groups: { type: string; messages: { message: string }[] }[] = JSON.parse(
    DebugManager.getLogs().replace(/^.*?!+[^[]*/, ''),
  );
  expect(groups.map(({ type, messages }) => [type, ...messages.map(({ message }) => message)])).toEqual([
    ['AjaxInit', 'first', 'second 2 {"oAuthToken":…,"url":"x?token=…&page=3"}'],
    ['common', 'no tag', 'empty tag', '{"not":["a text"]}'],
    [
      'error',
      '{"code":7,"data":"{\\"password\\":…} Authorization: OAuth …',
      expect.stringMatching(/^TypeError: no such thing\n.*DebugManager/s),
    ],
  ]);
  DebugManager.toggle();
  expect($('#record, #stopRec')).toHaveLength(0);
});
