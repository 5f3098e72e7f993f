import { parseNotation } from '#core/data/notation';
import { attributesAt, grownAttributes, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { sum, times } from '#core/growth/gives';
import { MasterType } from '#core/tables/MasterType';
import { goodsTemplate, type Stack } from '#server/core/bag';
import { templates } from '#server/core/templates';
import type { Player } from '#server/Player';
import { crystalGives } from '../crystals.ts';
import { ringAttributes } from '../growth/armour.ts';
import { force, forcePills, forceSkills, pillPart, skillSoul } from '../growth/force.ts';
import { evolutionFactor, guideSkill, guideSuits, soulGuides, soulUpFactor } from '../growth/guides.ts';
import type { SoulRecord } from '../SoulVo.ts';
import { soulTemplate } from '../souls.ts';
import { recordOf, souls, wornBy } from './soulBooks.ts';

type Numbers = Record<string, number>;

// What souls, guides and armour give. The fighting power of each stands in `p1`.

/** What a crystal gives, `count` times as much once it is fused. */
export function crystalOf({ tid, year = 0 }: Pick<Stack, 'tid' | 'year'>, count = 1): Numbers {
  const attributes = templates.attrtemp?.[Number(goodsTemplate(tid)?.p1)];
  return crystalGives(Math.floor(tid / 100_000_000), attributes, year, count);
}

/** What the crystals of a soul give, worn and fused. */
export const ringOf = (player: Player, soul: number): Numbers =>
  sum(souls(player).fused[soul - 1], ...wornBy(player, soul).map((crystal) => crystalOf(crystal)));

/** What the force of a soul gives, with its pills and skills. */
export function forceOf(player: Player, soul: number): Numbers {
  const record = recordOf(player);
  const given = (growth: Growth<SoulRecord>, part: number) =>
    attributesAt(growth, part, growth.grade(record, part));
  const pills = [1, 2, 3].map((kind) => given(forcePills, pillPart(soul, kind)));
  const skills = partsOf(forceSkills).filter((part) => skillSoul(part) === soul);
  return sum(given(force, soul), ...pills, ...skills.map((part) => given(forceSkills, part)));
}

/** What a guide gives, more of it the further it has risen. */
export function guideOf(player: Player, guide: number): Numbers {
  const { soulGuideInfo, soulUpDic } = souls(player);
  const line = Number(soulTemplate(MasterType.SOUL_GUIDE, guide)?.p3);
  const factor = soulUpFactor(line, soulUpDic[line] ?? 0);
  return times(attributesAt(soulGuides, guide, soulGuideInfo.gradeDic[guide] ?? 0), factor);
}

export function guideSkillOf(player: Player, guide: number): Numbers {
  const { soulGuideInfo, info } = souls(player);
  return soulGuideInfo.gradeDic[guide] ? times(guideSkill(guide, info.soulYear).gives, 1) : {};
}

/** What a suit of guides gives, with its special effects; more of it once it has evolved. */
export function suitOf(player: Player, suit: number, evolved = true): Numbers {
  const { soulGuideInfo, soulEvolutDic } = souls(player);
  const grade = soulGuideInfo.suitGradeDic[suit] ?? 0;
  if (!grade) return {};
  const template = soulTemplate(MasterType.SOUL_GUIDE_SUIT, suit);
  const type = Number(template?.p3);
  const factor = evolved ? evolutionFactor(type, soulEvolutDic[type] ?? 0) : 1;
  const effects = parseNotation(template?.p6, 'rows').map(([id, count = 1]) =>
    times(
      grownAttributes(id, (value) => value),
      count,
    ),
  );
  return times(sum(attributesAt(guideSuits, suit, grade), ...effects), factor);
}

/** What a growth gives in all its parts. */
export function allOf(player: Player, growth: Growth<SoulRecord>): Numbers {
  const record = recordOf(player);
  return sum(...partsOf(growth).map((part) => attributesAt(growth, part, growth.grade(record, part))));
}

export function ringGiven(player: Player, ring: number): Numbers {
  const { ringGradeDic, ringSuitGrade } = souls(player).soulArwourInfo;
  const grade = ringGradeDic[ring] ?? 0;
  return grade ? times(ringAttributes(ring, grade, ringSuitGrade), 1) : {};
}
