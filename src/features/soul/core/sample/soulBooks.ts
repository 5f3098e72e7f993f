import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import { type Stack, stacksOf } from '#server/core/bag';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { type SoulRecord, SoulStanding } from '../SoulVo.ts';

type Numbers = Record<string, number>;

/** What the server keeps of a player's souls. */
export const souls = slice('souls', () => ({
  info: {
    soulYear: 0,
    soulListVO: Array.from({ length: StaticData.SOUL_NUM }, () => ({ ...new SoulStanding() })),
  },
  /** What each soul has from all crystals that it has fused. */
  fused: Array.from({ length: StaticData.SOUL_NUM }, (): Numbers => ({})),
  /** Crystals that the player keeps. */
  locked: [] as number[],
  soulGuideInfo: { gradeDic: {} as Numbers, suitGradeDic: {} as Numbers },
  soulArwourInfo: {
    advanceGradeDic: {} as Numbers,
    evolveGradeDic: {} as Numbers,
    suitGrade: 0,
    ringGradeDic: {} as Numbers,
    ringSuitGrade: 0,
  },
  soulUpDic: {} as Numbers,
  soulEvolutDic: {} as Numbers,
  /** Where the luck stands that decides how old crystals are. */
  seed: 0,
}));

/** The crystals that a soul wears. */
export const wornBy = (player: Player, soul: number): Stack[] =>
  stacksOf(player, Bag.SOUL_CRYSTALS).filter((crystal) => crystal.soul === soul);

/** The same with what the growths ask besides. */
export const recordOf = (player: Player): SoulRecord => ({
  ...souls(player),
  crystalsOf: (soul) => wornBy(player, soul).length,
});
