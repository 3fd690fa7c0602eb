import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { withoutNulls } from 'site/js/utils/common/records';
import type { PlayerConsent } from './PlayerConsentModel';

export const consentLanguage = 'en_US';

/** One version of a consent's text. */
export interface ConsentWording {
  language: string;
  version: string;
  body: string;
  shortDescription: string | null;
  /** Epoch milliseconds. */
  coolOffDate: number | null;
}

/** Something that the lottery asks its players to allow. */
export interface Consent {
  id: string;
  name: string;
  /** Only then it is offered. */
  enabled: boolean;
  descriptions: ConsentWording[];
  /** What the personal data is used for. */
  processes: { id: string; description: string }[];
  /** Epoch milliseconds. */
  lastUpdateTime: number;
  /** The player's answer, where the two are read together. */
  playerConsent?: PlayerConsent;
}

export class ConsentModel extends BaseModel<Consent> {
  override defaults() {
    return { descriptions: [], processes: [] };
  }

  override parse(reply: Consent) {
    return withoutNulls(reply);
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/consents`;
  }

  isPublic() {
    return !this.has('playerConsent');
  }

  getLatestVersion(): Partial<ConsentWording> {
    let latest: Partial<ConsentWording> = {};
    let latestDate = 0;
    for (const wording of this.get('descriptions')) {
      const { coolOffDate, language } = wording;
      if (coolOffDate && (coolOffDate < latestDate || language !== consentLanguage)) continue;
      latest = wording;
      latestDate = coolOffDate ?? 0;
    }
    return latest;
  }

  /** The wording that the player has accepted. */
  getCurrentVersion() {
    return this.#wordingOf('version');
  }

  /** The wording that waits for the player. */
  getNextVersion() {
    return this.#wordingOf('nextVersion');
  }

  #wordingOf(field: 'version' | 'nextVersion'): Partial<ConsentWording> | undefined {
    const answer = this.get('playerConsent');
    if (!answer) return {};
    return this.get('descriptions').find(
      ({ language, version }) => language === consentLanguage && String(version) === String(answer[field]),
    );
  }
}
