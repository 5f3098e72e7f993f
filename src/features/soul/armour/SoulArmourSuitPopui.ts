/*
 * Sets RaisePopup up for the single suit, with SUIT as its fixed part, and tells the suit's effect
 * and how many parts are far enough for its next grade.
 */
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { armourSuit, SUIT } from '../core/growth/armour.ts';
import { suitMembers } from '../core/souls.ts';
import { suitAt, suitEffect } from './armour.ts';

/** Raises the suit that all parts make up, once they have evolved beyond it. */
export class SoulArmourSuitPopui extends RaisePopup {
  protected override readonly growth = armourSuit;
  protected override part = SUIT;

  /**
   * The parts page opens this popup without naming a part, so SUIT goes in whatever comes.
   */
  protected override draw(): void {
    super.draw(SUIT);
  }

  protected override sceneOf(_part: number, grade: number): Scene {
    const { name, p5 } = suitAt(grade) ?? {};
    // At grade 0 this is p1 of grade 1, as a preview; from grade 1 on it is the power held.
    const value = grade ? App.soul.soulArwourInfo.suitCap : (attributesAt(armourSuit, SUIT, 1)?.p1 ?? 0);
    return { name, note: noteOf(grade), value, beast: String(p5 ?? '') };
  }

  protected override noteOn(_part: number, grade: number): string {
    const { have, need, all } = suitMembers(App.soul, grade);
    const members = Language.getString(
      'armour_suit_members',
      grade + 1,
      all ? Color.B_S : Color.C_S,
      have,
      need,
    );
    // At the top there is no next grade to count parts for, so the members line is left out.
    return grade < armourSuit.top(SUIT) ? `${suitEffect(grade)}\n${members}` : suitEffect(grade);
  }
}
