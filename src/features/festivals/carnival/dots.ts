/*
 * Decides from the client's copy of the carnival state which red dots are lit. Each rule walks the
 * goals of a kind and compares their state with what the manager in App.revelry holds. Collected
 * kinds trust the REACHED state from the server and check that rewards are left; counted kinds
 * compare the count with the need themselves. checkRevelry then joins the rules of the tabs by
 * their names.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { hasBit } from '#core/hasBit';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { isDue } from '../../bosses/shura/dues.ts';
import { goalsOf, Kind, levels, needOf, State } from './goals.ts';
import type { RevelryManager } from './RevelryManager.ts';

type Counter = (id: number) => number;

/** Whether a reward of which there are only so many is still to be had. */
function isLeft(kind: Kind, id: number, taken: Counter): boolean {
  // A goal that is not in the config, or has no sum, is read as 0 and so as unlimited. With a sum
  // of 50, 49 taken still gives true and 50 gives false.
  const { sum = 0 } = goalsOf(kind).get(id) ?? {};
  return !sum || taken(id) < sum;
}

/**
 * A kind without goals gives false, so a missing config leaves its dot off.
 */
const anyOf = (kind: Kind, test: (id: number) => boolean) => [...goalsOf(kind).keys()].some(test);

/**
 * Returns a rule that reads App.revelry at each check instead of when this module loads. The
 * getters are taken off the manager and called without it, so they have to work without `this`.
 */
const collected =
  (kind: Kind, states: (own: RevelryManager) => Counter, taken: (own: RevelryManager) => Counter) => () =>
    anyOf(kind, (id) => states(App.revelry)(id) === State.REACHED && isLeft(kind, id, taken(App.revelry)));

/** Goals that the client counts itself. */
const counted =
  (kind: Kind, count: (own: RevelryManager) => number, states: (own: RevelryManager) => Counter) => () =>
    [...goalsOf(kind)].some(
      ([id, goal]) => count(App.revelry) >= needOf(goal) && states(App.revelry)(id) === State.OPEN,
    );

/** Whether the reward of a level can be claimed, from the line for everybody or from that for the gold card. */
export function isLevelDue(place: number, line: number): boolean {
  // Each line has its own mask of claimed rewards, in which the bit is the place in levels(), not
  // the level itself.
  const { award_state_0, award_state_1 } = App.revelry.upgradeRewStateDict;
  // A place past the end of the list compares with undefined, which is false, so it is not due.
  const isReached = standing.level() >= levels()[place];
  if (!isReached || hasBit(line ? award_state_1 : award_state_0, place)) return false;
  return !line || App.supreme.supremeVO.isGold;
}

/**
 * Holds for a boss that is still unbeaten too; isBossPaid adds the check that it was beaten.
 */
const checkRevelryBossAwardCount = (id: number): boolean =>
  App.revelry.getbossState(id) !== State.CLAIMED && isLeft(Kind.BOSS, id, App.revelry.getbossAwardCount);

/**
 * Needs the level for these bosses, a reward that is not yet claimed or used up, and a fight that
 * is due.
 */
const canWinBoss = (id: number): boolean =>
  standing.level() >= StaticData.SHURA_CH &&
  checkRevelryBossAwardCount(id) &&
  isDue(App.shura.getSubBossByTid(id));

/** The boss was beaten, and something is left for that. */
export const isBossPaid = (id: number): boolean =>
  App.revelry.getbossState(id) === State.REACHED && checkRevelryBossAwardCount(id);

export const isBossDue = (id: number): boolean => isBossPaid(id) || canWinBoss(id);

export const revelryRules: Partial<RedPointRules> = {
  checkRevelryBossAwardCount,
  checkSkinsCollect: (suit) => App.revelry.getSkinState(suit) === State.REACHED,
  checkRevelryFristKill: () => anyOf(Kind.BOSS, canWinBoss),
  checkRevelryEquipCollect: collected(
    Kind.EQUIP,
    (own) => own.getEquipState,
    (own) => own.getEquipAwardCount,
  ),
  checkRevelryGodSuitCollect: collected(
    Kind.GOD_SUIT,
    (own) => own.getGodsuitState,
    (own) => own.getGodsuitAwardCount,
  ),
  // The same test as checkSkinsCollect, over all suits in the config.
  checkAllSkinsCollect: () => anyOf(Kind.SKIN, (suit) => App.revelry.getSkinState(suit) === State.REACHED),
  checkRevelryMartail: () => App.revelry.martailState === State.REACHED,
  checkRevelryHarry: () => App.revelry.harryState === State.REACHED,
  checkRevelryBossRedPoint: counted(
    Kind.KILLS,
    (own) => own.killMultiBossCount,
    (own) => own.getRevelryBossState,
  ),
  checkRevelryPointRedPoint: counted(
    Kind.POINTS,
    (own) => own.revelryPointCnt,
    (own) => own.getPointRewState,
  ),
  checkRevelryJadeRedPoint: counted(
    Kind.JADE,
    (own) => own.revelryJadeCnt,
    (own) => own.getJadeRewState,
  ),
  checkRevelryTresureRedPoint: counted(
    Kind.TREASURE,
    (own) => own.revelryTresureCnt,
    (own) => own.getTresureRewState,
  ),
  // One claimable reward on either line is enough. The gold card is checked inside isLevelDue, so
  // the second line adds nothing for other players.
  checkRevelryUpgrade: () => levels().some((_, place) => isLevelDue(place, 0) || isLevelDue(place, 1)),
  checkRevelry: anyRed(
    'checkRevelryFristKill',
    'checkRevelryEquipCollect',
    'checkRevelryGodSuitCollect',
    'checkAllSkinsCollect',
    'checkRevelryMartail',
    'checkRevelryHarry',
    'checkRevelryBossRedPoint',
    'checkRevelryPointRedPoint',
    'checkRevelryJadeRedPoint',
    'checkRevelryTresureRedPoint',
    'checkRevelryUpgrade',
  ),
};
