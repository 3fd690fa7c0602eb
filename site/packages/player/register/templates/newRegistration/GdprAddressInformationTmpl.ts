import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { AddressTmpl } from '../fields/AddressTmpl';
import { CardTmpl } from '../fields/CardTmpl';
import { ScanButtonTmpl } from '../fields/ScanButtonTmpl';

/** Who has an account already was not invited to it. */
export const GdprAddressInformationTmpl = ({ takesInvitation }: { takesInvitation: boolean }) => html`
  ${ScanButtonTmpl(common.scanDrivingLicenseRegistrationBtnLabel)}
  ${CardTmpl({
    heading: common.yourAddress,
    tip: { title: common.addressInformation, body: common.addressInformationTooltipBody },
    fields: html`
      ${AddressTmpl()}
      ${FieldTmpl({ name: 'ssn', label: common.yourSSN, inputmode: 'numeric', maxlength: 4 })}`,
  })}
  ${CardTmpl({
    heading: common.yourPhoneNumber,
    tip: { title: common.phoneNumber, body: common.phoneNumberTooltipBody },
    fields: FieldTmpl({
      name: 'pnumber',
      label: `${common.phoneNumber} (+1)`,
      type: 'tel',
      inputmode: 'tel',
      autocomplete: 'tel-national',
      placeholder: 'XXX-XXX-XXXX',
    }),
  })}
  ${CardTmpl({
    heading: `${common.nickname} ${common.optional}`,
    tip: { title: common.nickname, body: common.nicknameTooltipBody },
    fields: FieldTmpl({
      name: 'nickname',
      label: common.enterYourNickname,
      autocomplete: 'nickname',
      isLast: !takesInvitation,
    }),
  })}
  ${
    takesInvitation &&
    CardTmpl({
      heading: `${common.referFriend} ${common.optional}`,
      tip: { title: common.referFriend, body: common.referFriendTooltipBody },
      fields: FieldTmpl({ name: 'referToken', label: common.referFriendPromoId, isLast: true }),
    })
  }`;
