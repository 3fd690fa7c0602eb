import { html } from 'site/js/utils/common/html';
import type { VoiceCommand } from '../VoiceCommandsManager';

/** Without commands while they are on their way. */
export const VoiceCommandsManagerTmpl = (commands?: readonly VoiceCommand[]) => html`
  <div class="page">
    <h1 class="page__title">Voice Commands Manager</h1>
    <p>You can add and/or modify voice commands</p>
    ${
      commands
        ? html`
          <ul class="list">
            ${commands.map(
              ({ id, title }) => html`
                <li>
                  <div class="list__row">
                    <span class="list__main">${title}</span>
                    <button type="button" class="btn btn--light btn--small" data-qb-selector="enableBtn" data-qb-id="${id}" aria-label="Set shortcut: ${title}">Set shortcut</button>
                  </div>
                </li>`,
            )}
          </ul>`
        : html`<span class="skeleton skeleton--card" aria-busy="true"></span>`
    }
  </div>`;
