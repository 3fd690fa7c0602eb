import { BaseView } from 'site/js/views/BaseView';
import { ContactUsTmpl } from '../templates/ContactUsTmpl';

/** Also opens without a network: then somebody may want to call. */
export class ContactUsView extends BaseView {
  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(ContactUsTmpl());
  }
}
