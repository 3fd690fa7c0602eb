import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { appVersion, platform } from 'site/js/native/platform';
import { appendHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';

export interface LogMessage {
  message: string;
  time: number;
}

interface LogGroup {
  type: string;
  messages: LogMessage[];
}

const Button = (isRecording: boolean) =>
  isRecording
    ? html`<button type="button" id="stopRec" class="recorder recorder--on">STOP</button>`
    : html`<button type="button" id="record" class="recorder">REC</button>`;

/** Keeps the log in memory while the recording runs, in groups by the module that each line names first. */
class LogRecorder {
  #recording = false;
  /** None before the first recording. */
  #groups?: LogGroup[];
  #captures = false;

  /** Switched on it is empty, and waits for the button that starts it; switched off it keeps what was recorded. */
  toggle() {
    mobileconfig.debugManager = !mobileconfig.debugManager;
    if (mobileconfig.debugManager) this.clear();
    else this.render();
  }

  /** Switches it on and begins with an empty recording. */
  start() {
    mobileconfig.debugManager = true;
    this.clear();
    this.record();
  }

  /** Ends the recording and switches it off. */
  end() {
    mobileconfig.debugManager = false;
    this.stop();
  }

  /** Forgets what was recorded; a recording under way ends. */
  clear() {
    this.#groups = [];
    this.stop();
  }

  /** The button that starts or stops the recording, above every page. */
  render() {
    $('#record, #stopRec').remove();
    if (!mobileconfig.debugManager) return;
    this.#capture();
    appendHtml(document.body, Button(this.#recording));
    $('#record').on('click', () => this.record());
    $('#stopRec').on('click', () => this.stop());
  }

  record() {
    this.#recording = true;
    this.render();
  }

  stop() {
    this.#recording = false;
    this.render();
  }

  get groups(): readonly LogGroup[] | undefined {
    return this.#groups;
  }

  /** The lines of one module, oldest first. */
  messagesOf(type: string): readonly LogMessage[] {
    return this.#groups?.find((group) => group.type === type)?.messages ?? [];
  }

  /** What was recorded, as a text to send. */
  getLogs() {
    return `########### ${appVersion()}############!!!!!!!!!!${platform()}!!!!!!!!!!!!!!!!${JSON.stringify(this.#groups ?? [])}`;
  }

  #capture() {
    if (this.#captures) return;
    this.#captures = true;
    inBackground('DebugManager', import('site/skin/recorder.css'));
    const { log, error } = console;
    console.log = (...values: unknown[]) => {
      if (!this.#recording) log(...values);
      else this.#keep(...tagged(lineOf(values)));
    };
    console.error = (...values: unknown[]) => {
      if (!this.#recording) error(...values);
      else this.#keep('error', lineOf(values));
    };
  }

  #keep(type: string, message: string) {
    this.#groups ??= [];
    let group = this.#groups.find((one) => one.type === type);
    if (!group) {
      group = { type, messages: [] };
      this.#groups.push(group);
    }
    group.messages.push({ message, time: Date.now() });
  }
}

/** "[AjaxInit] done" is the line "done" of AjaxInit. */
const tagged = (line: string): [tag: string, message: string] => {
  const [, tag, message = line] = /^\[([^\]]*)\](.*)/s.exec(line) ?? [];
  return [tag || 'common', message.trim()];
};

const textOf = (value: unknown) => {
  if (value instanceof Error) return `${value}\n${value.stack}`;
  if (typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
};

/** The recording is sent around: what opens an account stays out of it. */
const withoutSecrets = (text: string) =>
  text
    .replace(/((?:token|password)\w*\\*"?\s*[:=]\s*)(\\*"(?:[^"\\]|\\.)*"|[^\s&,}]+)/gi, '$1…')
    .replace(/\b(OAuth|Bearer) [^\s"]+/g, '$1 …');

const lineOf = (values: readonly unknown[]) => withoutSecrets(values.map(textOf).join(' '));

export const DebugManager = new LogRecorder();
