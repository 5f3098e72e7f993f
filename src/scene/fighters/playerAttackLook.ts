import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { ActionConst } from '../ActionConst.ts';
import type { AvatarView } from '../AvatarView.ts';
import { BattleAction } from '../BattleAction.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { type SkillAttackVO, SkillFamily } from '../battle/SkillAttackVO.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { SkillNameAction } from '../presentation/SkillNameAction.ts';
import { randomAttack } from './randomAttack.ts';

/** Milliseconds between the swords of a formation. */
const SWORDS = 90;

/** Taking another form has its name told. */
export function tellSkill(skill: SkillAttackVO | null, { x, y, height }: AvatarView): void {
  if (!skill) SkillNameAction.comboEnd();
  else if (skill.id === SkillFamily.FLASH || skill.id === StaticData.FLASH_SKILL_ID)
    SkillNameAction.do(`3${skill.id}`, x, y - height);
}

/** Plays an attack of the player, as far as the player wants to see it. */
export function showAttack(attack: AttackVO, player: AvatarView, foe: AvatarView | null): void {
  if (!foe || !App.scene.watched) return;
  const { skill } = attack;
  // With a free place it has no swords of its own to show.
  const isFormation = skill?.specialSkillType === SkillFamily.SWORD_GROUP && skill.swordArr.length > 0;
  if (isFormation && !App.setCache.getIsShieldAll(skill)) {
    skillActionJian(skill, player, foe);
    return;
  }
  const look = lookOf(attack);
  if (look) SkillAction.action(look, player, foe);
}

function lookOf({ skill, skillaction }: AttackVO): SkillInfo | null {
  if (SwitchHelps.isShowEffect()) {
    const isShown = !App.setCache.getIsShieldAll(skill) && (!skill?.isGodSkill || App.common.showEnc);
    return isShown ? skillaction : null;
  }
  if (App.setCache.setCacheVo.isShieldSkills) return null;
  return skill?.isMapSkill ? skillaction : randomAttack();
}

/** The swords of a formation strike one after the other. */
function skillActionJian({ swordArr }: SkillAttackVO, player: AvatarView, foe: AvatarView): void {
  for (const [index, sword] of swordArr.entries()) {
    App.scene.later(index * SWORDS, () => {
      if (!foe.disposed) SkillAction.action(sword, player, foe);
    });
  }
}

/** Some skills make the earth tremble. Only the picture shakes, so the roll is none of the fight's. */
export function shakeBy({ shakeRate, shakeRange, shakeTime, bruiseDelay }: SkillInfo): void {
  if (!shakeRate || !App.scene.watched || !GMath.rate(shakeRate)) return;
  BattleAction.do(ActionConst.SHAKE, null, shakeRange ?? 1, bruiseDelay ?? 0, null, null, shakeTime);
}
