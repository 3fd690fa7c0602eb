/*
 * Lets the player change the mailing or the billing address on one shared page. The router first
 * sets the kind, which then decides on the heading, the address shown and the address saved. On
 * saving, `change` compares the entries with what was shown and writes into the record it is
 * given. A billing address equal to the mailing address moves along with it.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { stateChoices, stateName } from 'site/js/utils/common/states';
import { ask } from 'site/js/utils/messages/ask';
import type { Address } from 'site/js/utils/session/PlayerData';
import { common } from 'site/nls/i18n';
import { addressMessages, addressRules } from 'site/packages/player/utils/contactRules';
import { ManageAddressTmpl } from '../templates/ManageAddressTmpl';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/**
 * Also the keys under `addresses` in the record, and the `type` stored inside each address.
 */
type Kind = 'MAILING' | 'BILLING';

/**
 * The state is not among these, as `isSame` compares it by its name.
 */
const parts = ['address1', 'address2', 'city', 'postalCode'] as const;

/** Where the post goes is where the bills go, for most players. */
const isSame = (one: Address = {}, other: Address = {}) =>
  parts.every((part) => (one[part] ?? '') === (other[part] ?? '')) && stateName(one.state) === stateName(other.state);

/** The player's address: where the post goes, or where the bills go. */
export class ManageAddressView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;
  override reportedAs = 'manage_address';
  #kind: Kind = 'MAILING';

  override events() {
    return { 'click #state': this.selectState };
  }

  /**
   * Sets the kind despite its name, and returns nothing. It must run before the heading and fields
   * are built.
   */
  isMailingAddressEditNeeded(isMailing: boolean) {
    this.#kind = isMailing ? 'MAILING' : 'BILLING';
  }

  override getHeading() {
    return this.#kind === 'MAILING' ? common.changeAddress : common.mybillingaddress;
  }

  override getFields({ addresses }: PersonalInfo) {
    return ManageAddressTmpl(addresses?.[this.#kind] ?? {});
  }

  override rules() {
    return { rules: addressRules(), messages: addressMessages() };
  }

  /** The whole address as it was shown, with what was entered: parts of another one would make a third of the two. */
  override change(record: PersonalInfo, { address1, city, postalCode, state }: Entries) {
    const shown = this.record?.addresses?.[this.#kind] ?? {};
    const entered = { address1, city, postalCode, state };
    // A part missing from the record counts as empty, so leaving its field blank is no change.
    const isChanged = Object.entries(entered).some(([part, value]) => value !== (shown[part as keyof Address] ?? ''));
    if (!isChanged) return;
    const { MAILING, BILLING } = record.addresses ?? {};
    // Editing the mailing address also updates the billing address if the two are equal in the
    // record being saved. Editing the billing address never touches the mailing one.
    const kinds: Kind[] =
      this.#kind === 'MAILING' && BILLING && isSame(MAILING, BILLING) ? ['MAILING', 'BILLING'] : [this.#kind];
    // The order of the spreads matters: entries replace what was shown, `address2` survives from
    // there, and `type` comes last so that a copy saved as `BILLING` does not keep `MAILING`.
    record.addresses = {
      ...record.addresses,
      ...Object.fromEntries(kinds.map((type) => [type, { ...shown, ...entered, type }])),
    };
  }

  /**
   * Reports the billing postal code for either kind.
   */
  override reportData() {
    return { zipCode: this.record?.addresses?.BILLING?.postalCode };
  }

  async selectState() {
    const field = this.$('[name="state"]');
    const value = stateName(String(field.val()));
    const state = await this.during(ask('choice', { title: common.selectState, choices: stateChoices(), value }));
    // Stops when the dialog gave no state or the one already in the field.
    if (!state || state === field.val()) return;
    this.$('#state').text(state);
    // Setting a value by script fires no event, so `input` is triggered for whatever listens for
    // edits.
    field.val(state).trigger('input');
  }
}
