import { CommonBaseView } from './CommonBaseView';

/** What a page wants of the panels around it; the panels declare the settings they read. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the panels
export interface PanelSettings {}

/** A region that stays on screen while the pages change, drawn anew from the settings of each page. */
export class BasePanelView extends CommonBaseView {
  /** Draws the panel as a page needs it; without settings as the last page did. */
  update(_settings?: PanelSettings): this {
    return this;
  }
}
