import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { EffectData } from '#core/tables/EffectData';
import { later } from '#core/time/later';
import { Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { MovieEffect } from '#widgets/base/MovieEffect';

/** Somebody gave roses to somebody, of which all hear. */
export interface RoseGift {
  uid: number | string;
  /** The name of whoever got them. */
  accept: string;
  count: number;
  /** 2 for a great bouquet. */
  type?: number;
}

const GREAT = 2;
const FRAME_MS = 100;
/** Its picture may never come. */
const PATIENCE_MS = 8000;
/** Of a small burst, and of a great one. */
const SIZES = [1.2, 1.5];

/** Roses that burst over whatever is on the screen, and take no touches. */
export class CharmRankEffect extends BaseUI {
  constructor() {
    super('CharmRankEffect');
    this.horizontalCenter = this.verticalCenter = 0;
    this.touchEnabled = this.touchChildren = false;
  }

  show({ type }: RoseGift): void {
    const isGreat = type === GREAT;
    const movie = this.addChild(GObj.create(MovieEffect));
    movie.scaleX = movie.scaleY = SIZES[isGreat ? 1 : 0];
    movie.addEventListener(Events.COMPLETE, () => GObj.disposeObject(this));
    later(this, PATIENCE_MS, () => GObj.disposeObject(this));
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
    movie.play(isGreat ? EffectData.CHARM_GAOJI : EffectData.CHARM_PUTONG, FRAME_MS, 1);
  }
}
