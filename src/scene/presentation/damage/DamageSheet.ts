import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { LoaderConst } from '#core/tables/LoaderConst';
import { PathConst } from '#core/tables/PathConst';
import type { Texture } from '#engine';

interface Description {
  /** By character, or by word. */
  frames: Record<string, { x: number; y: number; w: number; h: number }>;
  /** How many pixels of the outlines two neighbours share. */
  overlap?: number;
  /** Pixels of the picture for one of the screen. */
  density?: number;
}

/** The characters and words of one style, as pictures. They stay for the whole run. */
export class DamageSheet {
  overlap = 0;
  density = 1;
  private readonly pictures = new Map<string, Texture>();
  private isLoading = false;

  constructor(private readonly name: string) {
    this.load();
  }

  /** What could not be had at first is asked for again: the connection may be back. */
  get(character: string): Texture | undefined {
    if (!this.pictures.size && !this.isLoading) this.load();
    return this.pictures.get(character);
  }

  private load(): void {
    this.isLoading = true;
    const address = ComConst.RES_URL + PathConst.PATH_DAMAGE + this.name;
    LoaderManager.load<Description, void>(
      address + FileConst.json,
      ({ data }) => {
        if (data?.frames)
          LoaderManager.load(address + FileConst.png, this.cut, this, LoaderConst.PRIORITY_HIGHT, data);
        else this.isLoading = false;
      },
      this,
      LoaderConst.PRIORITY_HIGHT,
    );
  }

  private cut({ data: picture, args }: LoaderVO<Texture, Description>): void {
    this.isLoading = false;
    if (!picture || !args) return;
    this.density = args.density ?? 1;
    this.overlap = (args.overlap ?? 0) / this.density;
    for (const [name, { x, y, w, h }] of Object.entries(args.frames))
      this.pictures.set(name, picture.subTexture(x, y, w, h));
  }
}
