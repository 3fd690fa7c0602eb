import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { readRecord, readRecords, withoutNulls } from 'site/js/utils/common/records';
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

/** What one of the `winningValues` comes to, "2,000", when so many cents are played for a draw. */
export const prizeFor = (winningValue: string, stake: number) => {
  const dollars = winningValue.replace(/\D/g, '');
  return dollars && commonutils.currencyCentsToDollarsFormatted(Number(dollars) * stake, { decimals: 0 });
};

/** The pay tables, which stand in the document on chances beside its text, or alone. */
export const readKenoOdds = async (): Promise<readonly KenoOddsRow[]> => {
  const source = `${mobileconfig.cms.endPoints.PayTableOddPrefix.url}keno.json`;
  return externalcontentmanager.getContent(source, ([{ content }]) => {
    const tables = Array.isArray(content) ? content : readRecord<{ odds: unknown }>(content).odds;
    return readRecords<KenoOddsRow>(withoutNulls(tables), 'spots', 'matches', 'winningValues');
  });
};
