import { WayOnTmpl } from 'site/game/flows/wizard/templates/WayOnTmpl';

/** What the wizard ends with. */
export const SavingTmpl = () => WayOnTmpl({ selector: 'saveFavChanges', text: 'Apply Changes' });
