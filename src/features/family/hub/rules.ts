/*
 * Decides when the family's dots light, from the state that `App` holds. Each rule reads that
 * state anew and changes nothing, so it can be asked at any time. `checkFamilyRedPoint` sums up
 * many of them, together with rules of other features, for members only.
 */
import { App } from '#core/App';
import { shortOf } from '#core/goods/enough';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { familySkills } from '../state/growth.ts';
import { Office } from '../state/protocol.ts';
import { GIFTS, thresholdOf } from '../state/rules.ts';

const hunt = neighbour('familyHunter', { isDue: (): boolean => false });

const isLeader = () => App.family.info.isJoin && App.family.info.jobType === Office.LEADER;

/** A gift of coins that the player has left for today. */
const isGiftDue = (): boolean => {
  const { isJoin, gifts } = App.family.info;
  const [coins] = GIFTS;
  // A missing count is taken as 0, so the first gift of the day is due. With a `daily` of 3,
  // counts 0 to 2 pass and 3 doesn't.
  return isJoin && (gifts[0] ?? 0) < coins.daily && !shortOf(coins);
};

/** The family's dots. They ask what the player can do, and the server answers by the same. */
export const familyRules = {
  checkFamilySkillRedPoint: () => partsOf(familySkills).some((skill) => canRaise(familySkills, skill)),
  checkFamilylarRedPoint: isGiftDue,
  checkFamilyTaskRedPoint: () =>
    App.family.info.isJoin && App.task.familyTaskList.some((task) => task.taskOver && !task.isComp),
  checkFamilylarWeekRewardRedPoint: () => {
    const { info, larInfo, weekRewardList } = App.family;
    // The place in the list is also the bit in `status`, so the list's order must match the one in
    // which prizes are marked as fetched.
    const isDue = (entry: string, index: number) =>
      thresholdOf(entry) <= larInfo.weekOffer && !hasBit(larInfo.status, index);
    return info.isJoin && weekRewardList.some(isDue);
  },
  checkFamilylarUpgradeRedPoint: () => {
    const { larInfo } = App.family;
    return isLeader() && !larInfo.isMax && larInfo.numGrade > larInfo.larGrade;
  },
  checkFamilyWelfare: () => App.family.info.isJoin && !App.family.info.frgs,
  checkFamilyUpgrade: () => {
    const { gradePrice, funds } = App.family.info;
    // A price of 0 never lights the dot; otherwise empty funds would pass, as 0 >= 0.
    return isLeader() && gradePrice > 0 && funds >= gradePrice;
  },
  checkApplyRedPoint: () => {
    const { joinMsgNum, membersNum, memberLimit } = App.family.info;
    return App.family.isPower && joinMsgNum > 0 && membersNum < memberLimit;
  },
  // `isAnythingDue` is a constant set further down. That works because it is read when the rule is
  // called, not while this object is built.
  checkFamilyRedPoint: () => App.family.info.isJoin && isAnythingDue(),
} satisfies Partial<RedPointRules>;

const isAnythingDue = anyRed(
  ['checkFamilySecret', false],
  'checkFamilylarRedPoint',
  'checkFamilyTaskRedPoint',
  'checkFamilylarWeekRewardRedPoint',
  () => isLeader() && familyRules.checkFamilylarUpgradeRedPoint(),
  'checkFamilyWelfare',
  'checkDragonAllRedPoint',
  'checkMonsterPoint',
  'checkBattleshipRed',
  'checkWarShipPoint',
  () => hunt.isDue(),
  'checkGoldRatRedPoint',
);
