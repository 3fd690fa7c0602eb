import 'jquery';

/** What the app uses of the form-validation library. */
declare global {
  interface ValidationSettings {
    rules?: Record<string, Record<string, unknown> | string>;
    messages?: Record<string, Record<string, string> | string>;
    /** Names of fields, between blanks, that report one failure between them. */
    groups?: Record<string, string>;
    validClass?: string;
    errorClass?: string;
    errorElement?: string;
    ignore?: string;
    onsubmit?: false;
    onkeyup?: false;
    onclick?: false;
    onfocusout?(this: Validator, field: HTMLInputElement): void;
    escapeHtml?: boolean;
    normalizer?(this: HTMLInputElement, value: string): string;
    errorPlacement?(error: JQuery, field: JQuery): void;
    highlight?(this: Validator, field: HTMLInputElement): void;
    /** Without a `validClass` the field is put back to how it looked before any check. */
    unhighlight?(this: Validator, field: HTMLInputElement, errorClass: string, validClass: string): void;
  }

  interface Validator {
    /** What the last check found, in the order of the fields. */
    errorList: { element: HTMLInputElement; message: string }[];
    /** Fields that have failed before, with their texts. */
    submitted: Record<string, string>;
    /** The group of a field, by its name. */
    groups: Record<string, string | undefined>;
    form(): boolean;
    /** As `form`, but shows nothing. */
    checkForm(): boolean;
    element(field: string | Element): boolean;
    /** Forgets what was found, and takes its texts and marks off the fields; their values stay. */
    resetForm(): void;
    findByName(name: string): JQuery<HTMLInputElement>;
  }

  type ValidationRule = (this: Validator, value: string, field: HTMLInputElement, parameter: any) => boolean;

  interface JQueryStatic {
    validator: {
      defaults: Required<Pick<ValidationSettings, 'onfocusout'>>;
      messages: Record<string, string | ((parameter: unknown) => string)>;
      setDefaults(settings: ValidationSettings): void;
      addMethod(name: string, rule: ValidationRule, message?: string | ((parameter: unknown) => string)): void;
      format(text: string): (parameter: unknown) => string;
    };
  }

  interface JQuery {
    validate(settings?: ValidationSettings): Validator;
    rules(): Record<string, unknown>;
    rules(command: 'add', rules: Record<string, unknown>): void;
    valid(): boolean;
  }
}
