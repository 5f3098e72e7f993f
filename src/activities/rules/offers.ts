import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import type { FunnyVo } from '../FunnyVo.ts';
import { BagStatus } from '../records.ts';
import { checkOpenCondit, checkTriggerBoxOpen } from './conditions.ts';

const FIELDS = 4;
/** A flash sale has its bags in groups of four; the last one of a group buys the others at once. */
const GROUP = 4;
const SINGLE_OFFERS = 3;
const RECHARGE_GIFT = 1057;
const NEW_EDITION = 11;

/** The conditions of an offer: kind, value and two arguments each. */
export function getArrByP4({ p4 }: FunnyVo): string[][] {
  return parseNotation(p4, 'fields').map((entry) =>
    Array.from({ length: FIELDS }, (_, index) => entry[index] || '0'),
  );
}

/** Offers that a deed triggers last for some seconds from then on, the others until the activity ends. */
function isOver({ p3, actData, endTime }: FunnyVo): boolean {
  const seconds = Number(p3 ?? 0);
  const end = seconds ? (actData.p1 ?? 0) + seconds : endTime;
  return App.clock.hasCome(end + 1);
}

/** Whether a direct offer is made to the player now. */
export function checkDirectBuy(record: FunnyVo | null | undefined): boolean {
  if (!App.vip.hasFirstCharge || !record?.isExist || isOver(record)) return false;
  const isOpen = getArrByP4(record).every(([kind, value, system, part]) =>
    checkOpenCondit(kind, value, system, part, record),
  );
  return isOpen && canBeBought(record);
}

/** Whether a triggered box is offered to the player now. */
export function checkDirectBoxBuy(record: FunnyVo | null | undefined): boolean {
  if (!record?.isExist || isOver(record)) return false;
  const isOpen = getArrByP4(record).every(([kind, value, line, tid]) =>
    checkTriggerBoxOpen(kind, value, line, tid, record),
  );
  return isOpen && canBeBought(record);
}

function canBeBought({ bagList: [first] }: FunnyVo): boolean {
  return !!first && first.status !== BagStatus.DONE;
}

/** Whether a flash sale is sold out, or not on. */
export function determineSeckillFunnyBuy(id: number | string): boolean {
  const record = App.funny.findFunnyVoById(id);
  if (!record?.isExist) return true;
  const { bagList } = record;
  const groups = bagList.at(-1)?.conditionList[0]?.p1 ?? 0;
  return Array.from({ length: groups }, (_, group) => group * GROUP).every((first) =>
    Array.from({ length: SINGLE_OFFERS }, (_, place) => bagList[first + place]).every(
      (bag) => bag?.status === BagStatus.DONE,
    ),
  );
}

/** Whether the gifts for recharging have their button: a switch says for how many stages. */
export function isShowRechargeBtn(): boolean {
  const stages = TemplateManager.getSwitchObjById(RECHARGE_GIFT)?.grade ?? 0;
  const isNew = stages >= NEW_EDITION;
  const ends = isNew
    ? [StaticData.NEWRECHARGEGIFT_DAY, StaticData.NEWRECHARGEGIFT_DAY1, StaticData.NEWRECHARGEGIFT_DAY2]
    : [StaticData.RECHARGEGIFT_DAY, StaticData.RECHARGEGIFT_DAY1, StaticData.RECHARGEGIFT_DAY2];
  const day = DateUtil.getDayNumber2();
  return ends.some((end, stage) => day <= end && stages >= (isNew ? NEW_EDITION : 1) + stage);
}
