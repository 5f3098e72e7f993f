import type { LoaderVO } from '#core/loading/LoaderVO';
import type { Texture } from '#engine';

/** What an animation of one part says of itself: for each drawn direction `size` frames, one direction after another. */
export interface SheetDescription {
  /** Where each frame lies in the picture, and how far its corner is from the point between the feet. */
  frames: { x: number; y: number; w: number; h: number; ox?: number; oy?: number }[];
  /** Pixels of the picture for one on the screen; 1 unless it is given. */
  density?: number;
  size?: number;
  /** For each drawn direction: the place among the parts, from behind to before. */
  order?: number[];
  /** Height of the head over the feet. */
  head?: number;
  /** How far a mount raises its rider. */
  seat?: number;
  /** An action that the part plays once on request. */
  otherAction?: string;
  /** An effect that goes with it. */
  effect?: PartEffect;
}

export interface PartEffect {
  res: string;
  /** Whether the parts stay visible while it plays. */
  show?: boolean;
  /** Milliseconds after which hidden parts show again. */
  time?: number;
}

/** A loaded sheet of an avatar's part. */
export class AvatarSheetVO {
  readonly ttfs: Texture[];

  constructor(
    readonly key: string,
    readonly jsonObj: SheetDescription,
    private readonly jsonLvo: LoaderVO<SheetDescription>,
    private readonly pngLvo: LoaderVO<Texture>,
  ) {
    const picture = pngLvo.data as Texture;
    this.ttfs = jsonObj.frames.map(({ x, y, w, h }) => picture.subTexture(x, y, w, h));
  }

  /** How many frames one direction has. */
  get size(): number {
    return this.jsonObj.size || this.ttfs.length;
  }

  dispose(): void {
    this.jsonLvo.dispose();
    this.pngLvo.dispose();
    this.ttfs.length = 0;
  }
}
