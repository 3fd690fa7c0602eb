/** Written into the start page by the build for each phone. */
const build = document.documentElement.dataset;

/** "Android", "iOS", or empty in a desktop browser. */
export const platform = () => build.platform ?? '';
export const isPhone = () => platform() !== '';
export const isAndroid = () => platform() === 'Android';
export const isIos = () => platform() === 'iOS';
export const appVersion = () => build.appVersion ?? '';
