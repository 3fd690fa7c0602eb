/**
 * Holds the labels and messages of the instant games test page as plain strings, among them the
 * error for an empty game address.
 */
export const i18n = {
  title: 'eInstants Test',
  basicParameters: 'Basic parameters',
  sendAdditionalParameters: 'Send additional parameters',
  additionalParameters: 'Additional parameters',
  recentConfigs: 'Recent configurations',
  gameUrl: 'Game address',
  gameUrlRequired: 'Enter the address of the game.',
  webRuntimeError: 'The game cannot be opened in the other web runtime.',
  closeCurrentGame: 'Close the current game',
  postMessageJSON: 'Message to the game (JSON)',
};
