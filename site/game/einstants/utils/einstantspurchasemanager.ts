import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantsPurchaseManager } from '../EinstantsPurchaseManager';
import { EinstantsShoppingCartPurchaseManager } from './EinstantsShoppingCartPurchaseManager';
import { EinstantsSynchronousPurchaseManager } from './EinstantsSynchronousPurchaseManager';

/** How instant games are bought in this deployment. */
export const einstantspurchasemanager: EinstantsPurchaseManager = mobileconfig.venuo
  ? EinstantsShoppingCartPurchaseManager
  : EinstantsSynchronousPurchaseManager;
