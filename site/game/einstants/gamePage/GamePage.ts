import type { KitParameters, LaunchObject } from '../LaunchObject';
import type { MessageToApp, MessageToPage } from '../messages';

/** The game kit, which comes from the host of the game. */
interface Kit {
  initialize(parameters: KitParameters, services?: unknown): void;
}

declare global {
  /** What the kit's files bring, and where the kit looks for what was made of it. */
  var vrx: { lib: { Pindle: new () => Kit }; Pindle?: Kit } | undefined;
  var varnel: { lib: { Wembric: new (parameters: object) => unknown }; Wembric?: unknown } | undefined;
}

const elementNamed = <T extends HTMLElement>(id: string) => document.getElementById(id) as T;

const failure = (code: string | number) =>
  ({ message: 'error', data: { code, errorCode: code, textMsg: 'Some error occured' } }) as const;

const post = (message: MessageToApp) => window.parent.postMessage(message, location.origin);

/** Resolves when the file has loaded. Scripts run in the order in which they are asked for. */
const embed = (url: string) =>
  new Promise((resolve, reject) => {
    const isScript = url.endsWith('js');
    const element = isScript
      ? Object.assign(document.createElement('script'), { src: url, async: false })
      : Object.assign(document.createElement('link'), { href: url, rel: 'stylesheet' });
    element.addEventListener('load', resolve);
    element.addEventListener('error', reject);
    document.body.append(element);
  });

/** The question stands over the game until it is answered; Escape says no. */
const ask = (name: string) => {
  const dialog = elementNamed<HTMLDialogElement>(name);
  return new Promise<boolean>((resolve) => {
    const answer = (isYes: boolean) => () => {
      dialog.close();
      resolve(isYes);
    };
    elementNamed(`${name}Confirm`).onclick = answer(true);
    elementNamed(`${name}Cancel`).onclick = answer(false);
    dialog.oncancel = answer(false);
    if (!dialog.open) dialog.showModal();
  });
};

/** Runs one game: asks the app what to load, starts the kit, and stands between the two. */
export class GamePage {
  #isLaunched = false;
  #isLoading = false;
  /** A script is no code: it may also have come as a page that tells of an error. */
  #isBroken = false;
  #isTry = false;
  #asksBeforePurchase = false;

  start() {
    window.addEventListener('error', this.#noteBrokenScript);
    window.addEventListener('message', this.#receive);
    this.#watchGame();
    post({ pindle2Init: true });
  }

  /** Only the app may say what runs here: any site can show this page in a frame, or open it. */
  readonly #receive = ({ source, origin, data }: MessageEvent<MessageToPage | null>) => {
    if (source !== window.parent || origin !== location.origin || typeof data !== 'object' || !data) return;
    if ('message' in data) {
      if (data.message === 'confirmCartPurge') void this.#askForCart();
    } else if (Array.isArray(data.assetsToEmbed) && !this.#isLaunched) {
      this.#isLaunched = true;
      void this.#launch(data);
    }
  };

  /** A script from another host does not tell why it failed. */
  readonly #noteBrokenScript = ({ error }: ErrorEvent) => {
    if (this.#isLoading && (!error || error.name === 'SyntaxError')) this.#isBroken = true;
  };

  #watchGame() {
    const game = elementNamed('game_div_id');
    const observer = new MutationObserver(() => {
      if (!game.childElementCount) return;
      observer.disconnect();
      elementNamed('loader').hidden = true;
      post({ message: 'gameDrawn' });
    });
    observer.observe(game, { childList: true });
  }

  async #launch({ assetsToEmbed, configObject, configWMB, confirmationPopup }: LaunchObject) {
    if (confirmationPopup) {
      this.#asksBeforePurchase = true;
      elementNamed('buyConfirmationDialogContent').innerHTML = confirmationPopup.content;
    }
    this.#isLoading = true;
    try {
      await Promise.all(assetsToEmbed.map(embed));
    } catch {
      this.#isBroken = true;
    }
    this.#isLoading = false;
    if (this.#isBroken) {
      post(failure('GENERIC'));
      return;
    }
    try {
      this.#startKit(configObject, configWMB);
    } catch (error) {
      console.error('[GamePage] the game cannot be started', error);
      post({ message: 'generic_app_error' });
    }
  }

  #startKit(parameters: KitParameters, services?: object) {
    if (!vrx) throw new Error('The kit is missing.');
    if (parameters.pindlePhase === 2) {
      this.#isTry = parameters.wagerType === 'TRY';
      Object.assign(parameters, {
        playerWantsToBuyFunction: this.#askForPurchase,
        playerMovedToMoneyGameFunction: this.#playForMoney,
      });
    }
    vrx.Pindle = new vrx.lib.Pindle();
    if (!services) {
      vrx.Pindle.initialize(parameters);
      return;
    }
    if (!varnel) throw new Error('The services of the kit are missing.');
    varnel.Wembric = new varnel.lib.Wembric({
      ...services,
      showWarningFunction: () => post({ ...failure('sessionWarning'), message: 'warning' }),
      showErrorFunction: ({ errorCode }: { errorCode: string | number }) => post(failure(errorCode)),
    });
    vrx.Pindle.initialize(parameters, varnel.Wembric);
  }

  readonly #askForPurchase = async (answer: (mayBuy: boolean) => void, cents: number) => {
    if (this.#isTry || !this.#asksBeforePurchase) {
      answer(true);
      return;
    }
    const price = document.getElementById('price');
    if (price) price.textContent = `$${(Math.round(cents) / 100).toFixed(2)}`;
    const mayBuy = await ask('buyConfirmationDialog');
    answer(mayBuy);
    if (mayBuy) post({ message: 'buyConfirmationSuccess' });
  };

  readonly #playForMoney = () => {
    this.#isTry = false;
    post({ message: 'checkRegistrationLevel' });
  };

  async #askForCart() {
    post({ message: (await ask('purgeCartConfirmDialog')) ? 'allowCartPurge' : 'declineCartPurge' });
  }
}
