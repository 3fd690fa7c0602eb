import { BaseModel } from 'site/js/models/BaseModel';

/** The newest version of the app, and what a player with an older one is to do. */
export class UpdateVersionModel extends BaseModel<{ version?: string; appUrl?: string; action?: string }> {}
