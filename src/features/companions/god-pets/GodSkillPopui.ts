/*
 * Builds the texts of the skill popup from a god pet's template and tells the popup which growth
 * it raises. Both methods find the skill through `skillOfGod`, so the skill on show is also the
 * one that is raised.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { headroom } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { godPetSkills, needsOf } from '../core/growth/godPets.ts';
import { skillOfGod, WORKERS_NEEDED } from './gods.ts';

/** The skill of a god pet, which its stars raise. It works while enough pets do. */
export class GodSkillPopui extends SkillPopup<UpgradeTemp> {
  protected override textsOf(god: UpgradeTemp): SkillTexts | undefined {
    const skill = skillOfGod(god);
    const { name = '', desc = '' } = templateOf(godPetSkills, skill) ?? {};
    const { grade, shut } = headroom(godPetSkills, skill);
    const given = givenAt(godPetSkills, skill, grade);
    const isAsleep = App.imm.petWorkCount() < WORKERS_NEEDED;
    // `needsOf` is read at the current grade, which gives the stars for the next step, or 1 where
    // no entry exists. Unless the skill is closed this is `false`, so the sleep note can take its
    // place below.
    const star = shut === 'closed' && Language.getString('immstar1', needsOf(skill)[grade] ?? 1);
    // At grade 3 the effect tells what 3 gives and `next` what 4 gives; at the top there is no
    // `next`. Filtering drops an empty description, so no blank line remains.
    return {
      icon: IconManager.getImmActiveSkillIcon(MasterType.PET, skill),
      quality: UpgradeTemplate.getQualityByTid(god.tid),
      name,
      note: Language.getString('goaltype2', grade),
      caption: Language.getString('immstar2'),
      effect: [desc, given].filter(Boolean).join('\n'),
      next: shut === 'top' ? undefined : { effect: givenAt(godPetSkills, skill, grade + 1) },
      needs: star || (isAsleep ? Language.getString('godpets_asleep', WORKERS_NEEDED) : ''),
    };
  }

  protected override raises(god: UpgradeTemp): readonly [Growth, number] {
    return [godPetSkills, skillOfGod(god)];
  }
}
