/*
 * Adapts the row with slots to bags earned by recharging or by VIP grade. The funnyType tells
 * three cases apart: the VIP grade, the bag given again and again, and all others, which count a
 * plain sum. Slots, choice and claiming stay as in OptionalAllAItem.
 */
import { recordOf, wayToPay } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import type { Goal } from '#widgets/goals/ClaimRow';
import { OptionalAllAItem } from './OptionalAllAItem.ts';

const VIP = 20187;
/** Given once more for each time that as much was recharged. */
const AGAIN = 20188;

const colourOf = (isReached: boolean) => (isReached ? Color.B_S : Color.C_S);

/** A bag of one's choice for what was recharged, or for a VIP grade. */
export class OptionalBuyAddItem extends OptionalAllAItem {
  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    // The target is 0 for every bag here, since the title already tells the progress.
    return goal && bag && { ...goal, title: titleOf(bag), target: 0 };
  }

  protected override countOf({ funnyType, totalGet, haveGet }: FunnyBagData): string {
    const left = totalGet - haveGet;
    // With 5 in all and 2 taken, it says that 3 of 5 are left. Other bags show no count.
    return funnyType === AGAIN ? Language.getString('optionalbuy15', colourOf(left > 0), left, totalGet) : '';
  }

  protected override wayOn(bag: FunnyBagData): Goal['go'] {
    const way = wayToPay(recordOf(bag));
    // Without a way to pay there is none for VIP bags either. Otherwise they lead to the VIP page
    // instead.
    return way && bag.funnyType === VIP ? () => SwitchHelps.openVipAndrecharge() : way;
  }
}

/**
 * The VIP grade is compared as a bare number, while the other two cases turn need and progress
 * into money texts first.
 */
function titleOf({ funnyType, haveFinish, conditionList, isExhausted }: FunnyBagData): string {
  const need = conditionList[0]?.value ?? 0;
  const colour = colourOf(haveFinish >= need);
  if (funnyType === VIP) return Language.getString('optional_all20187', need, colour, haveFinish, need);
  const money = TolvaneUtil.moneyText(need);
  if (funnyType !== AGAIN) {
    const text = Language.getString('optional_all3', colour, TolvaneUtil.moneyText(haveFinish), money);
    return TolvaneUtil.tranString(text);
  }
  // Once all rounds are used up, a progress of 0 is replaced by the need: for a need of 100 the
  // title then reads 100 and not 0. While rounds are left, 0 is shown as it is.
  const paid = TolvaneUtil.moneyText(isExhausted ? haveFinish || need : haveFinish);
  const text = Language.getString('optional_all20188', money, colourOf(!isExhausted), paid, money);
  return TolvaneUtil.tranString(text);
}
