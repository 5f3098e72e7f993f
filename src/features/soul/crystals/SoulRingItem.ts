/*
 * Draws one place on a soul's ring and plays a short effect when its crystal changes or melts. To
 * tell a change from a mere switch to another soul, the cell remembers which soul and crystal it
 * drew last. The effect is built on first use, kept for later and disposed with the cell.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, Events, type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { yearsText } from './yearsText.ts';

/** A place on the ring of a soul. Both count from 0. */
export interface RingSlot {
  index: number;
  soulIndex: number;
  goodsInfo?: GoodsInfo;
  /** The ring has just melted. */
  isFuse: boolean;
}

const INTERVAL = 100;

/** A place on the ring with its crystal and how old that is, or what belongs there. */
export class SoulRingItem extends RingCell<RingSlot> {
  declare levelBackImg: DisplayObject;
  declare levelLab: Label;
  private effect: MeanEffect | undefined;
  /**
   * Matches no soul, so the first drawing of a cell plays no effect for a crystal that was there
   * already.
   */
  private shownSoul = -1;
  private shownId = 0;

  override initEvent(): void {
    // Redraws the look alone. Going through this class's own dataChanged would also run the check
    // for the effect.
    this.listen(GEvent.SOUL_RING_BAG_UPDATE, () => super.dataChanged());
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { goodsInfo: crystal, soulIndex, isFuse } = this.data;
    this.levelLab.text = crystal ? yearsText(crystal.year) : '';
    this.levelBackImg.visible = !!crystal;
    // New means another crystal on the same soul. If soul 2 had an empty place (id 0) and crystal
    // 57 arrives, the effect plays; if the cell turns to soul 3 and its crystal 60, it doesn't.
    const isNew = !!crystal && soulIndex === this.shownSoul && crystal.id !== this.shownId;
    // A place that is empty after melting plays it too, though no crystal has come.
    if (isNew || (!crystal && isFuse)) this.playEffect();
    this.shownSoul = soulIndex;
    this.shownId = crystal?.id ?? 0;
  }

  override dispose(): void {
    this.effect?.dispose();
    super.dispose();
  }

  protected override lookOf({ index, soulIndex, goodsInfo: crystal }: RingSlot): CellLook {
    return {
      icon: crystal ? IconManager.getGoodsIconURL(crystal.icon) : IconManager.getSoulLockBg(index + 1),
      quality: crystal?.quality ?? 1,
      dot: RedPointUtils.checkCurrSoulAndCurrSoulRingRedPoint(soulIndex, index),
    };
  }

  private playEffect(): void {
    if (!this.effect) {
      const effect = App.uiEffFactory.getUIEffect(EffectData.APERTURE_MC, INTERVAL, 1);
      Object.assign(effect, { horizontalCenter: 0, verticalCenter: 0 });
      // Taken off the cell when it ends but not disposed, so the next change can add it again and
      // play it once more.
      effect.addEventListener(Events.COMPLETE, effect.removeFromParent, effect);
      this.effect = effect;
    } else this.effect.play(1);
    this.addChild(this.effect);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulRingItem: SoulRingItem;
  }
}

registerPart('SoulRingItem', SoulRingItem);
