import { BaseView } from 'site/js/views/BaseView';
import { EmbeddedIFrameTmpl } from 'site/packages/embeddedContent/templates/EmbeddedIFrameTmpl';

interface FrameParameters {
  overflow?: 'auto' | 'hidden' | 'scroll';
}

/** A page of somebody else's, in a frame below the header. */
export class EmbeddedIFrameView extends BaseView {
  override render(url = '', title?: string, { overflow = 'auto' }: FrameParameters = {}) {
    return this.renderTemplate(EmbeddedIFrameTmpl({ url, title, overflow }));
  }
}
