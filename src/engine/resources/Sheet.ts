import type { Texture } from '../display/index.ts';
import { engineLog } from '../events/index.ts';

interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the cut-out stood in the drawn picture, and how large that was. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
}

/** The description beside a sheet's picture. */
export interface SheetData {
  /** The picture, named from the folder of the description. */
  file: string;
  frames: Record<string, Frame>;
}

/** Many small pictures in one. */
export class Sheet {
  private readonly textures = new Map<string, Texture | undefined>();

  constructor(
    private readonly picture: Texture,
    private readonly frames: Record<string, Frame>,
    private readonly url: string,
  ) {}

  getTexture(name: string): Texture | undefined {
    // What is missing is remembered, too, so that the log tells it once.
    if (!this.textures.has(name)) this.textures.set(name, this.cut(name));
    return this.textures.get(name);
  }

  dispose(): void {
    for (const texture of this.textures.values()) texture?.dispose();
    this.textures.clear();
    this.picture.dispose();
  }

  private cut(name: string): Texture | undefined {
    if (!Object.hasOwn(this.frames, name)) {
      engineLog.warn(`The sheet ${this.url} has no picture "${name}".`);
      return undefined;
    }
    const { x, y, w, h, offX, offY, sourceW, sourceH } = this.frames[name];
    return this.picture.subTexture(x, y, w, h, offX, offY, sourceW, sourceH);
  }
}
