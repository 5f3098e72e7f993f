import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { bandOf, bossAttr } from '#scene/formulas/foes';
import type { Foe } from './mapRoom.ts';

type FoeConstants = Pick<typeof StaticData, 'BOSS_ATTR' | 'CHAPTER_COMPUTE'>;

/** A big skill takes at least that much from anybody. */
const BIG_SKILL = 10_000;

/**
 * In the first chapter the player casts his first big skill. Its master has only a share of the usual life and never
 * dodges, so that this one blow fells him.
 */
const FIRST = 1;
const SOON = 0.28;

/** How many big skills a fight against a master sees. In the first chapters the first one is ready at once. */
function bigSkillsIn(chapter: number): number {
  if (chapter === FIRST) return 1;
  return chapter <= StaticData.POWER_CH ? 3 : 2;
}

/**
 * The strength of a boss that players of a chapter just beat. One that many fight at once has the `lives` of so many.
 * Templates are made before the constants of the sample world hold, and name these themselves.
 */
export function strengthAt(chapter: number, lives = 1, constants: FoeConstants = StaticData): Foe['attr'] {
  const band = bandOf(constants.BOSS_ATTR, chapter, constants.CHAPTER_COMPUTE);
  const { gwAttrDic, dbAttrDic, ...attr } = bossAttr(band, chapter);
  const isFirst = chapter === FIRST;
  const own = isFirst ? SOON * attr.hp : attr.hp;
  const hp = Math.round((own + BIG_SKILL * bigSkillsIn(chapter)) * lives);
  return { ...attr, hp, dodge: isFirst ? 0 : attr.dodge };
}

/** A boss of the templates, as strong as those of a chapter. Its figure is `res`. */
export function foeOf({ name, res }: Pick<BossTemp, 'name' | 'res'>, chapter: number, lives = 1): Foe {
  return { name, model: String(res ?? ''), attr: strengthAt(chapter, lives) };
}
