import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import type { BannerContent } from 'site/packages/cms/templates/BannerContentTemplate';

interface BannerOptions {
  el: HTMLElement;
  contentModel: BannerContent;
  template: (content: BannerContent) => Markup;
}

/** Draws a banner document into its place; the page that shows it binds its link and its close mark. */
class BannerContentWidget {
  readonly #options: BannerOptions;

  constructor(options: BannerOptions) {
    this.#options = options;
  }

  render() {
    const { el, contentModel, template } = this.#options;
    setHtml(el, template(contentModel));
    return this;
  }
}

const TypeEnum = { BANNER_CONTENT: 1 } as const;

/** Widgets for content documents, by the kind of document. */
export const dynamiccontentwidgetfactory = {
  TypeEnum,
  create: (type: number, options: BannerOptions) =>
    type === TypeEnum.BANNER_CONTENT ? new BannerContentWidget(options) : undefined,
};
