/*
 * Sends changes to one stored payment option, named by its id, as a PUT whose attrs are those
 * changes alone.
 */
import { PaymentOptionModel } from 'site/externalServices/qb/js/models/PaymentOptionModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const UpdateServiceManager = {
  /** Makes it the preferred one. */
  updatePaymentSource: (id: string, changes: { preferred?: boolean }) =>
    write(new PaymentOptionModel({ id }), 'ERROR.KTS.Player.PaymentSources.SetPreferredAccount', {
      type: 'PUT',
      attrs: changes,
    }),
};
