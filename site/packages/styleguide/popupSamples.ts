/*
 * Puts each kind of question to the person reading the guide and prints the answer. A table maps
 * names to functions that ask; its keys go to the template, and a click looks its question up by
 * name. The answer is written out as JSON, whatever its shape.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html } from 'site/js/utils/common/html';
import { ask } from 'site/js/utils/messages/ask';
import type { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { handleTargetModal } from 'site/packages/layout/home/widgets/drawBasedGames/handleTargetModal';
import { gameImage } from 'site/skin/images';
import { PopupsTmpl } from './templates/PopupsTmpl';

/** No control opens it yet. */
const offerWagers = () => {
  const control = document.createElement('button');
  // Sets the attribute `data-qb-game-name` on a button that is never put into the page.
  control.dataset.qbGameName = 'powerball';
  return handleTargetModal(control);
};

/**
 * Functions, so that nothing is asked, and no list of games or languages built, before the click.
 */
const questions: Record<string, () => Promise<unknown>> = {
  State: () =>
    ask('choice', {
      title: 'Select State',
      choices: Object.entries(common.states).map(([value, label]) => ({ value, label })),
      value: 'OH',
    }),
  // Only games that are shown on the landing page are offered.
  Game: () =>
    ask('choice', {
      title: 'Select a Game',
      choices: gameconfigmanager
        .getAllGames()
        .filter(({ showInLandingPage }) => showInLandingPage)
        .map((game) => ({
          value: game.classname,
          label: game.displayName,
          picture: html`<img class="list__picture" src="${gameImage(game)}" alt="">`,
        })),
      value: 'powerball',
    }),
  Language: () =>
    ask('choice', {
      title: 'Select Language',
      choices: mobileconfig.registrationLanguages.map(({ code, displayName }) => ({ value: code, label: displayName })),
      value: 'en_US',
    }),
  Dates: () => ask('dateRange', {}),
  'Yes or no': () =>
    ask('confirm', {
      data: { header: common.leavePage, body: 'Your plays will be lost.', confirmButtonType: 'danger' },
    }),
  'Ready-made wagers': offerWagers,
};

/** Questions to the player, to be put from the guide. */
export const popupSamples = {
  Tmpl: () => PopupsTmpl(Object.keys(questions)),
  start(page: BaseView) {
    page.$('[data-question]').on('click', async ({ currentTarget }) => {
      // A name that is not in the table gives undefined.
      const answer = await questions[currentTarget.dataset.question ?? '']?.();
      // JSON has no form for undefined, so stringify returns undefined and the fallback text
      // appears. A chosen state is printed with its quotes, as "OH".
      page.$('[data-qb-selector="answer"]').text(JSON.stringify(answer) ?? 'No answer');
    });
  },
};
