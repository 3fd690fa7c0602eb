/*
 * Loads one of two lists of draws, and the flag given to the constructor settles which: it picks
 * both the address and the date to sort by.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { nextPageOf } from 'site/js/utils/common/pages';
import { readRecords } from 'site/js/utils/common/records';
import { type SecondChanceDraw, SecondChanceDrawModel } from './SecondChanceDrawModel';
import type { SecondChancePage } from './SecondChancePage';

/** The player's draws, or those whose winners are known; latest first. */
export class SecondChanceDrawsCollection extends BaseCollection<SecondChanceDrawModel> {
  nextPageUrl: string | null = null;
  readonly #ofWinners: boolean;

  constructor(ofWinners = false) {
    super();
    // Set only once super() has returned; url() and parse() read this private field and would
    // throw if the base constructor called them.
    this.#ofWinners = ofWinners;
  }

  override get model() {
    return SecondChanceDrawModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/second-chance/${this.#ofWinners ? '' : 'players/self/'}draws`;
  }

  override parse(reply: SecondChancePage & { draws?: SecondChanceDraw[] }) {
    this.nextPageUrl = nextPageOf(reply);
    const date = this.#ofWinners ? 'openDate' : 'winnersPostedBy';
    // Sorts the page just read, not the whole list. A null date counts as 0 and goes last: 200,
    // null, 300 becomes 300, 200, null.
    return readRecords<SecondChanceDraw>(reply.draws, 'drawNumber').sort(
      (one, other) => Number(other[date]) - Number(one[date]),
    );
  }
}
