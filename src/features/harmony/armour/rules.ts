import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { canRaise } from '#core/growth/raiseState';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { type ArmourRecord, armourGrades, armourSteps, gradeSuit, SUIT, stepSuit } from './growth.ts';

/** A gift of the armour, as the configuration has it. */
export interface ArmourGift {
  /** 1 for the step suit. */
  type: number;
  /** The level that its suit must have. */
  target: number;
  rewardStr: string;
  /** Whose icon stands beside the price, and the price in fairy jade. */
  cost: string;
  /** Its key there. */
  index: string;
}

export function armourGifts(): ArmourGift[] {
  const rows =
    TemplateManager.getConfigValue3<Record<string, Omit<ArmourGift, 'index'>>>(ConfigConst.HARMONY_GIFT) ??
    {};
  return Object.entries(rows).map(([index, gift]) => ({ ...gift, index }));
}

export const isBought = (record: Record<string, number>, { index }: Pick<ArmourGift, 'index'>): boolean =>
  record[`gift_${index}`] === 1;
export const priceOf = ({ cost }: ArmourGift): { icon: number; price: number } => {
  const [icon = 0, price = 0] = parseNotation(cost, 'numbers');
  return { icon, price };
};

/** The level of the suit that a gift goes by. */
export const levelFor = ({ type }: ArmourGift, record: ArmourRecord = App.harmony): number =>
  (type === 1 ? stepSuit : gradeSuit).grade(record, SUIT);

const isOpen = () => App.harmony.checkHarmonyBtn();
const canRaiseAny = (growth: Growth<ArmourRecord>) => partsOf(growth).some((part) => canRaise(growth, part));

export const armourRules: Partial<RedPointRules> = {
  checkArmorStepByTemp: ({ tid }) => canRaise(armourSteps, UpgradeTemplate.getSubTypeByTid(tid)),
  checkArmorGradeByTemp: ({ tid }) => canRaise(armourGrades, UpgradeTemplate.getSubTypeByTid(tid)),
  checkArmorStepSuitRed: () => canRaise(stepSuit, SUIT),
  checkArmorGradeSuitRed: () => canRaise(gradeSuit, SUIT),
  checkArmorStepRed: () => isOpen() && (canRaiseAny(armourSteps) || RedPointUtils.checkArmorStepSuitRed()),
  checkArmorGradeRed: () => isOpen() && (canRaiseAny(armourGrades) || RedPointUtils.checkArmorGradeSuitRed()),
  /** Those that wait for their suit stand behind those that don't. */
  checkArmorReward: (gift) => levelFor(gift as ArmourGift) < (gift as ArmourGift).target,
  /** Something new can be bought. Whoever has looked at it needs no dot. */
  checkArmorGiftRed: () =>
    isOpen() &&
    App.harmony.armorGiftRed !== 1 &&
    armourGifts().some(
      (gift) =>
        !isBought(App.harmony.armorGiftStatus, gift) &&
        levelFor(gift) >= gift.target &&
        App.playerVo.fjade > priceOf(gift).price,
    ),
};
