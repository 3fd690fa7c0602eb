interface Picture {
  bitmap: HTMLCanvasElement;
  width: number;
  height: number;
}

const load = async (address: string) => {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
};

/** Pictures of a stage by their names. Each is drawn into a bitmap once: drawing the SVG on every tick takes too long. */
export class Pictures {
  readonly #images = new Map<string, HTMLImageElement>();
  #bitmaps = new Map<string, Picture>();
  #scale = 1;

  /** Those that cannot be loaded are missing on the stage, nothing more. */
  async load(addresses: Record<string, string>) {
    await Promise.all(
      Object.entries(addresses).map(async ([path, address]) => {
        const name = path.replace(/^.*\/|\.\w+$/g, '');
        try {
          this.#images.set(name, await load(address));
        } catch (error) {
          console.error(`[Pictures] ${name} cannot be loaded`, error);
        }
      }),
    );
  }

  /** Pixels for one unit of the stage. */
  set scale(scale: number) {
    this.#scale = scale;
    this.#bitmaps = new Map();
  }

  /** Width and height are in units. */
  get(name: string, size: number): Picture | undefined {
    const key = `${name} ${size}`;
    const known = this.#bitmaps.get(key);
    const image = this.#images.get(name);
    if (known || !image) return known;
    const width = image.naturalWidth * size;
    const height = image.naturalHeight * size;
    const bitmap = document.createElement('canvas');
    bitmap.width = Math.ceil(width * this.#scale);
    bitmap.height = Math.ceil(height * this.#scale);
    bitmap.getContext('2d')?.drawImage(image, 0, 0, bitmap.width, bitmap.height);
    const picture = { bitmap, width, height };
    this.#bitmaps.set(key, picture);
    return picture;
  }
}
