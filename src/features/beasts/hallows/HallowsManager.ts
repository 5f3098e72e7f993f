/*
 * Keeps the three records of levels and answers questions about them: levels, templates,
 * descriptions, attributes and power. It stores no sums; attributes and power are worked out from
 * the growth definitions and the present levels whenever they are asked for. Those definitions in
 * turn read their levels from this same object through App.hallows.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { sum } from '#core/growth/gives';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { type HallowRecord, hallowLights, hallowSkills, hallows, lightsOf, skillOf } from './growth.ts';

/** Treasures that wake in the light of four others. */
export class HallowsManager implements HallowRecord {
  /**
   * The messages name these objects as their records and the growth definitions read them, so they
   * have to stay the same objects. A key that is absent counts as 0.
   */
  readonly selfData: HallowRecord['selfData'] = {};
  readonly partData: HallowRecord['partData'] = {};
  readonly skillData: HallowRecord['skillData'] = {};

  getSelfLevel(hallow: number): number {
    return this.selfData[hallow] ?? 0;
  }

  getMaxLevel(hallow: number): number {
    return hallows.top(hallow);
  }

  /** All experience that a hallow has gathered. */
  getGpNum(hallow: number): number {
    // Level and experience share one record: for hallow 3, the key 3 holds the level and gp_3 the
    // experience.
    return this.selfData[`gp_${hallow}`] ?? 0;
  }

  /** It is awake. */
  getIsCultivate(hallow: number): boolean {
    return this.getSelfLevel(hallow) > 0;
  }

  getSubPartLevel(light: number): number {
    return this.partData[light] ?? 0;
  }

  getSkillLevel(skill: number): number {
    return this.skillData[skill] ?? 0;
  }

  getPartHallowsTemp(light: number): UpgradeTemp | undefined {
    return templateOf(hallowLights, light);
  }

  getSkillTemp(skill: number): UpgradeTemp | undefined {
    return templateOf(hallowSkills, skill);
  }

  /** What a skill does at a level, and behind "|" what is told of it. */
  getArtifactSkillDesc(skill: UpgradeTemp, level: number, colour: string): string {
    // The level comes from the caller and not from the record, so a level not yet reached can be
    // described too.
    const given = attributesAt(hallowSkills, UpgradeTemplate.getSubTypeByTid(skill.tid), level);
    const lines = attributeLines(given, { attack: attackMean });
    const gives = lines.map((line) => `${line.name} <font color='${colour}'>+${shownValue(line)}</font>`);
    // The "|" is there even without a description, so callers that split the text find a second
    // part, if need be an empty one.
    return `${gives.join('  ')}|${skill.desc ?? ''}`;
  }

  /** Life and attack that a hallow gives with its lights and its skill. */
  attributesOf(hallow: number): AttrTemp {
    const { hp = 0, atk = 0, atkmax = 0 } = this.givenBy(hallow);
    return { tid: 0, hp, atk, atkmax };
  }

  powerOf(hallow: number): number {
    return this.givenBy(hallow).p1;
  }

  /**
   * The hallow leads to its skill and the skill to its lights. Each of them counts at its own
   * level, so lights add to the sum even while the hallow is still at level 0.
   */
  private givenBy(hallow: number): Record<string, number> {
    const skill = skillOf(hallow);
    return sum(
      ...lightsOf(hallow).map((light) => attributesAt(hallowLights, light, this.getSubPartLevel(light))),
      attributesAt(hallowSkills, skill, this.getSkillLevel(skill)),
      attributesAt(hallows, hallow, this.getSelfLevel(hallow)),
    );
  }
}
