/*
 * Picks the gates for a tab of the boss screen from a table of functions, so the needs are read
 * anew at each ask; an unlisted tab has no gates.
 */
import { StaticData } from '../tables/StaticData.ts';
import { chapter, level, waivable } from './gates.ts';
import { type Gate, gate } from './passes.ts';
import { standing } from './standing.ts';

/** What each tab of the boss screen asks for. */
const tabs: Record<number, () => Gate[]> = {
  0: () => [level(StaticData.SHURA_CH)],
  1: () => [chapter(StaticData.BOSS_CH)],
  2: () => [gate(() => standing.rebirths() >= StaticData.TURNUP_BOSS_RL, '412', StaticData.TURNUP_BOSS_RL)],
  3: () => [waivable('getArtAct', chapter(StaticData.PALACEBOSS_CH))],
};

export function bossGates(tab: number): Gate[] {
  return tabs[tab]?.() ?? [];
}
