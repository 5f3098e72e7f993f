import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { bandOf, bossAttr } from '#scene/formulas/foes';
import type { Foe } from './mapRoom.ts';

/** A big skill takes at least that much from anybody. */
const BIG_SKILL = 10_000;

/** How many big skills a fight against a master sees. In the first chapters the first one is ready at once. */
function bigSkillsIn(chapter: number): number {
  if (chapter === 1) return 1;
  return chapter <= StaticData.POWER_CH ? 3 : 2;
}

/** The strength of a boss that players of a chapter just beat. One that many fight at once has the `lives` of so many. */
export function strengthAt(chapter: number, lives = 1): Foe['attr'] {
  const { gwAttrDic, dbAttrDic, ...attr } = bossAttr(bandOf(StaticData.BOSS_ATTR, chapter), chapter);
  return { ...attr, hp: Math.round((attr.hp + BIG_SKILL * bigSkillsIn(chapter)) * lives) };
}

/** A boss of the templates, as strong as those of a chapter. Its figure is `res`. */
export function foeOf({ name, res }: Pick<BossTemp, 'name' | 'res'>, chapter: number, lives = 1): Foe {
  return { name, model: String(res ?? ''), attr: strengthAt(chapter, lives) };
}
