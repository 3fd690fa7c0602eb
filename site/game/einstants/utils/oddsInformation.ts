import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

export interface Odds {
  /** Of games in the manner of keno: with how many numbers they are played. */
  spots: number | null;
  price: string;
  rows: { division: number; prize: string; left: number | null; odds: string }[];
}

/** The prizes for each price at which a game is played. */
export const oddsInformation = ({ prizeDetails }: Pick<EinstantGame, 'prizeDetails'>): Odds[] =>
  (prizeDetails ?? []).flatMap(({ price, spots, prizeStructure = [] }) => {
    if (!prizeStructure?.length) return [];
    const rows = prizeStructure.map(
      ({ division, prize, numberOfRemainingWinners: left, numberOfUnsoldWagers: unsold }) => ({
        division,
        prize: dollars(prize),
        left,
        odds: unsold === 0 ? 'Sold Out' : `${left} / ${unsold}`,
      }),
    );
    return [{ spots, price: dollars(price), rows }];
  });

/** Nothing where the counts do not tell it. */
export const overallChance = ({
  numberOfUnsoldWagers: unsold,
  numberOfRemainingWinners: winners,
}: Pick<EinstantGame, 'numberOfUnsoldWagers' | 'numberOfRemainingWinners'>) =>
  unsold != null && winners
    ? commonutils.formatMessage(common.eInstantOverallChance, (unsold / winners).toFixed(2))
    : '';
