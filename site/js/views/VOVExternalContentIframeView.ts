import { cbc } from '@noble/ciphers/aes.js';
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { EmbeddedIFrameView } from 'site/packages/embeddedContent/views/EmbeddedIFrameView';
import type { PanelSettings } from './BasePanelView';

/** A page of the players club: the partner's site shows it to the player whose token it gets. */
export interface ClubPage {
  url: string;
  title: string;
  /** The token becomes part of the address; else the partner's sign-in passes it on. */
  encryptToken?: boolean;
  /** Shows the menu's button. */
  showNav?: boolean;
  backUrl?: string;
}

const bytes = (text: string) => new TextEncoder().encode(text);

/** Base64 of the text, encrypted so that only the club's site reads it. */
const encrypted = (text: string) => {
  const { key, vector } = deployment.clubToken;
  return btoa(String.fromCharCode(...cbc(bytes(key), bytes(vector)).encrypt(bytes(text))));
};

/** The address that shows a club page to the player with the token, or to nobody in particular. */
export const clubAddress = (url: string, token: string | undefined, encryptToken: boolean) => {
  const { vector } = deployment.clubToken;
  const extended = `${url}${url.includes('?') ? '&' : '?'}`;
  if (encryptToken) return `${extended}token=${vector}:${encrypted(token ?? '')}`;
  if (token !== undefined) return `${mobileconfig.vovUrlRedirect}?redirect=${vector}:${encrypted(`${token}~${url}`)}`;
  return `${extended}login=false&date=${Date.now()}`;
};

const clubOrigins = () =>
  Object.entries(mobileconfig)
    .filter(([name]) => name.startsWith('vovUrl'))
    .map(([, url]) => new URL(url as string, document.baseURI).origin);

/** By what the club's pages call them. */
const popups: Record<string, 'ticketScanner' | 'manualTicketEntry' | undefined> = {
  redirectToScanner: 'ticketScanner',
  redirectToManualEntry: 'manualTicketEntry',
};

/** Knows the signed-in player by the token in its address. */
export class VOVExternalContentIframeView extends EmbeddedIFrameView {
  #page = { url: '', title: '' };
  #header: PanelSettings = {};

  handleChangePage({ url, title, encryptToken = false, showNav = false, backUrl }: ClubPage) {
    const token = session.isAuthenticated() ? session.playerData?.oAuthToken : undefined;
    this.#page = { url: clubAddress(url, token, encryptToken), title };
    this.#header = { showNav, backUrl };
    return this.changePage();
  }

  override render() {
    window.addEventListener('message', this.#onMessage);
    if (this.#header.backUrl) navmanager.backButtonUrl = this.#header.backUrl;
    this.renderPanels(this.#header);
    return super.render(this.#page.url, this.#page.title);
  }

  override onViewRemove() {
    super.onViewRemove();
    window.removeEventListener('message', this.#onMessage);
    navmanager.backButtonUrl = undefined;
  }

  /** The club's ticket page asks for the app's own check of tickets, which opens over home. */
  readonly #onMessage = ({ data, origin, source }: MessageEvent) => {
    const frame = this.el.querySelector<HTMLIFrameElement>('#embeddedContentIFrame');
    if (!frame || source !== frame.contentWindow || !clubOrigins().includes(origin)) return;
    const popupClass = popups[data?.method];
    if (!popupClass) return;
    navutils.redirect('#');
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass });
  };
}
