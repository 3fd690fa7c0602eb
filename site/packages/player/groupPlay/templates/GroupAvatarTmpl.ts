import { html } from 'site/js/utils/common/html';
import 'site/skin/group.css';

interface Avatar {
  /** Empty where none was chosen: nothing is drawn. */
  url: string;
  /** The group's. */
  name: string;
  isLarge?: boolean;
}

export const GroupAvatarTmpl = ({ url, name, isLarge }: Avatar) =>
  url ? html`<img class="group-avatar ${isLarge && 'group-avatar--large'}" src="${url}" alt="Avatar ${name}">` : null;
