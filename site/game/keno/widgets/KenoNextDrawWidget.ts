import { countDown } from 'site/js/utils/common/countDown';
import { clockFormat, formatTimeLeft } from 'site/js/utils/common/dates';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';

/** Too late for an earlier draw: the next one is about to be played. */
const lastSeconds = 8;
/** How long the numbers of a draw are read out; anything said meanwhile may cut them short. */
const timeToRead = 20_000;

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

/** What is said when so many seconds are left; the time stands apart, since each is said once. */
const spokenAt = (seconds: number, drawNumber?: string): { text?: string; time: string } | undefined => {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60) % 60;
  const rest = seconds % 60;
  const time = [hours && counted(hours, 'hour'), counted(minutes, 'minute'), rest && counted(rest, 'second')]
    .filter(Boolean)
    .join(' ');
  if (drawNumber !== undefined) return { text: `Draw Number: ${drawNumber} in`, time };
  if (hours) return undefined;
  if (minutes) return rest % 30 ? undefined : { text: 'Draw in', time };
  if (rest > 10) return rest % 15 ? undefined : { text: 'Draw in', time: counted(rest, 'second') };
  return { time: rest === 10 ? counted(rest, 'second') : String(rest) };
};

/** The line below the stage that counts down to the next draw, and says so to people who cannot see it. */
export class KenoNextDrawWidget {
  #drawNumber = '';
  /** The next announcement names the draw. */
  #isNew = true;
  #quietUntil = 0;
  #lastTime?: string;
  #stopCountdown = () => {};

  constructor(readonly container: JQuery) {}

  updateData({ nextDrawNumber = '', nextDrawCountdown = 0 }: PlinzoAnimationData) {
    this.#drawNumber = nextDrawNumber;
    this.#nameDraw(nextDrawNumber).prop('hidden', nextDrawCountdown < 0);
    const [counter] = this.#counter;
    if (!counter) return;
    const format = clockFormat(nextDrawCountdown);
    this.#stopCountdown = countDown(counter, nextDrawCountdown, {
      onTick: (left) => this.#tick(Math.ceil(left / 1000), formatTimeLeft(left, format)),
      onEnd: () => {
        messagebus.publish(EVENTS.KENO_STOP_ANIMATION);
        this.#show('gameStarting', '00:00');
      },
    });
  }

  /** No draw is waited for. */
  clear() {
    this.#stopCountdown();
    this.#nameDraw('');
    this.#show('counter', '');
  }

  /** Those of the draw that has been played. The next draw is named once more after them. */
  tellNumbers(drawn: readonly number[]) {
    this.#find('AccessibilityKenoWinNum').text(`Winning numbers: ${drawn.join(', ')}`);
    this.#isNew = true;
    this.#quietUntil = Date.now() + timeToRead;
  }

  onRemove() {
    this.#stopCountdown();
  }

  get #counter() {
    return this.container.find('#KenoNextDrawCounterTogglable');
  }

  #nameDraw(number: string) {
    this.#find('nextDrawNumber').text(number);
    return this.container.find('#KenoNextDrawLabelTogglable').toggleClass('is-alone', !number);
  }

  #find(selector: string) {
    return this.container.find(`[data-qb-selector="${selector}"]`);
  }

  #tick(seconds: number, text: string) {
    if (!this.#counter.prop('hidden') && Date.now() >= this.#quietUntil) {
      const spoken = spokenAt(seconds, this.#isNew ? this.#drawNumber : undefined);
      this.#isNew = false;
      if (spoken) this.updateAdaCountdownUpdate(spoken.text, spoken.time);
    }
    if (seconds >= lastSeconds) return this.#show('counter', text);
    messagebus.publish(EVENTS.DISABLE_ALL_KENO_BUTTONS);
    this.#show('comingSoon', text);
    this.updateAdaCountdownUpdate(this.#find('KenoNextDrawProgressTogglable').first().text());
  }

  /** The countdown, or one of the texts in its place. */
  #show(shown: 'counter' | 'comingSoon' | 'gameStarting', time: string) {
    this.#counter.text(time).prop('hidden', shown !== 'counter');
    const [comingSoon, gameStarting] = this.#find('KenoNextDrawProgressTogglable');
    if (comingSoon) comingSoon.hidden = shown !== 'comingSoon';
    if (gameStarting) gameStarting.hidden = shown !== 'gameStarting';
  }

  /** Says it, unless this was what was said last. */
  updateAdaCountdownUpdate(text = '', time?: string) {
    const region = this.#find('AccessibilityKenoNextDraw');
    const announcement = `${text} ${time ?? ''}`.trim();
    if (time === this.#lastTime || announcement === region.text()) return;
    region.text(announcement);
    this.#lastTime = time;
  }
}
