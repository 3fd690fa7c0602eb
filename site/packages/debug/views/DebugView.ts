import { DebugManager } from 'site/js/debugManager/DebugManager';
import { DebugTmpl } from '../templates/DebugTmpl';
import { DebugPageView } from './DebugPageView';

/** The way to all tools. */
export class DebugView extends DebugPageView {
  override events() {
    return { 'change [name="recorder"]': this.toggleRecordConsoleLogs };
  }

  override getTemplate() {
    return DebugTmpl(new Date());
  }

  /** The switch is drawn off whatever the recorder does: each change turns that round. */
  toggleRecordConsoleLogs() {
    DebugManager.toggle();
  }
}
