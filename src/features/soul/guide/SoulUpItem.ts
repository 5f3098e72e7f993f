/*
 * Draws one line in the list of SoulUpView: a cell with icon and dot, and the level on top. The
 * data is just the number of the line; levels come from App.soul at each redraw, so an event
 * merely has to call dataChanged again.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { soulUps } from '../core/growth/guides.ts';

/** A line in which a guide rises with the souls. */
export class SoulUpItem extends RingCell<number> {
  declare levelBackImg: DisplayObject;
  declare levelLab: Label;

  override initEvent(): void {
    // Goods matter as well as levels, because the dot depends on whether the next rise can be
    // paid.
    this.listen([GEvent.SOULUP_UPDATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    super.dataChanged();
    // A line of 0 counts as no data, so the level keeps its last state.
    if (!this.initFinish || !this.data) return;
    const level = App.soul.getSoulUpLv(this.data);
    this.levelLab.text = Language.getString('465', level);
    // At level 0 the badge goes and lookOf shows the lock; from level 1 on it is the other way
    // round.
    this.levelBackImg.visible = level > 0;
  }

  protected override lookOf(line: number): CellLook {
    return {
      icon: IconManager.getSoulUpIcon(line),
      quality: templateOf(soulUps, line)?.qua,
      locked: !App.soul.getSoulUpLv(line),
      dot: RedPointUtils.checkSoulUpOneRedPoint(line),
    };
  }
}

/**
 * Makes the name known to the type checker as a kind of part.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulUpItem: SoulUpItem;
  }
}

// Runs on import, which is why SoulUpView imports the module for its effect alone. The skin asks
// for the renderer by this name.
registerPart('SoulUpItem', SoulUpItem);
