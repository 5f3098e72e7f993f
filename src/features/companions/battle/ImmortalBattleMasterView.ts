/*
 * Tells what the master of a partner's equipment gives now and at the next grade, and names the
 * growth that the popup can raise. The group in the partner's p2 ties both together: texts and
 * raise must read the same one.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { membersAbove } from '#core/growth/membersAbove';
import { player } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { piecesOf } from '../core/battlePartners.ts';
import { battleMaster } from '../core/growth/battle.ts';

const growth = battleMaster as Growth;
const QUALITY = 6;

export const MASTER_SIGN = 'icons/sign/laurel-crown.png';

/** The master of a partner's equipment: what he gives, and the stage that all of its pieces must reach for more. */
export class ImmortalBattleMasterView extends SkillPopup<UpgradeTemp> {
  protected override textsOf(partner: UpgradeTemp): SkillTexts {
    const group = Number(partner.p2);
    const grade = growth.grade(player.stateOf(growth), group);
    // A piece that was never made may have no entry here, so a grade can be undefined.
    const grades = piecesOf(partner).map((piece) => App.imm.immBattleInfo.battleHimeEquipInfo[piece]);
    // The pieces are measured against the master's next grade: at grade 0 that is stage 1, at
    // grade 2 it is stage 3.
    const { have, need } = membersAbove(grades, grade + 1);
    // Built at the top grade too, but handed on only while the grade is below it.
    const next = {
      caption: Language.getString('battle_master_next', grade + 1, have, need),
      effect: givenAt(growth, group, grade + 1),
    };
    return {
      icon: MASTER_SIGN,
      quality: QUALITY,
      name: Language.getString('growth_master', grade),
      note: partner.name,
      effect: givenAt(growth, group, grade),
      next: grade < growth.top(group) ? next : undefined,
    };
  }

  protected override raises({ p2 }: UpgradeTemp): readonly [Growth, number] {
    return [growth, Number(p2)];
  }
}
