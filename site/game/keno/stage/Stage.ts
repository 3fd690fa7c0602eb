import type { Actor } from './Actor';
import type { Pictures } from './Pictures';

/** What is played on a stage. */
export interface Show {
  readonly scenes: Record<string, Actor>;
  /** The one that is seen now. */
  readonly scene: Actor;
  /** Goes on to that time of the page's clock, and says whether the stage has to be drawn anew. */
  advance(time: number): boolean;
}

interface StageOptions {
  canvas: HTMLCanvasElement;
  /** In units, which the window is filled with as far as it goes. */
  width: number;
  height: number;
  font: string;
  pictures: Pictures;
}

const ticksPerSecond = 24;

/** How far the middle of a capital letter or a digit lies above the line, as a part of the text's size. */
const middleOfText = 0.35;

const boxCorner = 8;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Draws a show on a canvas. */
export class Stage {
  readonly #context: CanvasRenderingContext2D;
  #scale = 0;
  #fittedWidth = 0;

  constructor(private readonly options: StageOptions) {
    const context = options.canvas.getContext('2d', { alpha: false });
    if (!context) throw new Error('There is nothing to draw on.');
    this.#context = context;
  }

  play(show: Show) {
    const draw = () => this.draw(show.scene);
    const fillWindow = () => {
      this.fit();
      // Now, and not when they come up: the first drawing of a picture takes long.
      for (const scene of Object.values(show.scenes)) this.draw(scene);
      draw();
    };
    const tick = () => {
      if (show.advance(performance.now())) draw();
    };
    tick();
    fillWindow();
    window.addEventListener('resize', fillWindow);
    setInterval(tick, 1000 / ticksPerSecond);
  }

  /** Takes as much of the window as its shape allows. The size stays while only the window's height changes. */
  fit() {
    const { canvas, width, height, pictures } = this.options;
    const { innerWidth, innerHeight, devicePixelRatio } = window;
    // A frame out of sight may have no size for a moment, and nothing could be drawn in none.
    if (!innerWidth || !innerHeight) return;
    if (innerWidth !== this.#fittedWidth) this.#scale = Math.min(innerWidth / width, innerHeight / height);
    this.#fittedWidth = innerWidth;
    const pixels = this.#scale * devicePixelRatio;
    canvas.width = width * pixels;
    canvas.height = height * pixels;
    canvas.style.width = `${width * this.#scale}px`;
    canvas.style.height = `${height * this.#scale}px`;
    pictures.scale = pixels;
  }

  draw(scene: Actor) {
    const { canvas, width, height } = this.options;
    const context = this.#context;
    context.setTransform(canvas.width / width, 0, 0, canvas.height / height, 0, 0);
    context.fillStyle = '#fff';
    context.fillRect(0, 0, width, height);
    this.#draw(scene);
  }

  #draw(actor: Actor) {
    if (!actor.visible) return;
    const context = this.#context;
    context.save();
    context.translate(actor.x, actor.y);
    context.rotate(radians(actor.rotation));
    context.scale(actor.scale, actor.scale);
    context.globalAlpha *= actor.alpha;
    const picture = actor.picture && this.options.pictures.get(actor.picture, actor.size);
    if (picture) {
      const { bitmap, width, height } = picture;
      context.drawImage(bitmap, -width / 2, -height / 2, width, height);
    }
    if (actor.box) {
      const { width, height } = actor.box;
      context.fillStyle = '#fff';
      context.beginPath();
      // Missing before Safari 16.
      if (context.roundRect) context.roundRect(0, -height / 2, width, height, boxCorner);
      else context.rect(0, -height / 2, width, height);
      context.fill();
    }
    if (actor.text) {
      context.font = `bold ${actor.textSize}px ${this.options.font}`;
      context.textAlign = actor.align;
      context.fillStyle = actor.color;
      context.fillText(actor.text, 0, actor.textSize * middleOfText);
    }
    for (const part of actor.parts) this.#draw(part);
    context.restore();
  }
}
