import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';

/** The popups that are asked for from now on. */
export const askedPopups = () => {
  const popups: PopupRequest[] = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
  return popups;
};

/** Answers the next question with one of its choices. */
export const answerChoice = (value: string) => {
  const answer = (request: PopupRequest) => {
    if (request.popupClass !== 'choice') return;
    messagebus.unsubscribe(EVENTS.OPEN_POPUP, answer, answer);
    if (request.choices.some((choice) => choice.value === value)) request.onAnswer?.(value);
  };
  messagebus.subscribe(EVENTS.OPEN_POPUP, answer, answer);
};
