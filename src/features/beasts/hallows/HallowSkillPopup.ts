/*
 * Builds the texts of a skill popup from the template, the level held and the progress of the
 * lights. The description comes from App.hallows as one string, effect and story parted by "|",
 * and is asked for twice: for the present level and for the one after it.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { hallowSkills } from './growth.ts';

/** What a hallow teaches, which rises with its lights. */
export class HallowSkillPopup extends SkillPopup<number> {
  protected override textsOf(skill: number): SkillTexts | undefined {
    const template = templateOf(hallowSkills, skill);
    if (!template) return undefined;
    const level = App.hallows.getSkillLevel(skill);
    // One that sleeps says what it will give first.
    const [gives, story] = App.hallows
      .getArtifactSkillDesc(template, Math.max(level, 1), Color.DQ1_S)
      .split('|');
    // The story is dropped here. At level 0 this equals the effect above, since both describe
    // level 1, so next is left out then, as it is at the top.
    const [givesNext] = App.hallows.getArtifactSkillDesc(template, level + 1, Color.DQ1_S).split('|');
    // Without progress, all is true and no need is named. At level 2 with 3 of 4 lights ready, the
    // need is filled with 3, 3 and 4.
    const { have, need, all } = hallowSkills.progress(skill) ?? { have: 0, need: 0, all: true };
    return {
      icon: IconManager.getHallow(template.tid),
      quality: template.qua,
      name: template.name ?? '',
      note: Language.getString('public028', level),
      effect: `${gives}<br>${story}`,
      next: level && level < hallowSkills.top(skill) ? { effect: givesNext } : undefined,
      needs: all ? '' : Language.getString('hallows_brighter', level + 1, have, need),
    };
  }

  protected override raises(skill: number) {
    return [hallowSkills, skill] as const;
  }
}
