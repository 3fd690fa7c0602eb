import $ from 'jquery';
import { elementFrom, setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { checkAppTypeAccess } from 'site/js/views/accessFilters';
import { WidgetLoaderTmpl } from '../templates/WidgetLoaderTmpl';

/** A section of the home page. One object for the app's life, started anew at each visit; it fills its section in its own time. */
export abstract class BaseWidget {
  el: HTMLElement = document.createElement('section');

  /** Fills the section, at once or when its data has come. */
  abstract render(): void | Promise<void>;
  abstract getWrapperClass(): string;

  /** Whether it has a section now, for this player and this way of selling. */
  isShown() {
    return true;
  }

  /** Puts the section at its place and starts to fill it. A widget whose data fails deals with that itself. */
  renderContent(index: number, container: Element) {
    this.createEl(index, container);
    this.showLoading();
    const drawn = this.render();
    checkAppTypeAccess($(this.el));
    return drawn;
  }

  createEl(index: number, container: Element) {
    this.el = elementFrom(
      html`<section id="widget-container-${index}" class="base-widget ${this.getWrapperClass()}"></section>`,
    );
    container.append(this.el);
  }

  showLoading() {
    setHtml(this.el, this.getLoader());
  }

  /** The shape of what is to come. */
  getLoader(): Markup {
    return WidgetLoaderTmpl();
  }
}
