import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { FunnyVo } from '../FunnyVo.ts';

/** The score from which on a draw ranks its players. Some have a second ranking. */
export function getMinScoreByFunnyType(type: number, second = false): number {
  const limits = parseNotation(TemplateManager.getConfigValue(ConfigConst.ACT_LIMIT_SCORE), 'rows');
  return limits.find(([limited]) => limited === type)?.[second ? 2 : 1] ?? 0;
}

/** The seconds between which red bags rain, now or next. */
export function getRedPacketRainTime(
  record: FunnyVo | null | undefined,
): [start: number, end: number] | undefined {
  const { midnightTime, todaySecond } = App.clock;
  const windows = parseNotation(record?.p4, 'rows');
  if (!windows.length) return undefined;
  const next = windows.find(([start, end]) => start > todaySecond || end > todaySecond);
  const day = next ? midnightTime : midnightTime + DAY_SECONDS;
  const [start, end] = next ?? windows[0];
  return [day + start, day + end];
}
