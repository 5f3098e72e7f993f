/*
 * Fills the skill popup for one waking skill from its template, its skin's name and the player's
 * advance count.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { WAKE_QUALITY, type WakeSkill } from './wakeSkills.ts';

/** What a skill does that wakes as a companion advances, and the advance that it still waits for. */
export class ImmorWakeSkillPopui extends SkillPopup<WakeSkill> {
  /**
   * Without a template for this skill there are no texts at all, while a missing skin only leaves
   * its name empty.
   */
  protected override textsOf({ subType, sonType, grade }: WakeSkill): SkillTexts | undefined {
    const skill = App.imm.getWaketemp(subType, sonType, grade);
    const skin = App.imm.getImmInfoByType(subType)?.stempDict[sonType];
    if (!skill) return undefined;
    const isAwake = App.imm.getWakeGrade(subType, sonType) >= grade;
    // `p3` counts tenths of a percent, so 5 reads as 0.5. `needs` stays empty once the skill is
    // awake.
    return {
      icon: IconManager.getWakeSkill(grade),
      quality: WAKE_QUALITY,
      name: skill.name ?? '',
      caption: Language.getString('immstar2'),
      effect: Language.getString('immwake2', skin?.name ?? '', Number(skill.p3) / 10),
      needs: isAwake ? '' : Language.getString('immwake1', grade),
    };
  }
}
