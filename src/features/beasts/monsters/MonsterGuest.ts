/*
 * Draws one guest of a list from its goods template and lets it hop in. Loading the module also
 * registers the class as the part 'MonsterGuest', so a page that uses the part by name has to
 * import this module even if it needs nothing else from it.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { Ease, type Label, motion, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** Somebody who has come to the door, or something that was left there. */
export interface Guest extends Amount {
  /** The player hasn't met him before. */
  isNew: boolean;
}

const HOP = { from: { y: 46, scale: 0.5, alpha: 0 }, pace: { ms: 320, ease: Ease.backOut } };

export class MonsterGuest extends BaseItemRenderer<Guest> {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare countLab: Label;
  declare newLab: Label;

  protected override draw({ tid, count, isNew }: Guest): void {
    // Goods without a template still get drawn, with an empty name and the colour of quality 1.
    const { name = '', qua = 1 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    this.subjectView.relic = IconManager.getGoodsBigIconURL(tid);
    this.nameLab.text = name;
    this.nameLab.textColor = GoodsQuality.getColorByQuality(qua);
    // A single one goes without a number; three show ×3.
    this.countLab.text = count > 1 ? `×${count}` : '';
    showPart(this.newLab, isNew);
    motion.come(this, HOP.from, HOP.pace);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MonsterGuest: MonsterGuest;
  }
}

registerPart('MonsterGuest', MonsterGuest);
