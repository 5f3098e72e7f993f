/*
 * Puts together the texts of the skill that the mounts share: what it does now and what the next
 * grade asks for. Grade and number of mounts are read from App.skinManager at each call, so an
 * update shows the state of that moment. raises names the growth and the skill for the popup.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { tenMountSkill } from '../core/talents.ts';

const SKILL = 1;
const QUALITY = 7;

/** The skill that all ten mounts have together. Each grade waits for another one of them. */
export class TenMountTipsPopUI extends SkillPopup<object> {
  protected override textsOf(): SkillTexts {
    const { skinManager } = App;
    const grade = skinManager.tenmountSkillGrade;
    // At grade 2 this looks up grades 1, 2 and 3. The first gives the name, which is thus there
    // before the skill is learnt.
    const [first, now, next] = [1, grade, grade + 1].map((at) => templateOf(tenMountSkill, SKILL, at));
    const count = skinManager.getTenMountCount();
    const need = Number(next?.p1) || 0;
    // With 2 mounts where 3 are needed it is C_S, from the third on B_S.
    const colour = count >= need ? Color.B_S : Color.C_S;
    // Without a template for the next grade there is nothing to wait for, and this stays
    // undefined.
    const waits = next && {
      caption: Language.getString('tenmount13', need, colour, count, need),
      effect: next.desc ?? '',
    };
    return {
      icon: 'icons/looks/144.png',
      quality: QUALITY,
      name: first?.name ?? '',
      note: grade ? Language.getString('465', grade) : Language.getString('public010'),
      caption: now && Language.getString('tenmount12', Number(now.p1)),
      effect: now?.desc ?? '',
      next: waits,
    };
  }

  /** Nobody has a skill without a mount: then it begins with what comes next. */
  override updateData(): void {
    super.updateData();
    this.currGroup.visible = App.skinManager.tenmountSkillGrade > 0;
  }

  protected override raises(): readonly [Growth, number] {
    return [tenMountSkill as Growth, SKILL];
  }
}
