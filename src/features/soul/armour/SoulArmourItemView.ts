/*
 * Shows one armour part in a ring cell, for either of its two grades. The way in the cell's data
 * picks the growth from which grade, quality, lock and dot are all read, so one view serves both.
 * Armour and goods events run the same refresh as new data does.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { armourEvolution, armourParts } from '../core/growth/armour.ts';
import { pictureOf } from './armour.ts';

const ways = {
  advance: { growth: armourParts, text: 'soularmour15' },
  evolve: { growth: armourEvolution, text: 'soularmour15' },
} as const;

/** A part of the armour, and which of its two grades the cell is about. */
export interface ArmourPart {
  part: number;
  way: keyof typeof ways;
}

/** A part of the souls' armour with its grade on a plate. */
export class SoulArmourItemView extends RingCell<ArmourPart> {
  declare levelBackImg: DisplayObject;
  declare levelLab: Label;

  override initEvent(): void {
    this.listen([GEvent.SOUL_ARMOU_ADVANCED, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  /**
   * Events can call this before the cell is built or has data, so the plate is left alone until
   * both are there.
   */
  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { growth, text } = ways[this.data.way];
    const grade = growth.grade(App.soul, this.data.part);
    this.levelLab.text = Language.getString(text, grade);
    // At grade 0 the plate's background is hidden, while the label still gets its text.
    this.levelBackImg.visible = grade > 0;
  }

  /**
   * A part at grade 0 counts as locked. Without a template the quality stays undefined.
   */
  protected override lookOf({ part, way }: ArmourPart): CellLook {
    const { growth } = ways[way];
    return {
      icon: pictureOf(part),
      quality: templateOf(growth, part)?.qua,
      locked: !growth.grade(App.soul, part),
      dot: canRaise(growth, part),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulArmourItemView: SoulArmourItemView;
  }
}

registerPart('SoulArmourItemView', SoulArmourItemView);
