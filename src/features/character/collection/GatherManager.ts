import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { partsOf, templateOf } from '#core/growth/attributes';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { collection, currentSuit, GatherVo, TOP } from './collection.ts';

/** What a complete suit gives, and how it is completed. */
export interface SuitAttribute {
  temp: AttrTemp | undefined;
  isActivate: boolean;
  desc: string;
  index: number;
}

/** The suits that are collected one after the other. `App.gather` */
export class GatherManager {
  readonly record = new GatherVo();

  get gatherSuitTempList(): UpgradeTemp[] {
    return partsOf(collection).flatMap((suit) => templateOf(collection, suit) ?? []);
  }

  getGradeByIndex(suit: number): number {
    return this.record.s[suit] ?? 0;
  }

  getTotalValByIndex(suit: number): number {
    return this.record.re[suit] ?? 0;
  }

  /** The collected piece of a kind. */
  getGoodsList(sonType: number): GoodsInfo | undefined {
    return goodsList(this.record.ll.map((tid) => `${tid},1`).join('|')).findLast(
      (piece) => piece.sonType === sonType,
    );
  }

  getGatherAtttributeList(): SuitAttribute[] {
    return this.gatherSuitTempList.map(({ name = '', attrid = 0 }, position) => {
      const isActivate = this.getGradeByIndex(position + 1) >= TOP;
      return {
        temp: TemplateManager.getAttriTempsById(attrid + TOP),
        isActivate,
        desc: isActivate ? '' : Language.getString('role53', name),
        index: position + 1,
      };
    });
  }

  /** What completing a suit brings: goods and their count. */
  getFahsionGoodsIdList(position: number): number[] {
    const rewards = parseNotation(TemplateManager.getConfigValue(ConfigConst.COLLECT_EQUIP_REWARD), 'rows');
    return rewards[position] ?? [];
  }

  /** The position of the suit that is worked on. */
  getCurrentGatherSuitIndex(): number {
    return currentSuit(this.record) - 1;
  }
}
