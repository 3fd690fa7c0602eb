/*
 * Runs the test page: it fills the form, starts the game and remembers what was entered.
 * `#entered` is the state behind the form. Rendering draws from it, and typed text gets into it
 * only through `#keepEntries`, so handlers that redraw and want to keep the typing must call that
 * first. The recent games and the choice to show further parameters live in the store and are read
 * anew at each render.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { ask } from 'site/js/utils/messages/ask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import type { TestParameters } from '../../utils/EinstantTestConfigProvider';
import { lockPortrait } from '../../utils/lockPortrait';
import { openGame } from '../../utils/openGame';
import { i18n } from '../nls/i18n';
import { TestPageTmpl } from '../templates/TestPageTmpl';
import { fieldsOf, isRecord, launchWith, parametersOf, remembered } from '../utils/testParameters';

/**
 * Prefixed with the app's name, so that apps sharing one storage do not mix their entries.
 */
const keys = {
  recent: `${mobileconfig.appName}-einstantsTest-configs`,
  shows: `${mobileconfig.appName}-einstantsTest-params`,
};

/**
 * What is stored may be absent or of another shape: anything but a list counts as empty, and
 * entries that are no records are dropped.
 */
const recentGames = (): TestParameters[] => {
  const list = store.get(keys.recent);
  return Array.isArray(list) ? list.filter(isRecord) : [];
};

/** For those who make games: starts one from the folders where it lies, with any parameters. */
export class TestPageView extends FormPageView {
  /**
   * Parameters as last read from the form, loaded from a URL or picked from the recent games.
   * Typing alone does not change it.
   */
  #entered: TestParameters = {};

  override events() {
    return {
      'change [name="recentConfig"]': this.selectConfig,
      'change [name="additionalParamsControl"]': this.toggleAdditionalParams,
      'click #getConfigBtn': this.getConfig,
      'click #addCustomParameter': this.addCustomParameter,
      'click #clearLocalStorage': this.clearLocalStorage,
    };
  }

  override render(): this {
    this.renderPanels({ title: i18n.title, showLogin: false, showNav: false, showShoppingCart: false });
    return super.render();
  }

  override getTemplate() {
    return TestPageTmpl({
      recent: recentGames(),
      entered: this.#entered,
      fields: fieldsOf(this.#entered),
      showsAll: store.get(keys.shows) === 'show',
    });
  }

  override formOptions() {
    return { rules: { urlGameFolder: 'required', urlPindleFolder: 'required' } };
  }

  /** What the game says first ends it. */
  override async send() {
    // Comes first, because both the remembered list and the launch below use `#entered`.
    this.#keepEntries();
    store.set(keys.recent, remembered(recentGames(), this.#entered));
    // A game without a sign-in says so itself.
    await externalservicemanager.getEinstantsOAuthToken().catch(() => undefined);
    // The start does not wait for the screen to be locked, nor does the redraw below wait for the
    // game to end.
    inBackground('TestPageView', lockPortrait());
    void openGame(launchWith(this.#entered), (message) => {
      this.showAlert(html`<pre>${JSON.stringify(message, null, 4)}</pre>`, common.alertCallbackGenericTitle);
    });
    // Brings the game just started to the top of the recent ones.
    this.render();
  }

  selectConfig({ currentTarget }: ViewEvent) {
    const { value } = currentTarget as HTMLSelectElement;
    // The empty option matches no remembered game, so choosing it leaves the form as it is.
    const chosen = recentGames().find(({ urlGameFolder }) => urlGameFolder === value);
    if (chosen) this.#show(chosen);
  }

  toggleAdditionalParams({ currentTarget }: ViewEvent) {
    const { checked } = currentTarget as HTMLInputElement;
    this.$('#additionalParams').prop('hidden', !checked);
    store.set(keys.shows, checked ? 'show' : 'hide');
  }

  async getConfig() {
    const url = String(this.$('[name="configUrl"]').val()).trim();
    if (!url) return;
    try {
      // `Promise.resolve` turns jQuery's own request object into a native promise. With `dataType:
      // 'json'`, an answer that cannot be parsed rejects too.
      const loaded: unknown = await this.during(Promise.resolve($.ajax({ url, dataType: 'json' })));
      // A list or a bare value is valid JSON but cannot fill the form; throwing leads to the same
      // alert as a failed request.
      if (!isRecord(loaded)) throw new Error('It holds no record.');
      this.#show(loaded);
    } catch {
      this.showAlert('there was an error getting an external configuration', common.failureCallbackGenericTitle);
    }
  }

  async addCustomParameter() {
    const name = await this.during(ask('einstantParameter', {}));
    if (!name) return;
    // Read only after the popup has answered, and before the redraw, which would otherwise lose
    // what was typed.
    this.#keepEntries();
    this.#show({ ...this.#entered, [name]: '' });
  }

  async clearLocalStorage() {
    const data = { header: 'Are you sure?', body: 'Do you really want to clear the local storage?' };
    if (!(await this.during(ask('confirm', { data })))) return;
    // The form is kept across the clearing, as `#entered` lives in memory. The recent games and
    // the shown state are among the removed keys, so the redraw comes without the list and with
    // the further parameters hidden.
    this.#keepEntries();
    for (const key of store.keys()) store.remove(key);
    this.render();
  }

  #show(entered: TestParameters) {
    this.#entered = entered;
    this.render();
  }

  /**
   * Must run while the form is still drawn. The values pass through `parametersOf`, so the text
   * "7" is kept as the number 7, while the two folders stay text.
   */
  #keepEntries() {
    this.#entered = parametersOf(this.$('form').serializeArray());
  }
}
