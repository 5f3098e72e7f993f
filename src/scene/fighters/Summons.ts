/*
 * Keeps the player's record in step with the gods and animals that its skills have called. Each of
 * the two public methods checks whether the call still holds. If so, it fills the record with
 * figures and their battle values and lets the player's handler show them; if not, it has the
 * handler remove them. Both do nothing without a record.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { SkillFamily } from '../battle/SkillAttackVO.ts';
import { PlayerSKillAI } from '../battle/skills/PlayerSKillAI.ts';
import { isDue } from '../isDue.ts';
import { GodBattleVo } from './BattleAvo.ts';
import type { RoleHandler } from './RoleHandler.ts';

const gods = neighbour('godwill', { skillgrade: 0, battleDic: {} as Readonly<Record<string, number>> });
const animals = neighbour('ma', {
  getAllGoStatus: (): readonly ({ isNull?: boolean; subType?: number } | null)[] => [],
});

function template(master: number, sub: number, grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, sub, grade);
}

/** The gods and mythical animals that a skill of the player calls for a while. Each attack asks who is still there. */
export class Summons {
  constructor(private readonly player: RoleHandler) {}

  /** The gods stay for some seconds; where there is harmony, for the whole fight. */
  godwillTimeDamage(): void {
    const skill = template(MasterType.GOD_WILL_SKILL, 1, gods.skillgrade);
    const record = this.player.data;
    if (!skill || !record) return;
    const { gtime } = PlayerSKillAI.instance;
    // With a p3 of 5 the gods stay up to and including gtime + 5000; without p3 the time ends at
    // gtime itself.
    const isCalled = !record.attr.isbs && App.clock.serverTime <= gtime + 1000 * Number(skill.p3 ?? 0);
    if (!isCalled && !App.scene.isHarmonyCopy()) {
      this.player.removeGodWill();
      // Removing the figures leaves their battle values in the record, so these are emptied
      // separately.
      record.attr.gwAttrDic = {};
      return;
    }
    this.updateGodWillAvatar();
    const skills = PlayerSKillAI.instance.godWillBattleTemp();
    for (const god of Object.values(gods.battleDic)) record.attr.gwAttrDic[god] = skills?.[god];
  }

  /** The animals stay until the skill that called them is ready again. */
  dbTimeDamage(): void {
    const record = this.player.data;
    if (!record) return;
    const readyAt = PlayerSKillAI.instance.skillDict[SkillFamily.MYTHICAL]?.atkTime ?? 0;
    if (record.attr.isbs || isDue(readyAt)) {
      this.player.removeDb();
      return;
    }
    // Entries in the record mean that the animals are already called. The handler's removeDb
    // empties it, so the next call can fill it again.
    if (Object.keys(record.dbVo).length) return;
    for (const entry of animals.getAllGoStatus()) {
      const animal =
        entry?.subType && !entry.isNull && template(MasterType.MYTHICAL_ANIMAL, entry.subType, 1);
      if (!animal || !entry.subType) continue;
      record.dbVo[entry.subType] = this.call(animal);
      record.attr.dbAttrDic[entry.subType] = animal;
    }
    this.player.updateDbModel();
  }

  private updateGodWillAvatar(): void {
    const record = this.player.data!;
    // Built anew on each call, yet gods already on the map stay as they are, since the retinue
    // compares only model and name.
    record.godwillVo = {};
    for (const [place, god] of Object.entries(gods.battleDic)) {
      const known = god && template(MasterType.GOD, god, 1);
      if (known) record.godwillVo[place] = this.call(known);
    }
    this.player.updateGodWillModel();
  }

  /**
   * The player's position at this moment is where a new figure first appears; the retinue does not
   * move one that is already there.
   */
  private call({ name = '', p5 = '' }: UpgradeTemp): GodBattleVo {
    const { x: gx, y: gy } = this.player;
    return Object.assign(new GodBattleVo(), { name, model: String(p5), gx, gy });
  }
}
