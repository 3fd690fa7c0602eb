import { html } from 'site/js/utils/common/html';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { GroupPlayUtils } from '../../utils/GroupPlayUtils';

/** What the steps that build a group's wager want of the header. */
export const groupPanels = (): PanelSettings => ({
  title: html`${GroupPlayUtils.getGroupPlayModel().get('name')}`,
  headerFlowCancel: GroupPlayUtils.cancelWizardFlow,
  hideShoppingCartButton: true,
  hideHeaderPlayslipHolderButton: true,
  hideUserbar: true,
});
