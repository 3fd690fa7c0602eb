import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** What a ball shows; nothing on an empty one. */
export type BallFace = number | string | Markup;

/** Balls of one kind that stand side by side. */
export interface BallGroup {
  numBalls: number;
  /** The game's `classname` for balls in its colours. */
  class?: string;
}

export interface BallRow {
  primary: readonly BallFace[];
  secondary?: readonly BallFace[];
  /** The game whose colours the secondary balls have. */
  classname?: string;
  /** Style classes of the row: "balls--sm". */
  rowClass?: string;
  /** What stands behind the primary and behind the secondary numbers. */
  marks?: readonly [Markup | false, Markup | false];
}

export const BallTmpl = (face: BallFace, groupClass?: string) => html`
  <span class="balls__slot"><i class="ball ${groupClass && `ball--secondary game--${groupClass}`}" data-ball>${[face]}</i></span>`;

/** The numbers of a play as balls, for pages that only show them. */
export const BallRowTmpl = ({
  primary,
  secondary = [],
  classname = '',
  rowClass = '',
  marks = [false, false],
}: BallRow) => {
  const names: Record<string, string | undefined> = common.ariaLabel.secondaryNumber;
  const name = names[classname];
  return html`
    <span class="balls ${rowClass}">
      ${primary.map((face) => BallTmpl(face))}
      ${marks[0]}
      ${secondary.map((face) => html`${name ? html`<span class="sr-only">${name}</span>` : null}${BallTmpl(face, classname)}`)}
      ${marks[1]}
    </span>`;
};
