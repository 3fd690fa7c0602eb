/*
 * Draws the templates of all sections as one page, then lets sections with a start hook work on
 * it.
 */
import { BaseView } from 'site/js/views/BaseView';
import { sections } from '../sections';
import { StyleguideTmpl } from '../templates/StyleguideTmpl';

export class StyleguideView extends BaseView {
  override render() {
    this.renderTemplate(StyleguideTmpl(sections.map(({ Tmpl }) => Tmpl())));
    // After renderTemplate, since a hook gets the view with its markup in place.
    for (const { start } of sections) start?.(this);
    return this.renderPanels({ title: 'Styleguide', showNav: true });
  }
}
