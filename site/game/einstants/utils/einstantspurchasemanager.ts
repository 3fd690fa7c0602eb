import type { EinstantsPurchaseManager } from '../EinstantsPurchaseManager';
import { EinstantsSynchronousPurchaseManager } from './EinstantsSynchronousPurchaseManager';

/** How instant games are bought in this deployment. */
export const einstantspurchasemanager: EinstantsPurchaseManager = EinstantsSynchronousPurchaseManager;
