import 'jquery';

/** What the app uses of the form-validation library. */
declare global {
  interface ValidationSettings {
    rules?: Record<string, Record<string, unknown> | string>;
    messages?: Record<string, Record<string, string> | string>;
    validClass?: string;
    errorClass?: string;
    errorElement?: string;
    ignore?: string;
    onkeyup?: false | ((this: Validator, field: HTMLInputElement) => void);
    onfocusout?: false;
    onclick?: false;
    escapeHtml?: boolean;
    errorPlacement?(error: JQuery, field: JQuery): void;
    highlight?(field: HTMLInputElement): void;
    unhighlight?(field: HTMLInputElement): void;
    submitHandler?(form: HTMLFormElement, event?: Event): void;
  }

  interface Validator {
    form(): boolean;
    element(field: string | Element): boolean;
  }

  type ValidationRule = (this: Validator, value: string, field: HTMLInputElement, parameter: any) => boolean;

  interface JQueryStatic {
    validator: {
      messages: Record<string, string | ((parameter: unknown) => string)>;
      setDefaults(settings: ValidationSettings): void;
      addMethod(name: string, rule: ValidationRule, message?: string | ((parameter: unknown) => string)): void;
      format(text: string): (parameter: unknown) => string;
    };
  }

  interface JQuery {
    validate(settings?: ValidationSettings): Validator;
    valid(): boolean;
  }
}
