import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isSwitchedOn } from '#core/gates/switches';
import { HELD_EVENTS } from '#core/goods/held';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import type { Entry } from '../base/entries.ts';
import { activities, runs } from './activities.ts';

const TEN_YUAN = 20_058;
const FAIRY_VIEW = 'PracticeFairyLotteryView';

const goals = neighbour('goal', { hasRewards: (): boolean => false });

const isSelling = () => !WxGameUtil.isHideInIOS();
const hasBothGifts = () => activities.checkGiftReward(1) && activities.checkGiftReward(2);
const isSoaring = () => activities.soaringGift.some(runs);

function areGoalsOpen(): boolean {
  const isOver = DateUtil.getDayNumber() > StaticData.GOAL_SHOP_DAY_NUM;
  return isSwitchedOn(51) && standing.chapter() >= StaticData.GOAL_TOPBTN_CH && !isOver;
}

function isContestOpen(): boolean {
  return standing.chapter() >= StaticData.HARRY_CH && DateUtil.getDayNumber2() <= StaticData.HARRY3_DAY_NUM;
}

function isSecondSoaring(): boolean {
  const { soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo } = activities;
  const hasCome = standing.chapter() >= StaticData.SOARING_CH;
  return hasCome && [soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo].some(runs);
}

/** The column beside the grid, from above. */
export const columnEntries: Entry[] = [
  {
    type: Type.GOAL,
    label: 'top_goals',
    open: () => SwitchHelps.openGoal(),
    show: () => App.uiset.isRegistered(UIConst.GOAL) && areGoalsOpen(),
    dot: () => goals.hasRewards(),
    events: [
      GEvent.GOAL_MAIN_INFO,
      GEvent.TASK_GOAL_UPDATE,
      GEvent.FUNNY_USER_UPDATE,
      GEvent.SHOP_VIP,
      ...HELD_EVENTS,
    ],
  },
  { type: Type.GOAL, label: 'top_soaring', open: UIConst.SOARING, show: isSoaring },
  {
    type: Type.GOAL,
    label: 'top_soaring',
    open: UIConst.SOARING,
    show: () => !isSoaring() && runs(activities.newFeiSheng),
  },
  {
    type: Type.SOARING_TWO,
    label: 'top_soaring_two',
    open: UIConst.SOARINGTWO,
    show: () => isSelling() && isSecondSoaring(),
    dot: 'checkSoaringTwoRew' as const,
    events: [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
  },
  {
    type: Type.HARRY2,
    label: 'top_contest',
    open: UIConst.HARRY,
    // The two gifts of the first minutes come first, and the free one keeps its place.
    show: () => !App.topRightBar.getBtnByType(Type.FREE_GIFT) && hasBothGifts() && isContestOpen(),
  },
  {
    type: Type.TEN_YUAN_GIFT,
    label: 'top_gift',
    open: () => App.ui.openMain(UIConst.PACKS, TEN_YUAN),
    show: () =>
      App.uiset.isRegistered(UIConst.PACKS) && isSelling() && activities.hasTenYuanGift && !hasBothGifts(),
    dot: 'checkTenYuanOpen' as const,
    events: [GEvent.TENYUAN_USER_UPDATE],
  },
  {
    type: Type.PRACTICE_FAIRY,
    label: 'top_fairy',
    open: () => App.ui.openMain(FAIRY_VIEW),
    show: () => App.uiset.isRegistered(FAIRY_VIEW) && isSelling() && runs(activities.fairyLotteryVo),
  },
  {
    type: Type.ACTIVITY_ENTRY,
    label: 'top_event',
    open: UIConst.ACTIVITY_ENTRY,
    show: () => isSelling() && runs(activities.activityEntry),
    until: () => activities.activityEntry?.endTime ?? 0,
    dot: 'checkActivityEntryRed' as const,
    events: [GEvent.FUNNY_USER_UPDATE, GEvent.POINT_CHANGE],
  },
].map((entry) => ({ bar: 'topRight' as const, ...entry }));
