/*
 * Fetches one advertisement, waits a second and puts it into the given section, unless the player
 * closed it too short a time ago. Closing writes a flag and the time to the store, and the next
 * `render` reads both through `isClosedFor`.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { unescaped } from 'site/js/utils/common/html';
import { collapse } from 'site/js/utils/common/motion';
import { readRecord } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { openDocumentLink } from '../../utils/openDocumentLink';
import { type Advertisement, myAdWidgetTmpl } from './myAdWidgetTmpl';

const closedKey = 'myAdWigetClosed';
const seenKey = 'lastSeenAdWidgetDate';
const hour = 3_600_000;
/** The page has come to rest when it slides in. */
const delay = 1000;

interface AdvertisementDocument extends Advertisement {
  /** Hours for which it stays away. */
  myAdWidgetNextAppearDuration?: string;
}

/**
 * The hours aren't among the named fields because they are optional; `render` copes without them.
 */
const readAdvertisement = () =>
  externalcontentmanager.getContent(
    mobileconfig.cms.endPoints.myAdWidgetContent,
    ([item]) => readRecord<AdvertisementDocument>(item, 'imageUrl', 'text', 'buttonText', 'buttonLink'),
    true,
  );

/**
 * With 24 hours, closing at 10:00 keeps it away until 10:00 the next day. If the flag is there
 * without a time, the present counts as the time of closing.
 */
const isClosedFor = (hours: number) =>
  store.get(closedKey) === true && (store.get<number>(seenKey) ?? Date.now()) + hours * hour > Date.now();

/** One advertisement, which stays away for some hours when the player closes it. */
export const myAdWidget = {
  async render(section: HTMLElement) {
    const advertisement = await quietly(readAdvertisement);
    // A missing or unreadable duration parses to NaN and becomes 0, so closing then has no effect
    // on the next visit.
    if (isClosedFor(Number.parseInt(advertisement.myAdWidgetNextAppearDuration ?? '', 10) || 0)) return;
    await new Promise((resolve) => setTimeout(resolve, delay));
    // The player may have left the page during the wait.
    if (!section.isConnected) return;
    setHtml(section, myAdWidgetTmpl(advertisement));
    $(section)
      .on('click', '#myAdWidgetCancelButton', () => myAdWidget.closeMyAdWidget(section))
      .on('click', '#myAdWidgetClick', () => openDocumentLink(unescaped(advertisement.buttonLink)));
  },

  // The store is written before the animation, so the closing counts even if the player leaves
  // while the banner collapses.
  async closeMyAdWidget(section: HTMLElement) {
    store.set(closedKey, true);
    store.set(seenKey, Date.now());
    await collapse($(section));
    section.remove();
  },
};
