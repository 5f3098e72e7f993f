/*
 * Answers where a red dot belongs, for single fashions, their pills, suits and the collection.
 * Single rules ask the growth system whether something can rise, and the entrance to the suits
 * joins the smaller rules into one.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { lookBy, SHARED } from '#core/growth/Look';
import { canRaise, costOf, raiseState } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isCollecting, ownSteps } from './collection.ts';
import { fashions } from './fashions.ts';
import { suits } from './suits.ts';

/**
 * The growth functions want the part, while the callers hand over a template, so its tid is
 * translated here.
 */
const partOf = ({ tid }: { tid: number }) => UpgradeTemplate.getSubTypeByTid(tid);

export const fashionRules: Partial<RedPointRules> = {
  checkOneFashionRedPoint: (template) => canRaise(fashions.raise, partOf(template)),
  checkOneSoulRedPoint: (template) => canRaise(fashions.soulPills, partOf(template)),
  // Before there is any information on fashions, the answer is no.
  checkFashionRedPoint: () =>
    App.imm.getImmInfoByType(MasterType.FASHION)?.skins.some(({ isAllRed }) => isAllRed) ?? false,
  checkFashionAndMountPctRedPoint(master) {
    const look = lookBy(master);
    // These pills count for all looks of a kind together, so one shared part stands for them.
    return !!look && canRaise(look.pctPills, SHARED);
  },

  /** A suit keeps one of the goods that raise it. */
  checkSuitRedHandler(template) {
    const suit = partOf(template);
    const { is, grade } = raiseState(suits, suit);
    const [cost] = costOf(suits, suit, grade);
    // With a cost of 3, three pieces give no dot and four do. A suit that costs nothing only has
    // to be ready.
    return is === 'ready' && (!cost || heldCount(cost.tid) > cost.count);
  },
  checkSuitCollect: () => isCollecting() && ownSteps().claimable.length > 0,
  checkSuitEntranceRedHandler: anyRed('checkSuitCollect', () =>
    partsOf(suits).some((suit) => {
      // A suit without a template is passed over and can't light the entrance.
      const template = templateOf(suits, suit);
      return !!template && RedPointUtils.checkSuitRedHandler(template);
    }),
  ),
};
