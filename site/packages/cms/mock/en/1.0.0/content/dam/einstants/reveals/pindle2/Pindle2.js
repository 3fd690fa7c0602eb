// The kit of the demonstration in a venue: the one that plays everywhere, with services that have the app buy.
window.vrx = {
  lib: {
    Pindle: class {
      async initialize(parameters, services) {
        await import('../pindle/Pindle.js');
        new vrx.lib.Pindle().initialize(parameters, services);
      }
    },
  },
};
