import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Owner } from '#core/time/later';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';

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

/** What a grade allows, and its gift. */
export function vipTemplate(grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate.getTempByParams(
    MasterType.VIP_GRADE,
    App.vip.getVipSonType(),
    grade,
  );
}

export const vipGift = (grade: number) => goodsList(String(vipTemplate(grade)?.p6 ?? ''));

/** Claims the gift of a grade for a screen, once there is room for it. */
export function takeVipGift(screen: Owner, grade: number): void {
  const take = () => CommonMsgProxy.getBox(MasterType.VIP_GRADE, grade);
  withBagRoom(vipGift(grade), () => void sendOnce(screen, take, VIP_GIFT_EVENTS, { isQuick: true }));
}
