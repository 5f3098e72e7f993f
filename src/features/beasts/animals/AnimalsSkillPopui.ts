/*
 * Builds the texts of a skill popup and names what its button may raise. One place, the skill's
 * index among those of its beast, picks both the teacher's text and the teacher's stars, so these
 * orders must stay alike. Whether states is set separates another player's beast from the own one.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { givenAt } from '#core/growth/givenAt';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { AnimalsSkillVo } from './AnimalsSkillItem.ts';
import { levelAndStar, skillsOf, unlocksAt } from './beasts.ts';
import { beastSkills } from './growth.ts';

/** Who has taught the skills of a beast, in their order. */
const TEACHERS = ['beasts_pets', 'beasts_partners', 'beasts_fires', 'beasts_swords', 'beasts_gear'] as const;

/** What a skill of a beast gives. The player's own beast learns it here. */
export class AnimalsSkillPopui extends SkillPopup<AnimalsSkillVo> {
  protected override textsOf({ fatherSubType, skillSubType, star, states }: AnimalsSkillVo): SkillTexts {
    const { name = '', qua } = templateOf(beastSkills, skillSubType) ?? {};
    // An unknown skill gives -1, which ends in 0 stars and the first teacher's text.
    const place = skillsOf(fatherSubType).indexOf(skillSubType);
    // A given star of 0 is kept; only an absent one is looked up, at place 4 in the fifth part of
    // the joined text.
    const stars = star ?? (Number(App.animalsManager.getMultiNum().split('|')[place]) || 0);
    const [need, reached] = [unlocksAt(skillSubType), App.animalsManager.getUpgLv(fatherSubType)];
    return {
      icon: IconManager.getAnimalsSkillItem(skillSubType),
      quality: qua,
      name,
      effect: givenAt(beastSkills, skillSubType, 1),
      note: Language.getString(TEACHERS[place] ?? TEACHERS[0], stars),
      needs:
        states === undefined && reached < need
          ? Language.getString('beasts_opens', levelAndStar(need)[0])
          : '',
    };
  }

  /**
   * Returning undefined leaves nothing to raise on another player's beast.
   */
  protected override raises({ skillSubType, states }: AnimalsSkillVo) {
    return states === undefined ? ([beastSkills, skillSubType] as const) : undefined;
  }
}
