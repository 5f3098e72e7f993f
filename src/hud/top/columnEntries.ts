/*
 * Rows for the column of buttons at the top right, saying when a button is there, what a tap opens
 * and, where it applies, its caption, its end, its light and the events it follows. Most of this
 * is given as functions, so that a row reads the activities, the clock and the player's chapter
 * anew when it is asked. Some rows depend on each other: the contest waits for the gifts, and one
 * soaring row gives way to another. The rows of races share a helper that brings their caption,
 * request and events.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isSwitchedOn } from '#core/gates/switches';
import { HELD_EVENTS } from '#core/goods/held';
import { neighbour } from '#core/neighbours';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { dayStart } from '#core/time/dayStart';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { anyRed } from '#redpoint/anyRed';
import { isAnyTabRed } from '#widgets/base/tabs';
import { inBar } from '../base/entries.ts';
import { activities, type Race, runs } from './activities.ts';

const TEN_YUAN = 20_058;
const FAIRY_VIEW = 'PracticeFairyLotteryView';
const FAIRY_MOON = { type: 31_101 };

/** The rankings of races close so many seconds before these end. */
const CLOSED = 3600;
/** At eleven in the evening those of each day do. */
const DAY_CLOSES = 23 * 3600;

const goals = neighbour('goal', { hasRewards: (): boolean => false });
const harry = neighbour('harry', { harryVo: {} as { secs?: number } });

const isSelling = () => !WxGameUtil.isHideInIOS();
const hasBothGifts = () => activities.checkGiftReward(1) && activities.checkGiftReward(2);
/** They are there for some days only. */
const hasGiftsAhead = () => activities.hasTenYuanGift && !hasBothGifts();
/**
 * The first running one in the list decides. The button, its end and the ranking's id are all read
 * from it, and without one this is undefined.
 */
const soaring = () => activities.soaringGift.find(runs);
/**
 * A second that is missing counts as 0 and so as past. The current second itself is no longer
 * future.
 */
const isFuture = (second = 0) => second > App.clock.serverSecond;

/**
 * The last day still counts: with GOAL_SHOP_DAY_NUM at 8, the goals would be open on day 8 and
 * over on day 9.
 */
function areGoalsOpen(): boolean {
  const isOver = DateUtil.getDayNumber() > StaticData.GOAL_SHOP_DAY_NUM;
  return isSwitchedOn(51) && standing.chapter() >= StaticData.GOAL_TOPBTN_CH && !isOver;
}

function isContestOpen(): boolean {
  return standing.chapter() >= StaticData.HARRY_CH && DateUtil.getDayNumber2() <= StaticData.HARRY3_DAY_NUM;
}

/**
 * Any one of the three is enough, so the button outlives the race while the shop or the bag still
 * runs.
 */
function isSecondSoaring(): boolean {
  const { soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo } = activities;
  const hasCome = standing.chapter() >= StaticData.SOARING_CH;
  return hasCome && [soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo].some(runs);
}

/**
 * The race's end counts while it lies ahead, then the shop's. At second 1000, a race ending at 900
 * and a shop ending at 1500 give 1500; with neither known it is 0.
 */
const endOfSecondSoaring = (): number => {
  const { soaringTwoVo: race, soaringTwoShopVo: shop } = activities;
  return (isFuture(race?.endTime) ? race?.endTime : shop?.endTime) ?? 0;
};

/** Who leads a race stands under its button. */
const leads = (name: string | undefined) => name || Language.getString('rank10');

/** The same, for a race that has the ranking of an event. */
const race = (type: RankKey, event: () => Race | null | undefined) => {
  // The event is looked up on each call, as a row may pass to another event with another id while
  // the bar stands.
  const ranking = () => App.rank.getGeneralRankByType(type, event()?.id);
  // Rows spread this before their own fields, so a list of events in a row replaces the one here
  // and doesn't add to it. Such a row must name GENERAL_RANK_UPDATE again, or a new leader would
  // not reach its caption.
  return {
    caption: () => leads(ranking()?.rank[0]?.name),
    ask: () => void askIfOlder(ranking()?.rtime, () => RankMsgProxy.sendGeneralRank(type)),
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
  };
};

const moonRanking = () => App.rank.getData(RankType.FAIRY_JADE_POOL);

/** The column beside the grid, from above. */
export const columnEntries = inBar('topRight', [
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
  {
    ...race(RankType.cross_fly_rank, soaring),
    type: Type.GOAL,
    label: 'top_soaring',
    open: UIConst.SOARING,
    show: () => !!soaring(),
    // The time runs to the closing of the ranking, not to the end of the event: an end at 10,000
    // gives 6,400.
    until: () => (soaring()?.endTime ?? 0) - CLOSED,
    dot: () => isAnyTabRed(UIConst.SOARING),
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.SHOP_VIP],
  },
  {
    ...race(RankType.cross_fly_2_rank, () => activities.newFeiShengReward),
    type: Type.GOAL,
    label: 'top_soaring',
    open: UIConst.SOARING,
    // This row has the type, label and screen of the one above, so it must stay away while that
    // one shows.
    show: () => !soaring() && runs(activities.newFeiSheng),
    // Counted from the start of the current day, so it moves on by itself each day and needs no
    // end from the event.
    until: () => dayStart(App.clock.serverSecond) + DAY_CLOSES,
  },
  {
    ...race(RankType.SOARING_RANK_TWO, () => activities.soaringTwoVo),
    type: Type.SOARING_TWO,
    label: 'top_soaring_two',
    // An empty or zero p3 also falls back to 1, which a ?? would not do.
    icon: () => `${Type.SOARING_TWO}${activities.soaringTwoVo?.p3 || 1}`,
    open: UIConst.SOARINGTWO,
    show: () => isSelling() && isSecondSoaring(),
    until: endOfSecondSoaring,
    dot: 'checkSoaringTwoRew' as const,
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
  },
  {
    type: Type.HARRY2,
    label: 'top_contest',
    open: UIConst.HARRY,
    // The two gifts of the first minutes come first, and the free one keeps its place.
    show: () => !App.topRightBar.getBtnByType(Type.FREE_GIFT) && !hasGiftsAhead() && isContestOpen(),
    // Once the second has passed, or while none is known, the other text stands here.
    caption: () => Language.getString(isFuture(harry.harryVo.secs) ? 'harry45' : 'harry46'),
    until: () => harry.harryVo.secs ?? 0,
    dot: anyRed('checkHarryDayReward', 'checkWorship'),
    events: [GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES],
  },
  {
    type: Type.TEN_YUAN_GIFT,
    label: 'top_gift',
    open: () => App.ui.openMain(UIConst.PACKS, TEN_YUAN),
    // The contest above asks for the opposite of hasGiftsAhead, so the two are not on show
    // together.
    show: () => App.uiset.isRegistered(UIConst.PACKS) && isSelling() && hasGiftsAhead(),
    caption: () => (isFuture(activities.freeGiftInfo.firstTime) ? '' : Language.getString('preview1')),
    until: () => activities.freeGiftInfo.firstTime,
    dot: 'checkTenYuanOpen' as const,
    events: [
      ...[GEvent.TENYUAN_USER_UPDATE, GEvent.FREE_GIFT_UPDATE],
      ...[GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
    ],
  },
  {
    type: Type.PRACTICE_FAIRY,
    label: 'top_fairy',
    open: () => App.ui.openMain(FAIRY_VIEW),
    show: () => App.uiset.isRegistered(FAIRY_VIEW) && isSelling() && runs(activities.fairyLotteryVo),
    caption: () => leads(moonRanking()?.list[0]?.name),
    ask: () =>
      void askIfOlder(moonRanking()?.rtime, () => RankMsgProxy.getRankList(RankType.FAIRY_JADE_POOL)),
    // The end is that of the ranking, although the lottery decides whether the button shows.
    until: () => activities.fairyRankVo?.endTime ?? 0,
    dot: () => activities.isLit(FAIRY_MOON),
    events: [GEvent.RANK_UPDATE_DATA, GEvent.FUNNY_USER_UPDATE, GEvent.POINT_CHANGE],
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
]);
