/*
 * Supplies the second chance pages with games, draws, winners and submissions. A list is read page
 * after page and handed over only when it is complete; draws and winners are then sorted by a
 * date, while submissions are passed on as read. A page that fails rejects the whole reading, so a
 * caller does not get part of a list. Grouping by type is a separate step on draws that were
 * already read.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import type { SecondChancePeriod } from 'site/externalServices/qb/js/services/v1/second-chance/draws/DrawsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { PlatformPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

interface Page<Item> {
  model: { models: { attributes: Item }[]; nextPageUrl: string | null };
}

/** All pages of a list; the page that shows it fills in use. */
const readAll = async <Item>(read: (url?: string) => Promise<Page<Item>>): Promise<readonly Item[]> => {
  const pages = new PlatformPages(async (url) => {
    const { model } = await quietly(() => read(url));
    return { items: model.models.map(({ attributes }) => attributes), nextPageUrl: model.nextPageUrl };
  });
  // One page is awaited before the next is asked for, because the address of the next comes with
  // the page before it.
  while (pages.hasNext) await pages.next();
  return pages.shown;
};

/**
 * Sorts a copy, since sort changes the array it is called on. A date of null counts as 0 and so
 * goes to the end.
 */
const latestFirst = (draws: readonly SecondChanceDraw[], date: 'openDate' | 'winnersPostedBy') =>
  [...draws].sort((one, other) => Number(other[date]) - Number(one[date]));

const names: Record<string, string> = common.SecondChanceGames;

export interface SecondChanceGame {
  name: string;
  /** What the platform's lists know the game by. */
  value: string;
}

/** The games of second chance, and its lists, each as a whole. */
export const SecondChanceGameManager = {
  // A game without a text in names is shown by its value.
  getGames: (): SecondChanceGame[] =>
    mobileconfig.secondChanceGames.map((value) => ({ name: names[value] ?? value, value })),

  async getDraws(type: string, state: string) {
    const draws = await readAll((url) => externalservicemanager.getSecondChanceDraws(type, state, url));
    return latestFirst(draws, 'winnersPostedBy');
  },

  async getWinners(type: string, period: SecondChancePeriod) {
    const draws = await readAll((url) => externalservicemanager.getSecondChanceWinners(type, period, url));
    return latestFirst(draws, 'openDate');
  },

  getEntries: (type: string, period: SecondChancePeriod) =>
    readAll((url) => externalservicemanager.getSecondChanceSubmissions(type, period, url)),

  /** By their type, in the order in which each type comes first. */
  parseDraws(draws: readonly SecondChanceDraw[]) {
    // A Map keeps the order of insertion, so the order of the draws passed in decides that of the
    // groups and that within each group: Pool, Promotional, Pool gives Pool with two draws, then
    // Promotional with one.
    const groups = new Map<string, SecondChanceDraw[]>();
    for (const draw of draws) {
      const name = draw.drawType ?? '';
      const group = groups.get(name);
      if (group) group.push(draw);
      else groups.set(name, [draw]);
    }
    return Array.from(groups, ([name, group]) => ({ name, draws: group }));
  },
};
