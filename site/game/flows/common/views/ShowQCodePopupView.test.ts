/*
 * Checks the playslip popups from the outside: codes are photographed in a real browser and
 * decoded again, and the phone's brightness is played by a fake plugin. The helpers put wagers
 * into the playslip list and return their client ids, which the popups take as options. The later
 * tests follow the order of brightness calls across several popups, including calls that are
 * answered late.
 */
import decodeQR from 'qr/decode.js';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { native } from 'site/js/native/native';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { common } from 'site/nls/i18n';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ShowQCodeCarouselPopupView } from './ShowQCodeCarouselPopupView';
import { ShowQCodePopupView } from './ShowQCodePopupView';

const entry = (number: number) => ({ number, quickPick: true });

/** Puts wagers with these first numbers into the playslip list. */
const playslips = (...firstNumbers: number[]) => {
  // The wagers below name their game `pwrb`, so a game with that `apiName` has to be registered
  // first.
  gameconfigmanager.registerLocalGameConfig(
    {
      classname: 'powerball',
      apiName: 'pwrb',
      displayName: 'Powerball',
      qrCode: 'P',
      isPowerball: true,
    } as GamePackageConfig,
    { title: 'Powerball', megaplier: 'Power Play' },
  );
  const wagers = firstNumbers.map(
    (first) =>
      new WagerModel({
        gameName: 'pwrb',
        duration: 2,
        multiplier: true,
        rows: [{ primary: [first, 12, 23, 34, 45].map(entry), secondary: [entry(6)] }],
      }),
  );
  // The popups look wagers up by client id, so the list must be filled before one is constructed.
  wagermanager.putPlayslipWagers(wagers);
  return wagers.map(({ cid }) => cid);
};

/** What a terminal makes of the picture on the screen. */
const scan = async (code: Element) => {
  const picture = new Image();
  // Takes a screenshot instead of reading the markup, so size, colours and anything covering the
  // code count too.
  picture.src = `data:image/png;base64,${await page.elementLocator(code).screenshot({ save: false })}`;
  await picture.decode();
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  context.drawImage(picture, 0, 0);
  return decodeQR(context.getImageData(0, 0, picture.width, picture.height));
};

it('shows several playslips as one code that can be read from the screen', async () => {
  const popup = new ShowQCodePopupView({ createElTemplateParams: { cids: playslips(5, 7) } });
  popup.createEl();
  popup.open();
  // One prefix, then one part per wager. The numbers end each part as two digits apiece: 5, 12,
  // 23, 34, 45 and 6 give `051223344506`.
  expect(await scan(popup.el.querySelector('svg.qr__code') as Element)).toBe(
    'LOT02:WPD2MYHNK0S051223344506:WPD2MYHNK0S071223344506',
  );
  popup.close();
});

it('shows each playslip as a code of its own', async () => {
  const popup = new ShowQCodeCarouselPopupView({ createElTemplateParams: { cids: playslips(5, 7) } });
  popup.createEl();
  popup.open();
  const codes = popup.el.querySelectorAll('svg.qr__code');
  expect(codes).toHaveLength(2);
  // The second code has to be the slide in view before its picture is taken.
  popup.carousel?.slideTo(1, 0);
  expect(await scan(codes[1] as Element)).toBe('LOT02:WPD2MYHNK0S071223344506');
  popup.close();
});

it('draws no code for numbers that no playslip could hold', () => {
  // A first number of 12 makes the primary numbers 12, 12, 23, 34, 45, and a playslip can't hold
  // the same one twice.
  const popup = new ShowQCodePopupView({ createElTemplateParams: { cids: playslips(12) } });
  popup.createEl();
  expect(popup.el.querySelector('.qr__frame')?.textContent).toBe(common.generalError);
});

it('gives the screen back as bright as it was before the first code', async () => {
  let level = 0.4;
  // Holds the brightness calls that the phone hasn't answered yet; `level` changes only when one
  // is taken out and run.
  const answers: (() => void)[] = [];
  native.brightness = {
    getBrightness: (done) => done(level),
    // The phone takes its time.
    setBrightness: (wanted, done) =>
      answers.push(() => {
        level = wanted;
        done();
      }),
  };
  // Waits until a call is pending, removes it and lets it finish, so the test decides when each
  // change takes effect.
  const answer = () => vi.waitUntil(() => answers.shift())?.then((take) => take?.());
  const open = () => {
    const popup = new ShowQCodePopupView({ createElTemplateParams: { cids: playslips(5) } });
    popup.createEl();
    popup.open();
    return popup;
  };

  const first = open();
  await answer();
  expect(level).toBe(1);
  first.close();
  // Opened while the first popup's reset is still unanswered and the level is 1. That 1 must not
  // be taken for the player's own brightness.
  const second = open();
  second.close();
  // The three answers follow the order of the calls, and the level has to end at 0.4.
  for (const _set of ['given back', 'raised again', 'given back']) await answer();
  await vi.waitFor(() => expect(level).toBe(0.4));
  expect(answers).toHaveLength(0);
});

it('leaves the screen as it is when the wagers are too many for one code', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const setBrightness = vi.fn((_level: number, done: () => void) => done());
  native.brightness = { getBrightness: (done) => done(0.4), setBrightness };
  // The single wager raises the screen to 1 and gives back 0.4. The 400 wagers yield no readable
  // code, so neither opening nor closing touches the screen.
  for (const count of [1, 400]) {
    const popup = new ShowQCodePopupView({ createElTemplateParams: { cids: playslips(...Array(count).fill(5)) } });
    popup.createEl();
    popup.open();
    popup.close();
  }
  await BrightnessPlugin.setDeviceBrigthness();
  // The last 0.4 comes from the direct call above, not from a popup.
  expect(setBrightness.mock.calls.map(([level]) => level)).toEqual([1, 0.4, 0.4]);
});
