/*
 * Supplies the texts and the growth for the popup of one talent. The popup is opened with a
 * template, whose tid leads to the talent's number; its grade and the points are then read from
 * the state of the talents.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { headroom } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { pointsBefore, talismanTalents } from './growth.ts';

/** A talent of the talisman. Each of its grades takes a talent point. */
export class CombatTalentSkillView extends SkillPopup<UpgradeTemp> {
  protected override textsOf({ tid, name = '', desc = '', qua }: UpgradeTemp): SkillTexts {
    const talent = UpgradeTemplate.getSubTypeByTid(tid);
    const { grade, shut } = headroom(talismanTalents, talent);
    const { tp, ttp } = talismanTalents.state().combattalismenvo;
    const need = pointsBefore(talent);
    // Two texts can explain a closed talent. With tp 2 and ttp 6 the difference is 4, so a need of
    // 5 names that need, while a need of 4 is met and the two numbers are shown. Unless the talent
    // is closed, neither text is used.
    const waits =
      ttp - tp < need
        ? Language.getString('talisman_talent_waits', need)
        : Language.getString('talisman23', tp, ttp);
    return {
      icon: IconManager.getCombatIcon(tid),
      quality: qua,
      name,
      note: Language.getString('goaltype2', grade),
      effect: [desc, givenAt(talismanTalents, talent, grade)].filter(Boolean).join('\n'),
      next: shut === 'top' ? undefined : { effect: givenAt(talismanTalents, talent, grade + 1) },
      needs: shut === 'closed' ? waits : '',
    };
  }

  protected override raises({ tid }: UpgradeTemp): readonly [Growth, number] {
    return [talismanTalents, UpgradeTemplate.getSubTypeByTid(tid)];
  }
}
