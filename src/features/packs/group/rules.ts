/*
 * Decides which red dots of these offers light. checkOptionalAllVoRed judges one chest by its
 * bags; the others look over the current records and rest on hasReceiveBag or, for group gifts, on
 * players joined and money recharged. They read App at each call and keep nothing.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { groupPurchase, Terms } from './activities.ts';
import { chestsNow, isOpenTo } from './chests.ts';

function checkOptionalAllVoRed(activity: object): boolean {
  // A record that is null or undefined turns into {} and so counts as unlit.
  const { isExist, bagList, p1: paid } = (activity ?? {}) as FunnyVo;
  if (!isExist) return false;
  for (const { conditionList, status, isExhausted } of bagList) {
    const [terms] = conditionList;
    if (!terms || isExhausted) continue;
    const { value, p1: need = 0 } = terms;
    // What is free and open decides for all of them.
    if (value === Terms.MONEY && !need) return status === BagStatus.UNMET;
    const { acvalue, fjade } = App.playerVo;
    const reached: Record<number, number> = {
      [Terms.ACTIVITY]: acvalue,
      [Terms.JADE]: fjade,
      [Terms.RECHARGE]: Number(paid) || 0,
    };
    // Activity, jade and recharge are measured against need, so a paid sum of 50 lights a bag that
    // asks for 50 but not one that asks for 51. Other terms go by the status of the bag.
    if (value in reached ? reached[value] >= need : status === BagStatus.CLAIMABLE) return true;
  }
  return false;
}

/** Somebody who has recharged enough finds a tier open. */
function checkGroupPurchaseRedPoint(): boolean {
  // What remains after re are the counts by bag id, which say what has been taken.
  const { re, ...taken } = App.funny.groupPurchaseInfo;
  return App.funny
    .running(groupPurchase)
    .some(({ bagList }) =>
      bagList.some(
        ({ id, p1, conditionList: [terms] }) =>
          !taken[id] && Number(p1) <= re && App.playerVo.charge >= (terms?.value ?? 0),
      ),
    );
}

export const rules: Partial<RedPointRules> = {
  checkGroupPurchaseRedPoint,
  checkOptionalAllVoRed,
  // Chapter and day come first; before them even a claimable chest stays dark.
  checkOptionalAllRed: () =>
    standing.chapter() >= StaticData.OPTIONAL_ALL_CH &&
    DateUtil.getDayNumber2() >= StaticData.OPTIONAL_ALL_DAY &&
    chestsNow().some(({ hasReceiveBag }) => hasReceiveBag),
  checkOptionalBuyRed: () =>
    App.funny.optionalBuyList.some((record) => record.isExist && isOpenTo(record) && record.hasReceiveBag),
  checkOptionalGemRed: () => {
    const { optionalGemVo } = App.funny;
    return !!optionalGemVo?.isExist && optionalGemVo.hasReceiveBag;
  },
};
