import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { GradeTable } from '#core/data/UpgradeTempCate';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { lineKey } from '../state/offerings.ts';

const OFFERINGS = 1191;

export const isOfferingOpen = (): boolean =>
  isopen(OFFERINGS) && DateUtil.getDayNumber() >= StaticData.FAMILY_OFFER_DAY;

/** How often a day a member can make an offering. */
export const offeringsADay = (): number =>
  Math.trunc(Number(TemplateManager.getConfigValue(ConfigConst.OFFERING_EVERYDAY))) || 1;

/** The goods that give a look, by its grades. */
export const goodsOf = (look: GradeTable): number => Math.trunc(Number(look[1]?.cost)) || 0;

/** What goods cost in tribute; 0 for those that are not for sale. */
export const tributeFor = (goods: number): number =>
  Math.max(0, Math.trunc(Number(TemplateManager.getGoodsTempsById(goods)?.p9)) || 0);

/** What the shop has of a line, in the server's order. */
export function waresOf(master: number): GradeTable[] {
  const looks = TemplateManager.upgradeTempCate?.getSubTempByMasType(master);
  return (App.family.offerShopList[lineKey(master)] ?? []).flatMap((look) => {
    const grades = looks?.[look];
    return grades && tributeFor(goodsOf(grades)) > 0 ? [grades] : [];
  });
}

export const canExchange = (look: GradeTable): boolean =>
  tributeFor(goodsOf(look)) <= (App.family.info.tribute ?? 0);
