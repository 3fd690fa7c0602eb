/** A tab of a tabbed page; pages extend it by what theirs show. */
export class Tab {
  readonly tabId: string;
  /** May hold a line break. */
  readonly tabTitle: string;
  /** Names of the registration levels that see it, with blanks between them. */
  readonly level: string;
  selected = false;

  constructor({ id, title, level = '' }: { id: string; title: string; level?: string }) {
    this.tabId = id;
    this.tabTitle = title;
    this.level = level;
  }
}
