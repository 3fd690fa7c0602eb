/*
 * Recognises an iPhone with a notch and keeps two classes on the body that say on which side the
 * notch lies. Everything starts with initialize: it compares pixel ratio and screen size with the
 * table, and only after a match reads the orientation and listens for later turns. The result
 * stays on the one exported instance.
 */
import $ from 'jquery';

/** Screens with a notch, by their size in physical pixels. */
const notched = [
  { short: 828, long: 1792, ratio: 2, isXr: true },
  { short: 1242, long: 2688, ratio: 3, isXr: true },
  { short: 1125, long: 2436, ratio: 3, isXr: false },
];

type Side = 'left' | 'right' | undefined;

/**
 * Portrait, or a browser without screen.orientation, gives undefined, and that takes both notch
 * classes off the body.
 */
const notchSide = (): Side => {
  const { type } = window.screen.orientation ?? {};
  return type === 'landscape-primary' ? 'left' : type === 'landscape-secondary' ? 'right' : undefined;
};

/** Keeps the content clear of the notch of a phone that lies on its side. */
class IosDevicesWidget {
  iphoneX = false;
  iphoneXR = false;
  notch: Side;

  initialize() {
    if (!/iPad|iPhone|iPod/.test(navigator.userAgent)) return;
    $(document.body).toggleClass('iPad', navigator.userAgent.includes('iPad'));
    const ratio = window.devicePixelRatio;
    // The shorter side goes first, however the phone is held, to match the table. A 414 by 896
    // screen at ratio 2 gives 828 and 1792. Without the comparing function the sort would go by
    // text and put 1792 before 828.
    const sides = [window.screen.width * ratio, window.screen.height * ratio].sort((a, b) => a - b);
    const model = notched.find((one) => one.ratio === ratio && one.short === sides[0] && one.long === sides[1]);
    this.iphoneX = model !== undefined;
    // The XR rows set iphoneX as well, so iphoneX means any row of the table and iphoneXR narrows
    // it down.
    this.iphoneXR = model?.isXr ?? false;
    if (!this.iphoneX) return;
    this.#follow();
    window.addEventListener('orientationchange', () => this.#follow());
  }

  #follow() {
    this.notch = notchSide();
    $(document.body)
      .toggleClass('notch-left', this.notch === 'left')
      .toggleClass('notch-right', this.notch === 'right');
  }
}

export const iosdeviceswidget = new IosDevicesWidget();
