import { html } from 'site/js/utils/common/html';
import { type BallsConfig, BallsSubView } from './BallsSubView';

/** The balls of Lotto, whose second group is a play of its own: two lines, of which one is being filled. */
export class LottoBallsSubView extends BallsSubView {
  constructor(
    config: BallsConfig,
    rowClass?: string,
    /** Of the lines, when there are two. */
    readonly labels: readonly string[] = [],
  ) {
    super(config, rowClass);
    for (const [index, label] of labels.entries()) this.$('.balls__label').eq(index).text(label);
    this.showActiveSet(false);
  }

  protected override slots() {
    const [first, second] = this.config.numbers;
    if (!first || !second?.numBalls) return super.slots();
    return html`
      ${[first, second].map(
        (set, index) => html`
          <div class="balls__line ${index === 1 && 'nextRow'}">
            <b class="balls__label"></b>${this.group({ numBalls: set.numBalls })}
          </div>`,
      )}`;
  }

  showActiveSet(isSecond: boolean) {
    this.$('.balls__line').each((index, line) => {
      line.classList.toggle('is-inactive', index !== Number(isSecond));
    });
  }
}
