/*
 * Joins the rules for conditions, offers, scores, seasons and tracks with three sort comparers in
 * one object that holds no state of its own; activity records come in as arguments, and some rules
 * write their results back into them.
 */
import type { FunnyVo } from '../FunnyVo.ts';
import { checkOpenCondit, checkTriggerBoxOpen, getUpgradeCapByType } from './conditions.ts';
import {
  checkDirectBoxBuy,
  checkDirectBuy,
  determineSeckillFunnyBuy,
  getArrByP4,
  isShowRechargeBtn,
} from './offers.ts';
import { getMinScoreByFunnyType, getRedPacketRainTime } from './scores.ts';
import { checkSeasonBtnRedPoint, currSeasonNum } from './season.ts';
import { advanceStatus, composeFunnySettle, sevenDayBox } from './tracks.ts';

type Sorted = Pick<FunnyVo, 'sort'>;

/** What several families of activities share, as members of `App.funny`. */
export const rules = {
  advanceStatus,
  checkDirectBoxBuy,
  checkDirectBuy,
  checkOpenCondit,
  checkSeasonBtnRedPoint,
  checkTriggerBoxOpen,
  composeFunnySettle,
  currSeasonNum,
  determineSeckillFunnyBuy,
  getArrByP4,
  getMinScoreByFunnyType,
  getRedPacketRainTime,
  getUpgradeCapByType,
  isShowRechargeBtn,
  sevenDayBox,

  bagListSortFunc: (a: Sorted, b: Sorted) => a.sort - b.sort,
  compareFunBySort: (a: Sorted, b: Sorted) => a.sort - b.sort,
  // What ends first comes first: ends of 100 and 250 give -150, so the 100 leads.
  compareSeasonDataByEndtime: (a: Pick<FunnyVo, 'endTime'>, b: Pick<FunnyVo, 'endTime'>) =>
    a.endTime - b.endTime,
};
