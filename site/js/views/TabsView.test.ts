/*
 * Checks a page with tabs, and a widget with tabs, by the strip that the player sees and the text
 * that goes with the chosen tab. The page keeps its choice across visits until it is reset.
 */
import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { Tab } from 'site/js/utils/tabs/Tab';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { signIn } from 'tests/player';
import { expect, it } from 'vitest';
import { TabsView } from './TabsView';

class HistoryView extends TabsView {
  /**
   * Makes new tabs at each reading, and `resetTabs` reads it again, so no selection is carried
   * over a reset or from one page to another.
   */
  get InitConfig() {
    const Tabs = [
      new Tab({ id: 'plays', title: 'Plays' }),
      new Tab({ id: 'orders', title: 'Orders', level: 'light full' }),
      new Tab({ id: 'club', title: 'Club', level: 'full' }),
    ];
    return { TabsPane: { Tabs }, Template: () => html`<p></p>` };
  }
  renderItems() {
    this.$('p').text(`All ${this.getActiveTab()?.tabTitle}`);
  }
}

/**
 * Writes the strip as text with a star after the selected tab, such as "Plays* Orders Club"; it is
 * empty when no strip is in the document.
 */
const strip = () =>
  $('[role=tab]')
    .toArray()
    .map((tab) => `${tab.textContent}${tab.ariaSelected === 'true' ? '*' : ''}`)
    .join(' ');
const tap = (name: string) => $(`[role=tab]:contains(${name})`).trigger('click');

it('shows the chosen tab until the page is left, and the default one when it is reset', async () => {
  const page = new HistoryView();
  await page.handlePageChange();
  expect([strip(), $('p').text()]).toEqual(['Plays* Orders Club', 'All Plays']);
  tap('Orders');
  expect([strip(), $('p').text()]).toEqual(['Plays Orders* Club', 'All Orders']);
  // No tab has this id, so the page is drawn again with Orders still chosen.
  await page.handlePageChange('nothing');
  expect(strip()).toBe('Plays Orders* Club');

  page.onViewRemove();
  expect(strip()).toBe('');
  // Leaving removes the strip but not the selection; this puts it back to Plays, before "club" is
  // chosen for the next visit.
  page.resetTabs();
  await page.handlePageChange('club');
  expect([strip(), $('p').text()]).toEqual(['Plays Orders Club*', 'All Club']);
});

it("leaves out the tabs that are not for the player's level", async () => {
  signIn({ registrationLevelName: 'light' });
  await new HistoryView().handlePageChange();
  // Orders lists "light" among its levels and Plays names none, so both stay; Club asks for "full"
  // and goes.
  expect(strip()).toBe('Plays* Orders');
});

it('fills a widget for the tab that was tapped last', () => {
  const tab = (name: string) => ({
    name,
    // A method, not an arrow function, since the widget hands itself over as `this`.
    callback(this: TabWidget) {
      this.container.text(`All ${name}`);
    },
  });
  // The number is an index from zero, so 1 starts with Prizes.
  const widget = new TabWidget(['Odds', 'Prizes', 'Rules'].map(tab)).render(1);
  $('#pageContent').append(widget.el);
  expect([strip(), widget.container.text()]).toEqual(['Odds Prizes* Rules', 'All Prizes']);
  tap('Rules');
  expect([strip(), widget.container.text()]).toEqual(['Odds Prizes Rules*', 'All Rules']);
});
