/*
 * Shows a strip of instant games on the home page and asks for the tapped one to be launched. What
 * read fetches goes through template, which writes the position of each game into data-id;
 * launchGame looks that position up in this.content. The list that is drawn and the one in content
 * must therefore have the same order.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { EinstantsCatalogUtils } from 'site/game/einstants/utils/EinstantsCatalogUtils';
import { isIos } from 'site/js/native/platform';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { jumpToInstantGames } from '../../utils/jumpToInstantGames';
import { RememberedContent } from '../RememberedContent';
import { carouselTagline, imageFadeIn } from '../strip';
import { eInstantsWidgetTmpl } from './eInstantsWidgetTmpl';

type Games = readonly EinstantRevealSummary[];

/** The first of the instant games that are played on the phone. */
class EInstantsWidget extends RememberedContent<Games> {
  override async render(section: HTMLElement) {
    jumpToInstantGames();
    await super.render(section);
    // Published after the inherited render has finished, and on iOS alone.
    if (isIos()) messagebus.publish(EVENTS.EINSTANTS_CATALOG_LOADED);
  }

  async read(): Promise<Games> {
    // Awaited first, so the catalogue is not requested before the token call has ended.
    await quietly(() => externalservicemanager.getEinstantsOAuthToken());
    const { models } = await EinstantsCatalogUtils.getCatalogItems(true, mobileconfig.maxEinstantsInCarousel);
    return models;
  }

  template(games: Games) {
    return eInstantsWidgetTmpl({ games });
  }

  listen(section: HTMLElement) {
    $(section).on('click', 'button[data-id]', ({ currentTarget }) => this.launchGame(Number(currentTarget.dataset.id)));
  }

  override start(section: HTMLElement) {
    imageFadeIn(section);
    carouselTagline(section);
  }

  /** The instant games' own package opens it. */
  launchGame(position: number) {
    // A position that is not in the list, or content that is not there yet, launches nothing.
    const game = this.content?.[position];
    if (game) messagebus.publish(EVENTS.LAUNCH_EINSTANT_GAME, game);
  }
}

export const eInstantsWidget = new EInstantsWidget();
