import { native } from 'site/js/native/native';
import { isAndroid, isPhone } from 'site/js/native/platform';

const field = 'input, textarea, select';

export const hideKeyboard = () => {
  if (!isPhone()) return;
  (document.activeElement as HTMLElement | null)?.blur?.();
  if (!isAndroid()) return;
  if (native.keyboard) native.keyboard.hide();
  else console.log('[CommonUtils] There is no keyboard plugin');
};

/** Marks a container while one of its fields has the keyboard. */
export const onVirtualKeyboard = (container: JQuery) => {
  container.on('focusin', field, () => container.addClass('keyboard-visible'));
  container.on('focusout', field, () => container.removeClass('keyboard-visible'));
};
