import { BaseModel } from 'site/js/models/BaseModel';

/** What the lottery publishes of the app's newest version. */
export interface VersionDocument {
  version: string;
  /** The package to install, or the page to open. */
  appUrl: string;
  /** "REQUIRED_" or "OPTIONAL_", then "DOWNLOAD_AND_INSTALL" or "OPEN_WEBPAGE". */
  action: string;
}

export class UpdateVersionModel extends BaseModel<VersionDocument> {
  override defaults(): VersionDocument {
    return { version: '', appUrl: '', action: 'REQUIRED_OPEN_WEBPAGE' };
  }
}
