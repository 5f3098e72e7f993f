import type { LoaderVO } from '#core/loading/LoaderVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConst } from '#core/tables/GConst';
import type { Texture } from '#engine';
import { AvatarHelp, type Direction } from '#widgets/figure/AvatarHelp';
import { EffectItemVO } from './EffectItemVO.ts';
import { EffectSheetVO } from './EffectSheetVO.ts';

/** Where a frame lies in the picture, and its corner as seen from the effect's point. */
interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  ox?: number;
  oy?: number;
}

/** The settings of an item, with the numbers of its frames. */
type ItemDescription = Partial<Omit<EffectItemVO, 'ttfs' | 'length' | 'left' | 'top'>> & { frames: number[] };

/** The file beside the picture. */
export interface EffectDescription {
  frames: Frame[];
  /** The items of each drawn direction. */
  directions: Record<number, ItemDescription[]>;
  ftime?: number;
  shootSpeed?: number;
}

/** A loaded effect sheet. */
export class EffectSheetData {
  /** By `GConst.EFF` and the direction. */
  $eff: Record<string, EffectSheetVO> = {};
  /** Milliseconds a frame; 0 leaves it to the player. */
  readonly ftime: number;
  /** Pixels that a shot flies in a frame of its flight. */
  readonly shootSpeed?: number;

  constructor(
    public key: string,
    public jsonObj: EffectDescription | null,
    private jsonLvo: LoaderVO<EffectDescription> | null,
    private pngLvo: LoaderVO<Texture> | null,
  ) {
    this.ftime = jsonObj?.ftime ?? 0;
    this.shootSpeed = jsonObj?.shootSpeed;
    const picture = pngLvo?.data;
    if (!jsonObj || !picture) return;
    for (const [direction, items] of Object.entries(jsonObj.directions)) {
      this.$eff[GConst.EFF + direction] = new EffectSheetVO(
        items.map((item) => cutItem(item, jsonObj.frames, picture)),
      );
    }
  }

  /** The direction's own look, that of its right twin turned over, or the one that looks down. */
  getBySkillByDir(direction: Direction): EffectSheetVO | undefined {
    const own = this.$eff[GConst.EFF + direction];
    if (own) return own;
    const twin = AvatarHelp.direction2res(direction);
    const mirrored = twin === direction ? undefined : this.$eff[GConst.EFF + twin]?.mirrored();
    return mirrored ?? this.$eff[GConst.EFF + AvatarConsts.B_B];
  }

  recycle(): void {
    this.key = '';
    this.jsonObj = null;
    this.$eff = {};
    this.jsonLvo?.dispose();
    this.pngLvo?.dispose();
    this.jsonLvo = this.pngLvo = null;
  }

  dispose(): void {
    this.recycle();
  }
}

/** All frames of an item get one common box, so that its picture never has to move. */
function cutItem(
  { frames: numbers, ...settings }: ItemDescription,
  all: readonly Frame[],
  picture: Texture,
): EffectItemVO {
  const frames = numbers.map((number) => all[number]);
  const left = Math.min(...frames.map(({ ox = 0 }) => ox));
  const top = Math.min(...frames.map(({ oy = 0 }) => oy));
  const width = Math.max(...frames.map(({ ox = 0, w }) => ox + w)) - left;
  const height = Math.max(...frames.map(({ oy = 0, h }) => oy + h)) - top;
  const ttfs = frames.map(({ x, y, w, h, ox = 0, oy = 0 }) =>
    picture.subTexture(x, y, w, h, ox - left, oy - top, width, height),
  );
  const item = Object.assign(new EffectItemVO(), settings, { ttfs, left, top });
  if (item.anchorCenter) Object.assign(item, { left: -width / 2, top: -height / 2 });
  return item;
}
