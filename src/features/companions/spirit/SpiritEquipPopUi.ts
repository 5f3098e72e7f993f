/*
 * Fills the skill popup for one piece of spirit equipment. The template leads to the piece's sub
 * type, and this with the player's state to its grade, from which the texts follow; `raises` hands
 * the same growth and piece to the popup.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { player } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { spiritEquip } from './growth.ts';

const growth = spiritEquip as Growth;
const partOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);

/** A piece that a spirit wears: what it gives, and the button that puts it on and raises it. */
export class SpiritEquipPopUi extends SkillPopup<UpgradeTemp> {
  /**
   * At grade 0 the note is a fixed text and `next` shows grade 1. At the top grade `next` is
   * undefined, so there is no further effect to show.
   */
  protected override textsOf(template: UpgradeTemp): SkillTexts {
    const piece = partOf(template);
    const grade = growth.grade(player.stateOf(growth), piece);
    return {
      icon: IconManager.getGoodsBigIconURL(template.cost),
      quality: template.qua,
      name: template.name ?? '',
      note: grade ? Language.getString('465', grade) : Language.getString('public010'),
      effect: givenAt(growth, piece, grade),
      next: grade < growth.top(piece) ? { effect: givenAt(growth, piece, grade + 1) } : undefined,
    };
  }

  protected override raises(template: UpgradeTemp): readonly [Growth, number] {
    return [growth, partOf(template)];
  }
}
