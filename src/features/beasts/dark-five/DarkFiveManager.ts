/*
 * Holds the state of the elements on the client and answers what can be raised and whether the
 * feature is open. One DarkFiveVo per element is built by init and filed three ways: in order, by
 * element and by goods. Messages from the server then write grades, skill level and power into it,
 * and changes in the bag arrive through upgradeGoodsNum.
 */
import { parseNotation } from '#core/data/notation';
import { GObj } from '#core/GObj';
import { type Gate, gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { heldCount } from '#core/goods/held';
import { partsOf } from '#core/growth/attributes';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { DarkFiveVo } from './DarkFiveVo.ts';
import { elements, elementsAt, stepTemplate, type WheelState } from './growth.ts';

const SWITCH = 6035;

/** The five elements of the player. */
export class DarkFiveManager implements WheelState {
  static get instance(): DarkFiveManager {
    return instanceOf(DarkFiveManager);
  }

  allinfoDict: DarkFiveVo[] = [];
  tidDict: Record<string, DarkFiveVo | undefined> = {};
  /** By the goods that raise them. */
  itemDict: Record<string, DarkFiveVo | undefined> = {};
  skillLv = 0;
  allCap = 0;

  /**
   * Appends to the list, so a second run would double the elements. One without a template for its
   * first step is left out.
   */
  init(): void {
    for (const subType of partsOf(elements)) {
      const temp = stepTemplate(subType, 1);
      if (!temp) continue;
      // The first number of the cost is the id of the goods; itemDict is keyed by it for good,
      // even when a later price asks for others.
      const [tid = 0] = parseNotation(temp.cost, 'numbers');
      const element = Object.assign(GObj.create(DarkFiveVo), { subType });
      element.goods.tid = tid;
      element.count = heldCount(tid);
      this.itemDict[tid] = element;
      this.tidDict[subType] = element;
      this.allinfoDict.push(element);
    }
  }

  get grades(): Record<string, number> {
    return Object.fromEntries(this.allinfoDict.map(({ subType, grade }) => [subType, grade]));
  }

  getUpSkillNum(step: number): number {
    return elementsAt(this.grades, step);
  }

  /**
   * Measured against the current step's template; without one, any grade will do.
   */
  isAllMax(): boolean {
    return this.allinfoDict.every(({ grade, temp }) => grade >= (temp?.maxgrade ?? 0));
  }

  /**
   * For sorting: red ones come first, equals keep their order.
   */
  voRed(a: DarkFiveVo, b: DarkFiveVo): number {
    return Number(b.isRed) - Number(a.isRed);
  }

  voUpGrade(a: DarkFiveVo, b: DarkFiveVo): number {
    return Number(b.isGrade) - Number(a.isGrade);
  }

  /** The player has more or fewer of some goods. */
  upgradeGoodsNum(goodsId: number, count: number): void {
    const own = this.itemDict[goodsId];
    if (own) own.count = count;
    const [opener] = parseNotation(this.allinfoDict[0]?.temp?.p5, 'numbers');
    // Goods of no element matter only if they are the opener named in p5. Then those elements are
    // updated whose price asks for it now.
    if (own || goodsId !== opener) return;
    for (const element of this.allinfoDict) if (element.goods.tid === goodsId) element.update();
  }

  isOpen(tip = false): boolean {
    return isBehind(
      tip,
      gate(() => standing.rebirth() >= StaticData.DARK_FIVE_LV, 'anima28'),
    );
  }

  isShow(tip = false): boolean {
    const { DARK_FIVE_SHOW } = StaticData;
    return isBehind(
      tip,
      gate(() => standing.rebirth() >= DARK_FIVE_SHOW, '412', DARK_FIVE_SHOW),
    );
  }
}

/** With a tip the player reads what is still closed. */
function isBehind(tip: boolean, own: Gate): boolean {
  // The switch comes first and gets the tip itself, so its gate carries no text.
  const gates = [gate(() => isopen(SWITCH, tip)), own];
  return tip ? passes(...gates) : gates.every(({ test }) => test());
}
