/*
 * Fills a skill popup with the fetters of one companion type. The type arrives as `skillType` in
 * the record and is turned into a number to find the companion. One method gives the words for the
 * present grade and the next, the other names the growth and part to raise, and both work on the
 * one part `SHARED`.
 */
import { companionBy } from '#core/companions/Companion';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { SHARED } from '#core/growth/Look';
import { player } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { TipsVo } from '#widgets/tips/TipManager';

const SIGN = 'icons/sign/linked-rings.png';
const QUALITY = 4;

/** The fetters of a companion type: what they give, and how many stars the next one takes. */
export class SkillFettersPopUI extends SkillPopup<TipsVo> {
  protected override textsOf(record: TipsVo): SkillTexts | undefined {
    const { name = '', fetters } = companionBy(Number(record.skillType)) ?? {};
    if (!fetters) return undefined;
    const grade = fetters.grade(player.stateOf(fetters), SHARED);
    const { have = 0, need = 0 } = fetters.progress(SHARED) ?? {};
    // Built at the top grade too, where `have` and `need` fall back to 0 if there is no progress;
    // the returned object then leaves it out.
    const next = {
      caption: Language.getString('companions_next_fetter', have, need),
      effect: givenAt(fetters, SHARED, grade + 1),
    };
    return {
      icon: SIGN,
      quality: QUALITY,
      name: Language.getString('companions_fetter', grade),
      note: Language.getString(name),
      effect: givenAt(fetters, SHARED, grade) || Language.getString('public010'),
      next: grade < fetters.top(SHARED) ? next : undefined,
    };
  }

  protected override raises({ skillType }: TipsVo): readonly [Growth, number] | undefined {
    const fetters = companionBy(Number(skillType))?.fetters;
    return fetters && [fetters, SHARED];
  }
}
