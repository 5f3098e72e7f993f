/*
 * Decides which red dots of the season are lit. The checks pick records out of
 * `App.funny.seasonAllFunnyList` by type number and test them against the player's progress,
 * goods, the clock or the ranking. `seasonRules` hands them out under their names, and `waiting`
 * joins several of them for the button at the top.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import { MORE_CLIMBS } from '../copy/rules.ts';
import { mayClaimThrone, mayLike } from '../rank/throne.ts';
import { canShop, canTrade } from './prices.ts';
import { haveFinshNum } from './quests.ts';
import { Line } from './SeasonManager.ts';
import { getSeasonTaskLeftRedByType, type TaskProgress } from './tasks.ts';

/**
 * Callers put 0 in place of a number that the config lacks.
 */
const numbersOf = (name: 'SEASON_OPEN' | 'SEASON_BOSS_CONFIG') =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst[name]), 'numbers');

const allOf = (type: number): FunnyVo[] =>
  App.funny.seasonAllFunnyList.filter((record) => record.type === type);

/** Challenges left today in the climb of a season, with those that come with the VIP grade. */
export function climbsLeft({ actData }: FunnyVo): number {
  // A grade without this privilege gives NaN here, which `|| 0` turns into no extra challenges.
  const more = Number(App.vip.getPrivilegeByVipGrade(App.vip.vipInfo.vipGrade)[MORE_CLIMBS]) || 0;
  // With 5 challenges a day, 2 from the VIP grade and 3 used, 4 are left. The result isn't held at
  // 0, so compare it with `> 0`.
  return App.campaign.seasonInfo.challenge + more - (Number(actData.p3) || 0);
}

function checkSeasonCopyRedPoint(): boolean {
  const climbs = allOf(30515);
  const last = climbs.at(-1);
  // The last climb in the list decides whether levels remain. With all of them cleared there is no
  // dot, even if challenges are left over.
  if (!last || (last.actData.p1 ?? 0) >= App.campaign.seasonInfo.AllLevel) return false;
  return climbs.some((record) => record.isProcessing && climbsLeft(record) > 0);
}

/**
 * `p5` is keyed by the kind of task, and object keys are strings, hence `Number(kind)`. A kind
 * without progress is passed over before its bags are searched.
 */
const checkSeasonTaskRedPoint = (): boolean =>
  allOf(30519).some(({ actData }) =>
    Object.entries((actData.p5 ?? {}) as Record<string, TaskProgress>).some(
      ([kind, progress]) => (progress.process ?? 0) > 0 && getSeasonTaskLeftRedByType(Number(kind), progress),
    ),
  );

/** Bags that wait for so many days. */
const isDayDue = (type: number) => () =>
  allOf(type).some(({ actData, bagList }) =>
    bagList.some(
      ({ status, conditionList: [first] }) =>
        status !== BagStatus.DONE && (actData.p1 ?? 0) >= (first?.p1 ?? 0),
    ),
  );

/**
 * A ware lights the dot only while the shop is running, the ware isn't used up and the player has
 * enough coins for it.
 */
const checkSeasonShopRedPoint = (): boolean =>
  allOf(30518).some((record) => record.isProcessing && record.bagList.some(canShop));

/** The hours of today in which the boss is there, in seconds. */
export function bossHours(): { start: number; end: number } {
  const [open = 0, end = 0] = numbersOf('SEASON_BOSS_CONFIG');
  // The clock of the day comes in milliseconds, while the config counts seconds from midnight:
  // 43200 and 50400 would mean from noon until two.
  const midnight = DateUtil.curDateZeroClock() / 1000;
  return { start: midnight + open, end: midnight + end };
}

function CheckSeasonBossFightPoint(season: number): boolean {
  const record = App.funny.getCurrSeasnFunnyByType(30516, season);
  if (!record?.isExist || record.isExpired) return false;
  const { start, end } = bossHours();
  const { clock, season: own } = App;
  // Three times must fit: the opening has come, the end hasn't, and the player's own wait in
  // `checkTime` is over. Its initial 0 means no wait.
  const isOn = clock.hasCome(start) && !clock.hasCome(end) && clock.hasCome(own.checkTime);
  // `p4` is 0 while the boss lies defeated, and `p1` holds the challenges left, so both must be
  // above 0.
  return isOn && Number(record.actData.p4) > 0 && (record.actData.p1 ?? 0) > 0;
}

function CheckSeasonBossFunnyPoint(season: number): boolean {
  const record = App.funny.getCurrSeasnFunnyByType(30523, season);
  return !!record?.isExist && !record.isExpired && record.bagList.some(canTrade);
}

/**
 * This `p1` is the record's own, the number of its season, and not the `p1` of `actData`. When two
 * seasons overlap, each is checked under its own number.
 */
const checkSeasonBossRedpoint = (): boolean =>
  allOf(30516).some(({ p1 }) => CheckSeasonBossFightPoint(Number(p1))) ||
  allOf(30523).some(({ p1 }) => CheckSeasonBossFunnyPoint(Number(p1)));

/** Whether a level of the war order can be claimed. */
const CheckSeasonWarReward = (season: number): boolean =>
  !!App.season
    .warVo(season)
    ?.bagList.some(
      ({ status, sort, conditionList: [first] }) =>
        sort > 0 &&
        !((first?.value ?? 0) > 0) &&
        status === BagStatus.CLAIMABLE &&
        (first?.p1 !== Line.PAID || App.funny.seasonIsActive(season)),
    );

/**
 * Without a war order or quest texts the list is undefined, which counts as nothing to claim.
 */
const CheckSeasonFunnyPoint = (season: number): boolean =>
  (App.season.getSeasonTaskGetArr(season)?.length ?? 0) > 0;

/** The throne waits for its holder, or for a like. */
function checkSeasonRankRedPoint(): boolean {
  // Before a ranking has arrived `first` is undefined, and both throne rules are asked with that.
  const [first] = App.rank.getData(RankType.rank_cross_four_boss)?.list ?? [];
  return allOf(30521).some((record) => mayClaimThrone(record, first) || mayLike(record, first));
}

/**
 * These strings must match keys of `seasonRules`, so rename both together. The checks that need a
 * season number aren't among them.
 */
const waiting = anyRed(
  'checkSeasonCopyRedPoint',
  'checkSeasonTaskRedPoint',
  'checkSeasonSignRed',
  'checkSeasonRankRedPoint',
  'checkSeasonLoginRedPoint',
  'checkSeasonShopRedPoint',
  'checkSeasonBossRedpoint',
);

export const seasonRules = {
  // The day is compared first, so before the opening day none of the joined checks runs.
  checkSeasonTopBtnRed: () => DateUtil.getDayNumber2() >= (numbersOf('SEASON_OPEN')[0] ?? 0) && waiting(),
  checkSeasonCopyRedPoint,
  checkSeasonTaskRedPoint,
  checkSeasonSignRed: isDayDue(30514),
  checkSeasonLoginRedPoint: isDayDue(30513),
  checkSeasonShopRedPoint,
  checkSeasonBossRedpoint,
  CheckSeasonBossFightPoint,
  CheckSeasonBossFunnyPoint,
  CheckSeasonWarReward,
  CheckSeasonFunnyPoint,
  checkSeasonRankRedPoint,
  // Widens the second parameter to any object for callers of the rules. The inner call reaches the
  // imported function, not this property.
  getSeasonTaskLeftRedByType: (kind: number, entry: object) =>
    getSeasonTaskLeftRedByType(kind, entry as TaskProgress),
  haveFinshNum,
};
