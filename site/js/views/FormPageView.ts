import type { Markup } from 'site/js/utils/common/html';
import { type FormOptions, FormWidget } from 'site/js/widgets/FormWidget';
import { BaseView } from './BaseView';

/** A page that is a form. */
export abstract class FormPageView extends BaseView {
  protected form!: FormWidget;

  abstract getTemplate(): Markup;
  abstract formOptions(): Omit<FormOptions, 'send' | 'onFailure'>;
  /** Puts in what is known already. */
  fill?(): void;
  /** Sends what was entered, and leads on. Waits by `during`, so that it leads nobody on who has left. */
  abstract send(): Promise<unknown>;

  onFailure(error: unknown) {
    this.showError(error);
  }

  override render(): this {
    this.renderTemplate(this.getTemplate());
    this.fill?.();
    this.form = new FormWidget(this.$('form'), {
      ...this.formOptions(),
      send: () => this.during(this.send()),
      onFailure: (error) => this.onFailure(error),
    });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    // The page stays in memory until its next visit.
    this.$('[type="password"]').val('');
  }
}
