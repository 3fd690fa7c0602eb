/*
 * Lets a player narrow the tickets by game and type, and switch pushes about them on or off. The
 * game is kept in a field and the types in the checkboxes; a change of either ends in filter,
 * which joins both and hands them to the page. Rendering also starts a request for the
 * notification preferences, whose panel fills later. A switch is saved at once and turned back
 * when that fails.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { closeOutside, togglePanel } from 'site/js/widgets/panels';
import { common } from 'site/nls/i18n';
import { changeNotifications, withPush } from 'site/packages/player/notificationPreferences/utils/changeNotifications';
import { gameImage } from 'site/skin/images';
import { AdvancedNotificationTmpl } from '../templates/AdvancedNotificationTmpl';
import { ChosenGameTmpl, MyTicketsFilterTmpl } from '../templates/MyTicketsFilterTmpl';
import { notificationSwitches } from './notificationSwitches';

export interface TicketFilter {
  /** The class name of a game, or "all". */
  game: string;
  /** "PAPER", "DIGITAL", "all" or "none". */
  type: string;
}

/**
 * The widget asks no more of its page than this one method, so a plain object will do, as in the
 * tests.
 */
interface FilteredPage {
  onFilterItems(filter: TicketFilter): void;
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Chooses which tickets are shown, and whether pushes tell of their results. */
export class MyTicketsFilterWidget extends BaseSubView {
  readonly #page: FilteredPage;
  /**
   * Kept here because the button shows only a picture or a text and holds no value to read back.
   */
  #game = 'all';

  constructor(el: HTMLElement, page: FilteredPage) {
    super({ el });
    this.#page = page;
    this.el.classList.add('catalog-filter');
  }

  /**
   * A change of a checkbox bubbles up to the form, so one handler there serves both types.
   */
  override events() {
    return {
      click: (event: Event) => closeOutside(this.$el, event),
      'click [aria-controls]': ({ currentTarget }: ViewEvent) => togglePanel(this.$el, currentTarget),
      'click [data-qb-selector="selectGame"]': this.selectGame,
      'change #ticketFilters': this.filter,
      'change [data-notification]': this.switchNotification,
    };
  }

  override render(): this {
    this.renderTemplate(MyTicketsFilterTmpl());
    // Not awaited, so the filters can be used while the preferences load; a failed request is
    // turned into text there.
    void this.#showNotifications();
    return this;
  }

  async selectGame() {
    const games = gameconfigmanager.getAllGames().filter((game) => game.showInCarouselWidget);
    const choices = [
      { value: 'all', label: common.AllGames },
      ...games.map((game) => ({
        value: game.classname,
        label: game.displayName,
        picture: html`<img class="list__picture" src="${gameImage(game)}" alt="">`,
      })),
    ];
    const game = await ask('choice', { title: 'Select a Game', choices, value: this.#game });
    // Without a choice the filter stays and the page is told nothing; "all" is a choice like the
    // games.
    if (game !== undefined) this.onGameSelected(game);
  }

  onGameSelected(game: string) {
    this.#game = game;
    // "all" has no configuration, and without one the template writes the text for all games.
    const config = game === 'all' ? undefined : gameconfigmanager.getGameConfiguration(game);
    setHtml(this.$('[data-qb-selector="selectGame"]'), ChosenGameTmpl(config));
    this.filter();
  }

  /**
   * A reset checks the boxes again but fires no change event. Going on through onGameSelected
   * resets the game too and reports both to the page just once.
   */
  clear() {
    (this.$('#ticketFilters')[0] as HTMLFormElement).reset();
    this.onGameSelected('all');
    // Whatever was tapped has gone, and took the focus with it.
    this.$('[aria-controls="ticketFilters"]').trigger('focus');
  }

  filter() {
    const boxes = this.$('[name="type"]').toArray() as HTMLInputElement[];
    const types = boxes.filter(({ checked }) => checked).map(({ value }) => value);
    // Both boxes give "all", a single one its own value, and no box "none". Taking the first value
    // is enough for two types only: with a third, two checked boxes would be reported as one.
    const type = types.length === boxes.length ? 'all' : (types[0] ?? 'none');
    this.#page.onFilterItems({ game: this.#game, type });
  }

  /** One at a time: the platform takes the list whole. */
  async switchNotification({ currentTarget }: ViewEvent) {
    const control = currentTarget as HTMLInputElement;
    // The box has already changed when the event arrives, so this is the wanted state and its
    // opposite the one to go back to.
    const isOn = control.checked;
    const switches = this.$('[data-notification]').prop('disabled', true);
    try {
      await changeNotifications(new Map([[control.dataset.notification ?? '', isOn]]), withPush);
      // Not awaited, so the switches are released now and not after both delays of the message.
      void this.#tellSaved(isOn ? common.messagePreferencesEnable : common.messagePreferencesDisable);
    } catch {
      control.checked = !isOn;
      const { UPDATE_PREFERENCES_FAIL } = common.PushNotifications;
      this.showAlert(UPDATE_PREFERENCES_FAIL, common.failureCallbackGenericTitle);
    }
    // Reached after a failure too, because the catch does not throw again.
    switches.prop('disabled', false);
  }

  async #tellSaved(text: string) {
    await wait(mobileconfig.delayForDisplayingSuccessMessage);
    loader('success', text);
    await wait(mobileconfig.delayForHidingLoader);
    loader('hide');
  }

  async #showNotifications() {
    const panel = this.$('#ticketNotifications');
    setHtml(panel, DotsTmpl());
    const { getNotificationPreferences, getPushNotifPlayerPersonalInfo } = externalservicemanager;
    // Where players do not sign in, the second entry is no request but the falsy setting itself,
    // which Promise.all passes through; player is then undefined.
    const requests = () =>
      Promise.all([getNotificationPreferences(), mobileconfig.allowLogin && getPushNotifPlayerPersonalInfo()]);
    try {
      const [{ model: preferences }, player] = await quietly(requests);
      setHtml(
        panel,
        AdvancedNotificationTmpl(notificationSwitches({ preferences, player: player ? player.model : undefined })),
      );
    } catch {
      const errorMessage = common.PushNotifications.ERROR_GETTING_NOTIF_PREF;
      setHtml(panel, AdvancedNotificationTmpl({ errorMessage, notifications: [] }));
    }
  }
}
