// The services of the demonstration in a venue: the app places the wagers of a game, and brings what was bought.
window.varnel = {
  lib: {
    Wembric: class {
      constructor(parameters) {
        this.parameters = parameters;
      }

      /** Resolves with the ticket. Where there is none the app ends the game. */
      placeWager(wager) {
        const { channel, subChannel, queryParams } = this.parameters;
        const sent = { ...wager, channel, subChannel, currency: queryParams.currencycode };
        return new Promise((resolve) => {
          const receive = ({ source, origin, data }) => {
            if (source !== window.parent || origin !== location.origin || data.message !== 'placeWagerResponse') return;
            window.removeEventListener('message', receive);
            resolve(data.wager);
          };
          window.addEventListener('message', receive);
          window.parent.postMessage({ message: 'placeWager', wager: sent }, location.origin);
        });
      }
    },
  },
};
