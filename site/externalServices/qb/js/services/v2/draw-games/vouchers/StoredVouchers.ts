import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';

/** A voucher with which somebody has signed in on this phone. */
export interface StoredVoucher {
  code: string;
  /** All that was scanned. */
  rawcode: string;
  dateUsed: number;
  /** Closed ones stay in the list. */
  status: 'active' | 'closed';
  /** When the last draw is due that was played with it, by the phone's clock. */
  upcomingDrawDate?: number;
}

const key = () => `${mobileconfig.appName}-storedVouchers`;
const all = () => store.get<StoredVoucher[]>(key()) ?? [];
const save = (vouchers: StoredVoucher[]) => store.set(key(), vouchers);

/** The vouchers used on this phone, the last one first. */
export const StoredVouchers = {
  getStoredVouchers: () => all().sort((one, other) => other.dateUsed - one.dateUsed),

  getLastUsedVoucher: () => StoredVouchers.getStoredVouchers().find(({ status }) => status === 'active'),

  /** With which the guest who is signed in plays: closed or not, it was used last. */
  getGuestVoucher: () => StoredVouchers.getStoredVouchers().at(0),

  getStoredVoucher: (code: string | number) => all().find((voucher) => voucher.code === String(code)),

  /** One that is there already stays as it is. */
  addStoredVoucher({ code, rawcode }: { code: string | number; rawcode: string }) {
    if (StoredVouchers.getStoredVoucher(code)) return;
    save([...all(), { dateUsed: Date.now(), status: 'active', code: String(code), rawcode }]);
  },

  updateStoredVoucher(code: string | number, changes: Partial<StoredVoucher>) {
    save(all().map((voucher) => (voucher.code === String(code) ? { ...voucher, ...changes } : voucher)));
  },

  deleteStoredVoucher(code: string | number) {
    save(all().filter((voucher) => voucher.code !== String(code)));
  },

  /** Not while a draw is still to come that was played with it. */
  markVoucherAsClosed(code: string | number) {
    const voucher = StoredVouchers.getStoredVoucher(code);
    if (voucher && !(Number(voucher.upcomingDrawDate) > Date.now())) {
      StoredVouchers.updateStoredVoucher(code, { status: 'closed' });
    }
  },
};
