/*
 * Fills the skill popup for the wheel from App.darkFive: its level, its bonus now and next, and
 * how many elements are still awaited. SkillPopup asks textsOf for the words and raises for the
 * growth behind its button.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { wheel, wheelBonus } from './growth.ts';

const QUALITY = 6;

/** The skill in the middle of the wheel: what it adds, and how far the elements are towards its next level. */
export class DarkFiveWheelPopui extends SkillPopup<number> {
  protected override textsOf(skill: number): SkillTexts {
    const { skillLv: level, allinfoDict } = App.darkFive;
    const isTop = level >= wheel.top(skill);
    // The next level asks for every element at the step of the same number. At level 2 with four
    // of five on step 3, the popup reads 'Elements at stage 3: 4/5'.
    const have = App.darkFive.getUpSkillNum(level + 1);
    const gives = (at: number) => Language.getString('dark_five_bonus', wheelBonus(at));
    return {
      icon: 'relic/yin-yang.png',
      quality: QUALITY,
      name: Language.getString('dark_five_wheel'),
      note: level ? Language.getString('public028', level) : Language.getString('public010'),
      effect: gives(Math.max(level, 1)),
      next: level && !isTop ? { effect: gives(level + 1) } : undefined,
      needs:
        isTop || have >= allinfoDict.length
          ? ''
          : Language.getString('dark_five_waits', level + 1, have, allinfoDict.length),
    };
  }

  protected override raises(skill: number): readonly [Growth, number] {
    return [wheel as Growth, skill];
  }
}
