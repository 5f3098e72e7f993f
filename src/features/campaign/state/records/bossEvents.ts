/** The records of the bosses that come at their hours. */
export { type PalaceBoss, PalaceBossInfo } from './PalaceBossInfo.ts';
export { TurnupBossInfo } from './TurnupBossInfo.ts';
