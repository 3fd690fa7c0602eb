/*
 * Puts the parts of the guide in one ordered list. An entry is either a bare template wrapped in
 * an object here, or a ready section imported from a samples module, which can also bring code to
 * run. Whoever shows the guide renders the markup first and calls start afterwards.
 */
import type { Markup } from 'site/js/utils/common/html';
import type { BaseView } from 'site/js/views/BaseView';
import { filterSamples } from './filterSamples';
import { formSamples } from './formSamples';
import { listSamples } from './listSamples';
import { noticeSamples } from './noticeSamples';
import { numberSamples } from './numberSamples';
import { popupSamples } from './popupSamples';
import { AddressesTmpl } from './templates/AddressesTmpl';
import { ButtonsTmpl } from './templates/ButtonsTmpl';
import { ChoicesTmpl } from './templates/ChoicesTmpl';
import { GamesTmpl } from './templates/GamesTmpl';
import { PicturesTmpl } from './templates/PicturesTmpl';
import { SurfacesTmpl } from './templates/SurfacesTmpl';
import { WizardTmpl } from './templates/WizardTmpl';

interface Section {
  /**
   * Called without arguments, so a template that needs some, as ListsTmpl needs its patterns, must
   * be bound to them before it gets here.
   */
  Tmpl: () => Markup;
  /** Brings to life what moves or answers in it, once it is on the page. */
  start?: (page: BaseView) => void;
}

/** What the guide shows, in this order. */
export const sections: Section[] = [
  { Tmpl: ButtonsTmpl },
  formSamples,
  { Tmpl: ChoicesTmpl },
  filterSamples,
  numberSamples,
  { Tmpl: GamesTmpl },
  { Tmpl: SurfacesTmpl },
  listSamples,
  noticeSamples,
  popupSamples,
  { Tmpl: WizardTmpl },
  { Tmpl: PicturesTmpl },
  { Tmpl: AddressesTmpl },
];
