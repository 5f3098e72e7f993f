import { contributedTable } from '../contributions.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { standing } from '../gates/standing.ts';
import { heldCount } from '../goods/held.ts';
import { moneyGoods } from '../goods/money.ts';
import { instanceOf } from '../services.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { ShopTemp } from '../tables/templates.ts';
import { type Buyer, basketOf, type Purchase, ShopType } from './rules.ts';

declare module '#core/contributions' {
  interface Feature {
    /** Goods that are nothing for the player now, by their ids. Shops keep them back. */
    useless?: Record<number, () => boolean>;
  }
}

/** Kinds of money that no shop of the manager takes, though other prices name them. */
const ELSEWHERE = [7, 8, 9, 17, 18, 22];
/** Those that are also found by the goods that stand for them. */
const BY_GOODS = [1, 2, 3, 4, 5, 6, 10, 11, 12, 13, 14, 15, 16, 19];

/** Bought counts by the shop ids of an offer that changes. */
type Offer = Record<string, number>;

/**
 * All goods of all shops, and how much of each money the player has. The lists hold the templates themselves, on which
 * the number bought stands as `buyCount`; a caller that sorts or filters takes a copy.
 */
export class ShopManager {
  _propShopArr: ShopTemp[] = [];
  _vipShopArr: ShopTemp[] = [];
  _blackShopArr: ShopTemp[] = [];
  _shareShopArr: ShopTemp[] = [];
  _goalShopArr: ShopTemp[] = [];
  _jadeSellGoods: ShopTemp[] = [];
  _zhenbaoSellGoods: ShopTemp[] = [];
  _familyGoods: ShopTemp[] = [];
  _crossShopAll: ShopTemp[] = [];
  _SupremacyTreasury: ShopTemp[] = [];
  _godGoodsDic: ShopTemp[] = [];
  _videoadGoodsDic: ShopTemp[] = [];
  _godSpiritDic: ShopTemp[] = [];
  _goldBeanShop: ShopTemp[] = [];
  _cpPkShop: ShopTemp[] = [];
  _shadowShop: ShopTemp[] = [];
  _exclusiveShop: ShopTemp[] = [];
  _vipShop: ShopTemp[] = [];
  _eightTrigramsShop: ShopTemp[] = [];
  _allShopGoodsInfoDic: Record<string, ShopTemp> = {};

  /** The goods that change: when they last did, how often the player had them changed, and what there is now. */
  blackRefreshTime = 0;
  blackRefreshCount = 0;
  blackGoodsDic: Offer = {};
  blackSellGoods: ShopTemp[] | null = null;
  mysticRefreshTime = 0;
  mysticRefreshCount = 0;
  mysticGoodsDic: Offer = {};
  mysticSellGoods: ShopTemp[] | null = null;

  /** The levels of the shops that rise by what is bought; nothing stands for the first. */
  jadeCurrGradeValue?: number;
  zhenbaoCurrGradeValue?: number;
  familyGradeValue?: number;
  tianZunGradeValue?: number;
  tianShenGradeValue?: number;

  /** The rebirth grade for which the list of the cross-server shop was made. */
  userLifeGrade?: number;
  _crossShop: ShopTemp[] = [];
  private _eightTrigramsGoods: Record<number, ShopTemp[]> = {};

  static get instance(): ShopManager {
    return instanceOf(ShopManager);
  }

  static compareGoodsBySort(a: ShopTemp, b: ShopTemp): number {
    return (a.sort ?? 0) - (b.sort ?? 0) || a.tid - b.tid;
  }

  /** What everybody may buy comes first. */
  static compareGoodsByMinVip(a: ShopTemp, b: ShopTemp): number {
    return (a.nminvip ?? 0) - (b.nminvip ?? 0) || ShopManager.compareGoodsBySort(a, b);
  }

  init(): void {
    const all = Object.values(TemplateManager.allTemplateData?.shoptemp ?? {});
    for (const goods of all.sort((a, b) => a.tid - b.tid)) {
      this._allShopGoodsInfoDic[goods.tid] = goods;
      this.getShopGoodsListByShopType(goods.type)?.push(goods);
    }
    const unsorted: (ShopTemp[] | null)[] = [this._crossShopAll, this._godSpiritDic, this._goldBeanShop];
    for (const type of Object.values(ShopType)) {
      const list = this.getShopGoodsListByShopType(type);
      if (!unsorted.includes(list)) list?.sort(ShopManager.compareGoodsBySort);
    }
    this.upEightTrigrams();
  }

  /** How often the player had the goods changed, against the free changes of the VIP grade. */
  get refreshTimes(): number {
    return this.blackRefreshCount;
  }

  getShopGoodsByShopId(id: number | string): ShopTemp | undefined {
    return this._allShopGoodsInfoDic[id];
  }

  getShopGoodsListByShopType(type: number): ShopTemp[] | null {
    const lists: Record<number, ShopTemp[] | undefined> = {
      1: this._propShopArr,
      2: this._propShopArr,
      [ShopType.VIP]: this._vipShopArr,
      [ShopType.BLACK]: this._blackShopArr,
      [ShopType.SHARE]: this._shareShopArr,
      [ShopType.GOAL]: this._goalShopArr,
      [ShopType.JADE]: this._jadeSellGoods,
      [ShopType.ZHENBAO]: this._zhenbaoSellGoods,
      [ShopType.FAMILY]: this._familyGoods,
      [ShopType.CROSS]: this._crossShopAll,
      [ShopType.SUPREMACY]: this._SupremacyTreasury,
      [ShopType.GOD]: this._godGoodsDic,
      [ShopType.VIDEO]: this._videoadGoodsDic,
      [ShopType.GOD_SPIRIT]: this._godSpiritDic,
      [ShopType.GOLD_BEAN]: this._goldBeanShop,
      [ShopType.COUPLE]: this._cpPkShop,
      [ShopType.SHADOW]: this._shadowShop,
      [ShopType.EXCLUSIVE]: this._exclusiveShop,
      [ShopType.VIP_GRADES]: this._vipShop,
      [ShopType.EIGHT_TRIGRAMS]: this._eightTrigramsShop,
    };
    return lists[type] ?? null;
  }

  /** What a shop offers the player now: of changing shops their offer, of levelled ones the level. */
  goodsOnSale(type: number): ShopTemp[] {
    if (type === ShopType.BLACK) return this.getBlackShopGoods();
    if (type === ShopType.CROSS) return this.crossShop;
    if (type === ShopType.JADE) return this.getJadeSellGoodsByType();
    if (type === ShopType.ZHENBAO) return this.getZhenBaoSellGoodsByType();
    if (type === ShopType.SUPREMACY) return this.getTianZunShopGoods();
    if (type === ShopType.GOD) return this.getTianShenShopGoods();
    if (type === ShopType.FAMILY) return goodsOfGrade(this._familyGoods, this.familyGradeValue);
    const useless = contributedTable('useless');
    return (this.getShopGoodsListByShopType(type) ?? []).filter(
      (goods) => goods.type === type && !useless[goods.itemid]?.(),
    );
  }

  /** What one press would buy of these, with the player's money or any other. */
  basketOf(goods: readonly ShopTemp[], held: (tid: number) => number = heldCount): Purchase[] {
    return basketOf(goods, buyer, held);
  }

  /** The goods of the cross-server shop for the player's rebirth grade. */
  get crossShop(): ShopTemp[] {
    const grade = standing.rebirth();
    if (grade !== this.userLifeGrade || !this._crossShop.length) {
      this.userLifeGrade = grade;
      this._crossShop = this._crossShopAll.filter(
        ({ needminfairy = 0, needmaxfairy = Number.NaN }) => needmaxfairy >= grade && needminfairy <= grade,
      );
    }
    return this._crossShop;
  }

  getBlackShopGoods(): ShopTemp[] {
    this.blackSellGoods = this.offered(this.blackGoodsDic);
    return this.blackSellGoods;
  }

  getMysticShopGoods(): ShopTemp[] {
    this.mysticSellGoods = this.offered(this.mysticGoodsDic);
    return this.mysticSellGoods;
  }

  getJadeSellGoodsByType(): ShopTemp[] {
    return goodsOfGrade(this._jadeSellGoods, this.jadeCurrGradeValue, StaticData.JADE_SHOP_MAX_GRADE);
  }

  getZhenBaoSellGoodsByType(): ShopTemp[] {
    return goodsOfGrade(
      this._zhenbaoSellGoods,
      this.zhenbaoCurrGradeValue,
      StaticData.ZHENBAO_SHOP_MAX_GRADE,
    );
  }

  /** How much of the level is bought. */
  getJadeShopValue(): number {
    return boughtOf(this.getJadeSellGoodsByType());
  }

  getZhenBaoShopValue(): number {
    return boughtOf(this.getZhenBaoSellGoodsByType());
  }

  getTianZunShopGoods(): ShopTemp[] {
    return goodsOfGrade(this._SupremacyTreasury, this.tianZunGradeValue);
  }

  getTianShenShopGoods(): ShopTemp[] {
    return goodsOfGrade(this._godGoodsDic, this.tianShenGradeValue);
  }

  /** Pages of the exchange of the eight trigrams, each with one money. */
  get eightTrigramsGoods(): Record<number, ShopTemp[]> {
    return this._eightTrigramsGoods;
  }

  /** The player's amount of a kind of money. */
  getMoneyByMoneyType(type: number): number {
    const tid = ELSEWHERE.includes(type) ? null : moneyGoods(type);
    return tid ? heldCount(tid) : 0;
  }

  getMoneyByMoneyTid(tid: number): number {
    return BY_GOODS.some((type) => moneyGoods(type) === tid) ? heldCount(tid) : 0;
  }

  private offered(offer: Offer): ShopTemp[] {
    const goods = Object.keys(offer).flatMap((id) => this._allShopGoodsInfoDic[id] ?? []);
    for (const one of goods) one.buyCount = offer[one.tid];
    return goods.sort(ShopManager.compareGoodsBySort);
  }

  private upEightTrigrams(): void {
    const pages = new Map<number, ShopTemp[]>();
    for (const goods of this._eightTrigramsShop) {
      const page = pages.get(goods.moneytype);
      if (page) page.push(goods);
      else pages.set(goods.moneytype, [goods]);
    }
    this._eightTrigramsGoods = Object.fromEntries(
      [...pages.values()].map((page, index) => [index + 1, page]),
    );
  }
}

/** The player as a buyer. */
export const buyer: Buyer = {
  get vip() {
    return standing.vip();
  },
  get rebirth() {
    return standing.rebirth();
  },
  reached: (kind) => (shopConditions[kind] ?? standing.rebirth)(),
};

/** Kinds of conditions of shop goods; every other one is a rebirth grade. */
const shopConditions: Record<number, (() => number) | undefined> = {
  1: standing.level,
  2: standing.realm,
  13: standing.chapter,
};

/** The goods of a level, of which the last one stays; those that name none are always there. */
export function goodsOfGrade(
  goods: readonly ShopTemp[],
  level = 1,
  most = Number.POSITIVE_INFINITY,
): ShopTemp[] {
  const shown = Math.min(Math.max(level, 1), most);
  return goods.filter(({ grade }) => grade === undefined || grade === shown);
}

function boughtOf(goods: readonly ShopTemp[]): number {
  return goods.reduce((sum, { buyCount = 0 }) => sum + buyCount, 0);
}
