import { mobileconfig } from 'site/config/MobileConfig';
import { recordOf, recordsOf, withoutNulls } from 'site/js/utils/common/records';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** What a play of so many numbers wins. */
export interface KenoOddsRow {
  spots: string;
  /** "1:3.86" for one prize in 3.86 plays. */
  overAllWinning: string;
  matches: readonly (string | number)[];
  /** For each of `matches` the prize for a dollar, in whole dollars: "$1,000". */
  winningValues: readonly string[];
}

/** The pay tables, which stand in the document on chances beside its text, or alone. */
export const readKenoOdds = async (): Promise<readonly KenoOddsRow[]> => {
  const source = `${mobileconfig.cms.endPoints.PayTableOddPrefix.url}keno.json`;
  return externalcontentmanager.getContent(source, ([{ content }]) => {
    const tables = Array.isArray(content) ? content : recordOf<{ odds: unknown }>(content).odds;
    return recordsOf<KenoOddsRow>(withoutNulls(tables), 'spots', 'matches', 'winningValues');
  });
};
