import { StaticData } from '#core/tables/StaticData';
import { defineContent } from '../define.ts';
import { powerAt } from '../powers.ts';

/** Chapters between which foes grow evenly, each by the same share of the last one. */
const CHAPTERS = [1, 6, 16, 24, 41, 60, 101, 150, 200, 300];

/**
 * The attack of players who have come to a chapter, by the power that they have there. The foes are made for it: whoever
 * changes what power consists of reads the new numbers in `balance.test.ts`.
 */
const ATTACK = CHAPTERS.map((chapter) => [chapter, 75 + 0.11 * powerAt(chapter)] as const);

/** Shares of the attack that they are made for. */
const FOE = { hp: 2.6, atk: 0.061, def: 0.38 };
const BOSS = { hp: 45.5, atk: 0.2, def: 0.38 };

type Band = (typeof StaticData.NPC_ATTR)[number];

/** The last chapters of the bands that the game has by itself. */
const BOUNDS = [...StaticData.CHAPTER_COMPUTE];

/** From one number to the next, foes grow by the same share with each chapter. What is no share of the attack grows, too. */
function bands(rows: readonly Band[], shares: Readonly<Record<string, number>>): Band[] {
  return ATTACK.slice(0, -1).map(([first, attack], index) => {
    const own = BOUNDS.filter((bound) => bound < first).length;
    const [, begun] = ATTACK.findLast(([chapter]) => chapter <= (BOUNDS[own - 1] ?? 0) + 1) ?? ATTACK[0];
    const others = Object.entries(rows[own]).map(([name, value]) => [name, (value * attack) / begun]);
    const strength = Object.entries(shares).map(([name, share]) => [name, share * attack]);
    const all = [...others, ...strength].map(([name, value]) => [name, Math.round(Number(value))]);
    const [next, more] = ATTACK[index + 1];
    return { ...Object.fromEntries(all), growth: (more / attack) ** (1 / (next - first)) };
  });
}

export const foeConstants = {
  CHAPTER_COMPUTE: ATTACK.slice(1, -1).map(([chapter]) => chapter - 1),
  NPC_ATTR: bands(StaticData.NPC_ATTR, FOE),
  BOSS_ATTR: bands(StaticData.BOSS_ATTR, BOSS),
};

export default defineContent({ constants: { StaticData: foeConstants } });
