import { FunnyBagData, goodsOf } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import type { InsideChargeTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';

/** A season lasts so many days. Then recharges and days with one count anew. */
export const SEASON_DAYS = 14;

/** How the player stands in one of the recharge activities. */
export interface InsideCharge {
  id: number;
  /** The season. */
  p1?: number;
  /** What was recharged in it, or on how many days; of the fight draw the turn. */
  p2?: number;
  levelList?: { id: number; status: number }[];
}

/** A page of the rebates: gifts with `type` −1, else a rebate of `p1` for `p2` on each of some days. */
export interface RebateEntry {
  type: number;
  name: TextKey;
  p1: number;
  p2: number;
  bagList: FunnyBagData[];
}

/** The rows of an activity, in their order. */
export const chargeLevels = (type: number, group?: number): InsideChargeTemp[] =>
  Object.values(TemplateManager.allTemplateData?.insidechargeleveltemp ?? {})
    .filter((row) => row !== undefined)
    .filter(({ insid, p1 }) => insid === type && (group === undefined || p1 === group))
    .sort((a, b) => a.level - b.level);

/** Recharges that count for a whole season. */
export class InsideChargeManager {
  readonly insideChargeObj: { all?: InsideCharge[] } = {};

  getCumulativeSeason(type: number): number {
    return this.entryOf(type)?.p1 ?? 0;
  }

  getCumulativeInfoByGrade(type: number, season: number): { id: number; p2: number; p3: number }[] {
    return chargeLevels(type, season).map(({ tid, p2 = 0, p3 = 0 }) => ({ id: Number(tid), p2, p3 }));
  }

  getNowMoney(type: number): number | undefined {
    return this.entryOf(type)?.p2;
  }

  getBagStatus(type: number, bag: number): number {
    return this.entryOf(type)?.levelList?.find(({ id }) => id === bag)?.status ?? 0;
  }

  /** Nothing is paid back in experience here. */
  getOldExpFunnyVo(): RebateEntry[] {
    return [];
  }

  getNewLeiCFunnyVo(): RebateEntry[] {
    const { LEI_CHONG_TYPE: type } = InsideChargeType;
    const tiers = this.getCumulativeInfoByGrade(type, this.getCumulativeSeason(type));
    return tiers.length ? [{ type: -1, name: 'rebate_season', p1: 0, p2: 0, bagList: [] }] : [];
  }

  getNewLianCFunnyVo(): RebateEntry[] {
    const { LIAN_CHONG_TPYE: type } = InsideChargeType;
    const days = this.getNowMoney(type) ?? 0;
    const rows = chargeLevels(type);
    const bagList = rows.map(({ tid, level, p4, p5 }) => {
      const goods = parseNotation(p5, 'rows').map(([one, count = 1]) => goodsOf(one, count));
      const isTaken = this.getBagStatus(type, Number(tid)) === BagStatus.DONE;
      const reached = days >= p4 ? BagStatus.CLAIMABLE : BagStatus.UNMET;
      return new FunnyBagData({
        id: Number(tid),
        sort: level,
        haveFinish: days,
        totalFinish: p4,
        status: isTaken ? BagStatus.DONE : reached,
        rewardList: goods.map(({ tid: tempId, count }) => ({ tempId, count })),
      });
    });
    const [{ p2 = 0, p3 = 0 } = {}] = rows;
    return rows.length ? [{ type, name: 'rebate_days', p1: p3, p2, bagList }] : [];
  }

  private entryOf(type: number): InsideCharge | undefined {
    return this.insideChargeObj.all?.find(({ id }) => id === type);
  }
}
