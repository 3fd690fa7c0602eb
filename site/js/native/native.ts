/**
 * The one door to the phone's plugins. Each is optional: in a browser the record is empty and everything still works
 * (`native.statusBar?.hide()`). Who uses a plugin first declares here what the app expects of it.
 */
export interface Native {
  statusBar?: StatusBar;
  splashScreen?: { hide(): void };
  textZoom?: { get(answer: (percent?: number) => void): void; usePreferredTextZoom(use: boolean): void };
  pageTransitions?: PageTransitions;
  app?: { exitApp(): void };
  connection?: { readonly type: string };
  device?: { readonly platform: string; readonly version: string; readonly model: string; readonly uuid?: string };
  keyboard?: { hide(): void };
  accessibility?: { isScreenReaderRunning(answer: (isRunning: boolean) => void): void };
}

interface StatusBar {
  show(): void;
  hide(): void;
  /** Dark text, for a light header. */
  styleDefault(): void;
  styleLightContent(): void;
}

export type Direction = 'left' | 'right' | 'up' | 'down';

export interface TransitionOptions {
  direction: Direction;
  duration: number;
  iosdelay: number;
  androiddelay: number;
  fixedPixelsTop?: number;
}

/** Transitions by name ("slide", "fade"): the old page slides away as a picture while the new one is put in place. */
type PageTransitions = Record<
  string,
  ((options: TransitionOptions, done: () => void, failed: (reason: unknown) => void) => void) | undefined
>;

/** The shell puts the plugins that the phone has here before the app starts. */
declare global {
  var nativePlugins: Native | undefined;
}

export const native: Native = globalThis.nativePlugins ?? {};
