/*
 * Supplies the shared skill popup with the texts, icon and quality of one animal, which is given
 * by its id.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { mythicalAnimals } from './growth.ts';

/** What an animal does in a fight. */
export class MythicalSkillPopui extends SkillPopup<number> {
  protected override textsOf(animal: number): SkillTexts {
    // Both are text keys. The '<br>' below replaces the {} in the second text and so breaks the
    // line there.
    const [name, desc] = App.ma.getAniSkillDesc(animal);
    return {
      icon: IconManager.getMaSkill(animal),
      quality: templateOf(mythicalAnimals, animal)?.qua,
      name: Language.getString(name),
      effect: Language.getString(desc, '<br>'),
    };
  }
}
