import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

/** After these a gift may wait, or have been taken. */
export const VIP_GIFT_EVENTS = [GEvent.VIP_INFO_UPDATE, GEvent.VIPAWARD_GET_UPDATE];

/** The lowest grade whose gift waits. */
export function waitingVipGift(): number | undefined {
  const grades = Array.from({ length: (App.vip.vipInfo.vipGrade || 0) + 1 }, (_, grade) => grade);
  return grades.find(canTakeVipGift);
}

/** The gift of a grade waits. */
export function canTakeVipGift(grade: number): boolean {
  return grade <= (App.vip.vipInfo.vipGrade || 0) && !App.vip.isVipReward(grade);
}
