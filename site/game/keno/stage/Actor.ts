/** What stands on a stage. Places and sizes are in the stage's units; texts and pictures are centred on their place. */
export class Actor {
  x = 0;
  y = 0;
  scale = 1;
  /** Degrees, clockwise. */
  rotation = 0;
  alpha = 1;
  visible = true;

  picture?: string;
  /** How large the picture is drawn. Unlike `scale` it does not change, so that the picture stays sharp. */
  size = 1;

  /** A light box behind the text, which grows from its left edge. */
  box?: { width: number; height: number };

  text = '';
  textSize = 0;
  align: CanvasTextAlign = 'center';
  color = '#fff';

  /** Drawn upon it, the last one on top. */
  parts: Actor[] = [];

  constructor(settings: Partial<Actor>) {
    Object.assign(this, settings);
  }

  /** Brings parts to the top, the last one highest. */
  raise(...raised: Actor[]) {
    this.parts = [...this.parts.filter((part) => !raised.includes(part)), ...raised];
  }
}
