import type { WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { currencyCentsToDollarsFormatted } from './money';
import { store } from './store';

/** What a player has done, as the platform was told of it. */
interface WagerLesson extends Partial<Omit<WagerAttributes, 'type'>> {
  type: 'wager';
  timestamp: number;
}

const key = 'lessons';
const mostKept = 3;

/** What the phone has kept; anything else there counts as nothing. */
const wagerLessons = (): WagerLesson[] => {
  const { wager } = store.get<{ wager?: unknown } | null>(key) ?? {};
  return Array.isArray(wager) ? wager.filter((lesson) => typeof lesson?.timestamp === 'number') : [];
};

const learn = ({ type, wager }: { type: 'wager'; wager: WagerModel }) => {
  try {
    const [fields] = wager.toJSON();
    const lesson = { ...fields, type, timestamp: Date.now() };
    const lessons = wagerLessons();
    const isFull = lessons.length >= mostKept;
    if (isFull) lessons.sort((one, other) => other.timestamp - one.timestamp).length = mostKept - 1;
    store.set(key, { [type]: [...lessons, lesson] });
  } catch (reason) {
    // The wager is being paid for, and that goes on.
    console.log('[UserActionsLearner]', (reason as Error).message);
  }
};

const summaryOf = ({ boards = [], duration, gameName, price }: WagerLesson) => ({
  quickPickRows: boards.length,
  quickPickDraws: duration,
  gameName,
  price: `${common.currencySymbol}${currencyCentsToDollarsFormatted(price ?? 0)}`,
});

/** Remembers the player's last wagers that went to payment, so that pages can offer them again. */
export const UserActionsLearner = {
  initialize() {
    messagebus.subscribe(EVENTS.TEACH, UserActionsLearner, named({ learn }));
    messagebus.subscribe(
      EVENTS.SESSION_LOGOUT_COMPLETE,
      UserActionsLearner,
      named({ forget: () => store.remove(key) }),
    );
  },

  /** `gameName` is the game's `apiName`. */
  getRecentWagersLearned: (gameName: string) => wagerLessons().filter((lesson) => lesson.gameName === gameName),

  /** Those whose numbers the platform has drawn, each once. */
  getRecentQuickPicks(gameName: string) {
    const summaries = UserActionsLearner.getRecentWagersLearned(gameName)
      .filter(({ boards = [] }) => boards.every(({ quickpick }) => quickpick))
      .map(summaryOf);
    const texts = summaries.map((summary) => JSON.stringify(summary));
    return summaries.filter((_, index) => texts.indexOf(texts[index] as string) === index);
  },
};
