import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { waivers } from '#core/gates/waivers';
import { type Amount, amountsOf } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import type { FairySuitCamVo } from '../state/records/FairySuitCamVo.ts';

/** What the rules read of the player's record. */
export type ClimbInfo = Omit<FairySuitCamVo, 'reward' | 'openChapter' | 'totleLevel'>;

/** The boss of a level, counted over all chapters from 1 on. */
export const bossAt = (level: number): BossTemp | undefined => TemplateManager.getFairyBossList()[level - 1];

export const powerOf = (boss: BossTemp | undefined): number =>
  Number(TemplateManager.getAttriTempsById(boss?.attrid ?? 0)?.p1) || 0;

export const isSweepOpen = ({ level, openRideLevel, sweep }: ClimbInfo) => level >= openRideLevel && !sweep;

export const isChapterDone = ({ chapter, MaxCharper, currLevel, MaxLevel }: ClimbInfo) =>
  chapter < MaxCharper && currLevel >= MaxLevel;

/** The next boss is within the player's power. */
export function isNextDue(): boolean {
  const { level, MaxLevel, MaxCharper } = App.campaign.fairyCamInfo;
  const isOpen = standing.chapter() >= StaticData.IMMORTAL_FB_SUIT || waivers.getFairySuitCam();
  return isOpen && level < MaxLevel * MaxCharper && standing.power() >= powerOf(bossAt(level + 1));
}

/** What a sweep brings: the spoils of the last levels once more. */
export function sweepSpoils({ level, MaxRide }: Pick<FairySuitCamVo, 'level' | 'MaxRide'>): Amount[] {
  const levels = Array.from({ length: Math.min(MaxRide, level) }, (_, index) => level - index);
  const goods = levels.map((one) => TemplateManager.getPreviewByKey(String(bossAt(one)?.pre ?? '')));
  return amountsOf(goods.flatMap((text) => amountsOf(text ?? '')));
}
