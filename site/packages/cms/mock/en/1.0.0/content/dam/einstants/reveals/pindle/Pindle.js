// The kit of the demonstration: it plays every game in the same way.
(() => {
  // Counted for one instance of the kit: the fourth try reports OVER_QUOTA and does not play.
  const freeTries = 3;
  // Must not exceed the number of symbols, or a losing card would repeat one. The winning text
  // says "Three of a kind" and depends on this number as well.
  const symbolsOnCard = 3;
  /** What the fields hide, drawn on a square of 24. */
  const symbols = {
    Star: 'M12 2l3 7 7 .6-5.3 4.7 1.6 7.200L12 17.7 5.7 21.5l1.6-7.200L2 9.6 9 9z',
    Diamond: 'M12 2l8 10-8 10-8-10z',
    Heart: 'M12 21C5 15 2 12 2 8a5 5 0 0 1 10-2 5 5 0 0 1 10 2c0 4-3 7-10 13z',
    Moon: 'M15 2a10 10 0 1 0 7 14A9 9 0 0 1 15 2z',
  };
  // Milliseconds before each field opens and once more before the result, so with three fields the
  // result shows after 2400.
  const uncoverDelay = 600;
  /** Cents by the ids of the tickets that were played here: the platform that is built into the app pays them. */
  const toldPrizes = 'demonstration-prizes';

  const style = `
    .demo { position: absolute; inset: 0; display: grid; grid-template-rows: auto 1fr auto; gap: 16px; overflow-y: auto;
      padding: calc(20px + env(safe-area-inset-top)) 20px calc(20px + env(safe-area-inset-bottom)); box-sizing: border-box;
      background: linear-gradient(#12296f, #0b1430); color: #fff; text-align: center; }
    .demo > * { width: 100%; max-width: 440px; margin: 0 auto; }
    .demo img { width: 100%; max-height: 38vh; border-radius: 20px; object-fit: cover; }
    .demo h1 { margin: 12px 0 0; font-size: 24px; }
    .demo__card { align-self: center; }
    .demo__fields { display: flex; justify-content: center; gap: 12px; margin: 0; padding: 0; list-style: none; }
    .demo__fields li { display: grid; place-items: center; width: 88px; height: 88px; border-radius: 20px;
      background: #ffb81c; font-size: 44px; transition: background 200ms, rotate 300ms; }
    .demo__fields svg { width: 52px; }
    .demo__fields .is-open { background: #fff; rotate: y 360deg; }
    .demo__result { min-height: 32px; margin: 20px 0 0; font-size: 22px; font-weight: 700; }
    .demo__note { margin: 4px 0 0; color: #cdd7f3; font-size: 14px; }
    .demo__actions { display: grid; gap: 12px; min-height: 108px; align-content: end; }
    .demo button { min-height: 48px; border: 0; border-radius: 12px; background: #243b86; color: #fff; font: inherit; font-weight: 700; }
    .demo button.is-main { background: #ffb81c; color: #0f1b3d; }
    @media (prefers-reduced-motion: reduce) { .demo__fields li { transition: none; } }`;

  /** Where the ticket does not say what it has won. */
  const drawPrize = () => (Math.random() < 1 / 3 ? 2 * vrx.game.price : 0);

  // Prices and prizes are in cents throughout: 300 gives $3.00.
  const dollars = (cents) => `$${(cents / 100).toFixed(2)}`;
  const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));
  // Names its own origin as the target, so the browser delivers the message only to a parent page
  // of the same origin.
  const post = (message) => window.parent.postMessage(message, location.origin);
  // Reports to the parent page and shows nothing here. The code goes out under two names, code and
  // errorCode.
  const fail = (errorCode, textMsg) => post({ message: 'error', data: { code: errorCode, errorCode, textMsg } });

  const make = (tag, className = '', text = '') =>
    Object.assign(document.createElement(tag), { className, textContent: text });

  // The elements need the SVG namespace; made with createElement they would not be drawn. The name
  // must be a key of symbols, and it is also what a screen reader says.
  const draw = (name) => {
    const picture = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
    picture.setAttribute('viewBox', '0 0 24 24');
    picture.setAttribute('role', 'img');
    picture.setAttribute('aria-label', name);
    const path = document.createElementNS('http://www.w3.org/2000/svg', 'path');
    path.setAttribute('d', symbols[name]);
    path.setAttribute('fill', vrx.game.color);
    picture.append(path);
    return picture;
  };

  // One card on the page. A round starts in #buy or #try, passes through #start and ends in #play,
  // which offers the next step. The elements made by #draw are used again for each round.
  class Pindle {
    #tries = 0;

    /** With `services` tickets are bought by way of these, else by way of the platform that is built into the app. */
    initialize(parameters, services) {
      // Only the presence of a token is checked. Without one nothing is drawn and the parent page
      // is told.
      if (!localStorage.getItem('accessToken')) {
        fail('20782', 'There is no sign-in for this game.');
        return;
      }
      this.parameters = parameters;
      this.services = services;
      // Has to come before the choice below, since those ways write to the elements made here.
      this.#draw();
      const isTry = parameters.wagerType === 'TRY';
      // A ticket that exists already is uncovered without a wager. Otherwise a try starts at once,
      // a game with services waits for the button, and one without them goes straight to buying.
      if (parameters.gameTypeInfo?.ticketId) this.#playTicket(parameters.gameTypeInfo.ticketId, isTry);
      else if (isTry) this.#try();
      else if (services) this.#offer(false);
      else this.#buy();
    }

    #draw() {
      const { urlGameFolder, targetDivId } = this.parameters;
      const page = make('div', 'demo');
      const head = make('header');
      // The folder's address has to end with a slash, as the file name is simply appended.
      const picture = Object.assign(make('img'), { src: `${urlGameFolder}en_us/game-image.png`, alt: '' });
      head.append(picture, make('h1', '', vrx.game.name));
      const card = make('main', 'demo__card');
      this.fields = make('ul', 'demo__fields');
      this.result = make('p', 'demo__result');
      // As a status, the result is announced by screen readers when its text changes.
      this.result.setAttribute('role', 'status');
      this.#cover();
      card.append(this.fields, this.result, make('p', 'demo__note', 'This is a demonstration.'));
      this.actions = make('div', 'demo__actions');
      page.append(make('style', '', style), head, card, this.actions);
      document.getElementById(targetDivId).append(page);
    }

    #cover() {
      // New items without the class is-open cover the card again after an earlier round.
      this.fields.replaceChildren(...Array.from({ length: symbolsOnCard }, () => make('li', '', '?')));
    }

    #try() {
      this.#tries += 1;
      if (this.#tries > freeTries) fail('OVER_QUOTA', 'There are no more free tries.');
      else void this.#start(true);
    }

    #buy() {
      // A player who declines gets the button to play instead. Where the app passes no function to
      // ask, buying goes ahead.
      const play = (mayBuy) => (mayBuy ? this.#start(false) : this.#offer(false));
      const { playerWantsToBuyFunction: ask } = this.parameters;
      if (ask) ask(play, vrx.game.price);
      else void play(true);
    }

    /**
     * With services, free tries are placed as wagers too. Without them a try is drawn here and
     * only a purchase reaches the app.
     */
    async #start(isTry) {
      if (!this.services) {
        void (isTry ? this.#play(true) : this.#buyFromApp());
        return;
      }
      // Without buttons no second wager can be started while this one is awaited.
      this.actions.replaceChildren();
      const { urlGameFolder, revealVersionId } = this.parameters;
      // The id of the reveal is read from the folder: in "/reveals/124-142/" the last part after
      // the split is empty, the one before it is "124-142", and parseInt stops at the hyphen and
      // gives 124.
      const { externalTransactionId, prizeValue } = await this.services.placeWager({
        wagerType: isTry ? 'TRY' : 'BUY',
        amount: vrx.game.price,
        revealId: Number.parseInt(urlGameFolder.split('/').at(-2), 10),
        revealVersionId,
        revealName: vrx.game.name,
      });
      this.#playTicket(externalTransactionId, isTry, prizeValue);
    }

    async #buyFromApp() {
      this.actions.replaceChildren();
      try {
        // Calls a function of the parent page directly, which the browser allows only within the
        // same origin.
        const { externalTransactionId, prizeValue } = await window.parent.buyChosenGame(vrx.game.price);
        this.#playTicket(externalTransactionId, false, prizeValue);
      } catch (error) {
        const { code } = error.request?.responseJSON ?? {};
        // A lack of money is left to the parent page, and no buttons come back here. Other
        // failures show their message on the card, with Close as the one button.
        if (code === 'INSUFFICIENT_BALANCE') {
          fail(code, JSON.stringify({ code: 'PAYMENT_ERROR' }));
          return;
        }
        this.result.textContent = error.message;
        this.#offer(false, true);
      }
    }

    /**
     * The prize is drawn only if it is undefined; a prize of 0 stands and loses.
     */
    #playTicket(id, isTry, prize = drawPrize()) {
      const told = JSON.parse(localStorage.getItem(toldPrizes) ?? '{}');
      // Written before the card is uncovered, so the prize is on record even if the game is closed
      // midway. Earlier tickets stay in the record.
      localStorage.setItem(toldPrizes, JSON.stringify({ ...told, [id]: prize }));
      void this.#play(isTry, prize);
    }

    async #play(isTry, prize = drawPrize()) {
      const names = Object.keys(symbols);
      const wins = prize > 0;
      const first = Math.floor(Math.random() * names.length);
      // A win repeats the first symbol. A loss takes the ones that follow it, starting over at the
      // end: first = 3 gives Moon, Star, Diamond.
      const drawn = Array.from(
        { length: symbolsOnCard },
        (_, index) => names[(first + (wins ? 0 : index)) % names.length],
      );
      this.actions.replaceChildren();
      this.result.textContent = '';
      this.#cover();
      for (const [index, name] of drawn.entries()) {
        await pause(uncoverDelay);
        const field = this.fields.children[index];
        field.className = 'is-open';
        field.replaceChildren(draw(name));
      }
      await pause(uncoverDelay);
      this.result.textContent = wins ? `Three of a kind: ${dollars(prize)}!` : 'Not this time.';
      this.#offer(isTry, true);
    }

    /** What can be done next. */
    #offer(isTry, isOver = false) {
      const { demosB4Move2MoneyButton, playerMovedToMoneyGameFunction: moved } = this.parameters;
      // Later entries are put in front, and the first button is the main one. After a try that may
      // lead to money the order is Play, Try again, Close; after a round for money only Close is
      // left.
      const actions = [['Close', () => post('close')]];
      if (isTry) actions.unshift(['Try again', () => this.#try()]);
      if (isTry && demosB4Move2MoneyButton !== -1 && moved) {
        const playForMoney = () => {
          // The app hears of the move to the game for money before the purchase begins.
          moved();
          this.#buy();
        };
        actions.unshift([`Play for ${dollars(vrx.game.price)}`, playForMoney]);
      }
      if (!isTry && !isOver) actions.unshift([`Play for ${dollars(vrx.game.price)}`, () => this.#buy()]);
      const buttons = actions.map(([text, onclick]) =>
        Object.assign(make('button', '', text), { type: 'button', onclick }),
      );
      buttons[0].className = 'is-main';
      this.actions.replaceChildren(...buttons);
    }
  }

  // Spreads what is there already, so a game that was set before this script ran is kept.
  window.vrx = { ...window.vrx, lib: { Pindle } };
})();
