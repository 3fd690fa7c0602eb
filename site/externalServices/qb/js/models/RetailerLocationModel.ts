import { BaseModel } from 'site/js/models/BaseModel';
import { common } from 'site/nls/i18n';

/** "HH:MM"; from "00:00" to "24:00" is all day, to "00:00" not at all. */
export interface OpeningHours {
  dayOfWeek: string;
  openTime: string;
  closeTime: string;
  middayOpenTime?: string | null;
  middayCloseTime?: string | null;
}

/** Who sells the lottery's games. `distance` in metres from where the search began. */
export interface RetailerLocation {
  id?: string;
  type: string;
  name: string;
  address1: string;
  address2: string | null;
  address3: string | null;
  city: string;
  county: string;
  state?: string | null;
  country: string;
  postalCode: string;
  phoneNumber: string;
  businessHours: (OpeningHours | string)[];
  assisted: boolean | null;
  selfService: boolean | null;
  monitorDisplay: boolean | null;
  lucky: boolean | null;
  /** Spelt so by the platform. */
  lattitude: number | '';
  longitude: number | '';
  distance: number | '';
  instantGameIds: string[];
  /** The first one names the kind of shop: "Tormak Keno" or "All Games". */
  drawGames?: string[] | null;
}

export class RetailerLocationModel extends BaseModel<RetailerLocation> {
  override defaults(): Partial<RetailerLocation> {
    return {
      type: '',
      name: '',
      address1: '',
      address2: '',
      address3: '',
      city: '',
      county: '',
      country: '',
      postalCode: '',
      phoneNumber: '',
      businessHours: [common.businessHoursNotAvaiable],
      assisted: true,
      selfService: false,
      monitorDisplay: true,
      lucky: true,
      lattitude: '',
      longitude: '',
      distance: '',
      instantGameIds: [],
    };
  }
}
