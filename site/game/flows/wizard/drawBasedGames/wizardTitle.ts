import type { GameConfig } from 'site/game/common/GameConfig';
import { common } from 'site/nls/i18n';

/** The document's title on a step. */
export const wizardTitle = ({ displayName }: GameConfig, step: number) =>
  `${displayName} ${common.betslipWizardTitle} ${step}`;
