/*
 * Shows the one skill at the player's current grade beside the next grade, and hands its growth to
 * the popup for raising. Both come from template rows that skillAt looks up by grade.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { godTemplate } from '../core/gods.ts';
import { godSkill } from '../core/growth/gods.ts';

/** The only one of its kind. */
const SKILL = 1;
const skillAt = (grade: number) => godTemplate(MasterType.GOD_WILL_SKILL, SKILL, grade);

/** Explains and raises the skill that calls the gods. It grows with their number. */
export class GodWillSkillPopUI extends SkillPopup<true> {
  /**
   * textsOf reads nothing from a record, so a fixed true is passed on.
   */
  protected override draw(): void {
    super.draw(true);
  }

  protected override textsOf(): SkillTexts {
    const { skillgrade: grade } = App.godwill;
    // Grade 0 has no current row. After the last grade the next row is undefined, and the next
    // block goes with it.
    const [now, next] = [grade ? skillAt(grade) : undefined, skillAt(grade + 1)];
    const level = grade ? Language.getString('public028', grade) : '';
    return {
      icon: 'icons/sign/angel-outfit.png',
      quality: skillAt(1)?.qua,
      name: `${skillAt(1)?.name ?? ''} ${level}`.trim(),
      caption: Language.getString('godwill20', Number(now?.p1) || 0),
      effect: now?.desc ?? '',
      next: next && { caption: needs(Number(next.p1)), effect: next.desc ?? '' },
    };
  }

  protected override raises(): readonly [Growth, number] {
    return [godSkill as Growth, SKILL];
  }
}

/**
 * With one god out of two this gives "Needs 2 gods (1/2)" in C_S; the second god turns it to B_S.
 */
function needs(need: number): string {
  const have = App.godwill.getGodWillActivate();
  return Language.getString('godwill21', need, have >= need ? Color.B_S : Color.C_S, have, need);
}
