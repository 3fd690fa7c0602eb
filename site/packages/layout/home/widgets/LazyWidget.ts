import $ from 'jquery';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { frameDrawn } from 'site/js/utils/common/motion';
import { checkAppTypeAccess } from 'site/js/views/accessFilters';
import { BaseWidget } from './BaseWidget';

/** What fills the section of a widget. It may find that the section has gone while it waited. */
export interface WidgetContent {
  render(section: HTMLElement): void | Promise<void>;
}

interface LazyWidgetOptions {
  wrapperClass: string;
  load: () => Promise<WidgetContent>;
  isShown?: () => boolean;
  /** Whether the section is as high as its content before that is there; `home.css` knows the heights. */
  keepsPlace?: () => boolean;
}

/** The frame after the one that shows the page's shape has the jackpots' tiles. Their amounts may take much longer. */
const jackpotsDrawn = async () => {
  await Promise.all([gameflowconfigmanager.isLoaded(), frameDrawn()]);
  await frameDrawn();
};

/** Holds the place of a widget whose code and data come when the jackpots are on screen. */
export class LazyWidget extends BaseWidget {
  readonly #options: LazyWidgetOptions;

  constructor(options: LazyWidgetOptions) {
    super();
    this.#options = options;
  }

  override getWrapperClass() {
    return this.#options.wrapperClass;
  }

  override isShown() {
    return this.#options.isShown?.() ?? true;
  }

  override showLoading() {
    if (this.#options.keepsPlace?.() ?? true) super.showLoading();
  }

  /** Without its code or its data the section goes; the others stand. */
  override async render() {
    const { el } = this;
    try {
      await jackpotsDrawn();
      if (!el.isConnected) return;
      const content = await this.#options.load();
      if (!el.isConnected) return;
      const filled = content.render(el);
      checkAppTypeAccess($(el));
      await filled;
    } catch (reason) {
      console.log(`[LazyWidget] no ${this.getWrapperClass()}:`, (reason as Error).message);
      el.remove();
    }
  }
}
