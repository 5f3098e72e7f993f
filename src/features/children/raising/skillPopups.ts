import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { BigSkillPTipVo } from '#widgets/tips/TipManager';
import { skillTexts, talentTexts } from './skillTexts.ts';

/** What a skill of a child does, whoever the child is. */
export class ChildSkillPop extends SkillPopup<number> {
  protected override textsOf(skill: number): SkillTexts | undefined {
    return skillTexts(skill);
  }
}

/** The talent of a child, by the child's template. */
export class ChildTalentPop extends SkillPopup<number> {
  protected override textsOf(child: number): SkillTexts | undefined {
    return talentTexts(child);
  }
}

/** The same for cells that hand over a record. */
export class ChildTipPopUI extends SkillPopup<BigSkillPTipVo> {
  protected override textsOf({ tid = 0 }: BigSkillPTipVo): SkillTexts | undefined {
    return talentTexts(tid);
  }
}
