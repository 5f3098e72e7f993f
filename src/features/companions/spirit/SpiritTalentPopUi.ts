/*
 * Fills the skill popup for one suit with its present effect, the effect one grade higher and the
 * count of pieces that counts towards it. The texts are worked out from App.spirit on each call,
 * and the raise itself is left to the spiritSuit growth, whose gate checks the pieces.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { Color } from '#core/tables/Color';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { spiritSuit } from './growth.ts';
import { piecesOf } from './SpiritManager.ts';

const growth = spiritSuit as Growth;
const suitOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);

/** The skill of a suit, which rises once all of its pieces stand above it. */
export class SpiritTalentPopUi extends SkillPopup<UpgradeTemp> {
  protected override textsOf(template: UpgradeTemp): SkillTexts {
    const suit = suitOf(template);
    const grade = App.spirit.suitDict[suit] ?? 0;
    const effectAt = (at: number) => App.spirit.getSuitDesc(template, at, Color.B_S);
    // These two numbers fill the last places of spirit_suit_next, after the stage. A suit at grade
    // 2 with ten pieces reads "All pieces at stage 3: n/10".
    const ready = [App.spirit.getSkillNum(suit), piecesOf(template).length] as const;
    const next = {
      caption: Language.getString('spirit_suit_next', grade + 1, ...ready),
      effect: effectAt(grade + 1),
    };
    return {
      icon: IconManager.getSpiritIcon(template.tid, 'skill_'),
      quality: template.qua,
      name: template.name ?? '',
      note: grade ? Language.getString('465', grade) : Language.getString('public010'),
      effect: grade ? effectAt(grade) : '',
      next: grade < growth.top(suit) ? next : undefined,
    };
  }

  /**
   * The part handed over is the subtype, because the grades and gates of spiritSuit are looked up
   * by it and would find nothing under a tid.
   */
  protected override raises(template: UpgradeTemp): readonly [Growth, number] {
    return [growth, suitOf(template)];
  }
}
