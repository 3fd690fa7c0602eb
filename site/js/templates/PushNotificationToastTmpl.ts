/*
 * Shows a notification as a toast with a bell, its title bold above the body.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Toast } from './PushToastTmpl';

export const PushNotificationToastTmpl = ({ title, body }: { title: string; body: string }) =>
  Toast(icon('bell'), html`<b>${title}</b><br>${body}`);
