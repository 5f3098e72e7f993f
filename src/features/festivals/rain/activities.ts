import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    redPacketRainVo: FunnyVo | null;
  }
}

/** Red packets fall at some hours, `p4`. Each is a bag; `actData.p2` is the beginning of the rain that they are from. */
export const rain: Activity = {
  type: 30544,
  slot: 'redPacketRainVo',
  page: () => import('./RedPacketRainView.ts'),
};

/** The second at which the next rain begins, unless the event ends before. */
export function nextRain(record: FunnyVo): number | undefined {
  const [start = 0] = App.funny.getRedPacketRainTime(record) ?? [];
  return App.clock.serverSecond < start && start <= record.endTime ? start : undefined;
}

/** The rain that is on. */
export function rainOf(record: FunnyVo): { start: number; end: number } | undefined {
  const [start, end] = App.funny.getRedPacketRainTime(record) ?? [0, 0];
  const now = App.clock.serverSecond;
  return record.isProcessing && start <= now && now < end ? { start, end } : undefined;
}
