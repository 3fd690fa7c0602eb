import type { NextPage } from 'site/js/utils/common/pages';

/** What every list of second chance tells beside its items. */
export interface SecondChancePage extends NextPage {
  totalItems?: number | null;
}
