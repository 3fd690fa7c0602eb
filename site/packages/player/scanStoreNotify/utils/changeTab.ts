import type { ViewEvent } from 'site/js/views/CommonBaseView';

/** Shows what belongs to the tapped tab, on every ticket that stands inside the element. */
export const changeTab = (root: JQuery, { currentTarget }: ViewEvent) => {
  const { qbTab } = currentTarget.dataset;
  for (const tab of root.find('[role="tab"]')) tab.ariaSelected = String(tab.dataset.qbTab === qbTab);
  for (const panel of root.find('[role="tabpanel"]')) panel.hidden = panel.dataset.qbTab !== qbTab;
};
