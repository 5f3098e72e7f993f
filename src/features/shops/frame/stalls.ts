import { App } from '#core/App';
import { levelIndex } from '#core/gates/hijackingLevel';
import { isReduced } from '#core/gates/isReduced';
import { type Gate, gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { isBargain } from '#core/shop/gates';
import { ShopType } from '#core/shop/rules';
import { StaticData } from '#core/tables/StaticData';
import type { TextNames } from '#engine/ui/Label';

type Key = keyof TextNames;

/** A shop of the market: a tab, with somebody who keeps it. */
export interface Stall {
  type: number;
  /** The id of its tab, and the frame's field that holds the button. */
  id: string;
  button: string;
  label: Key;
  keeper: Key;
  beast: string;
  /** The kind of money that the player sees the amount of. */
  money: number;
  gates?: () => (Gate | false)[];
}

/** In the order of the tabs, by whose numbers callers open them. */
export const stalls: readonly Stall[] = [
  {
    type: ShopType.BLACK,
    id: 'BlackShopView',
    button: 'equipBtn',
    label: 'market_black',
    keeper: 'market_black_keeper',
    beast: 'panda',
    money: 6,
  },
  {
    type: ShopType.PROPS,
    id: 'PropsShopView',
    button: 'propsBtn',
    label: 'market_props',
    keeper: 'market_props_keeper',
    beast: 'turtle',
    money: 2,
  },
  {
    type: ShopType.JADE,
    id: 'JadeShopView',
    button: 'propsBtn1',
    label: 'market_jade',
    keeper: 'market_jade_keeper',
    beast: 'deer',
    money: 10,
  },
  {
    type: ShopType.CROSS,
    id: 'CrossShopView',
    button: 'propsBtn4',
    label: 'market_cross',
    keeper: 'market_cross_keeper',
    beast: 'horse',
    money: 13,
    gates: () => [gate(() => isopen(1065))],
  },
  {
    type: ShopType.SHARE,
    id: 'ShareShopView',
    button: 'shareBtn',
    label: 'market_share',
    keeper: 'market_share_keeper',
    beast: 'rabbit',
    money: 4,
  },
  {
    type: ShopType.FAMILY,
    id: 'FamilyShopView',
    button: 'familyBtn',
    label: 'market_family',
    keeper: 'market_family_keeper',
    beast: 'ox',
    money: 12,
    gates: () => [gate(() => !isReduced())],
  },
  {
    type: ShopType.ZHENBAO,
    id: 'ZhenbaoShopView',
    button: 'zhenbaoBtn',
    label: 'market_zhenbao',
    keeper: 'market_zhenbao_keeper',
    beast: 'qilin',
    money: 11,
  },
  {
    type: ShopType.VIDEO,
    id: 'VideoShopView',
    button: 'videoadBtn',
    label: 'market_video',
    keeper: 'market_video_keeper',
    beast: 'fox',
    money: 16,
  },
  {
    type: ShopType.GOD_SPIRIT,
    id: 'SpiritShopView',
    button: 'godSpiritBtn',
    label: 'market_spirit',
    keeper: 'market_spirit_keeper',
    beast: 'lion',
    money: 19,
  },
  {
    type: ShopType.SHADOW,
    id: 'ShadowShopView',
    button: 'shadowBtn',
    label: 'market_shadow',
    keeper: 'market_shadow_keeper',
    beast: 'wolf',
    money: 23,
  },
  {
    type: ShopType.COUPLE,
    id: 'TreasureHouseView',
    button: 'treasureHouseBtn',
    label: 'market_treasure',
    keeper: 'market_treasure_keeper',
    beast: 'tiger',
    money: 21,
    gates: () => [gate(() => isopen(1170) && levelIndex(standing.hijacking()) >= 6)],
  },
  {
    type: ShopType.SECT,
    id: 'SectShopView',
    button: 'sectBtn',
    label: 'market_sect',
    keeper: 'market_sect_keeper',
    beast: 'crane',
    money: 3,
    gates: () => [gate(() => App.playerVo.fid > 0)],
  },
];

/** The shops whose levels bring a gift. */
export const levelShops = {
  [ShopType.JADE]: {
    level: () => App.shop.jadeCurrGradeValue ?? 1,
    most: () => StaticData.JADE_SHOP_MAX_GRADE,
    bought: () => App.shop.getJadeShopValue(),
    gift: 119,
  },
  [ShopType.ZHENBAO]: {
    level: () => App.shop.zhenbaoCurrGradeValue ?? 1,
    most: () => StaticData.ZHENBAO_SHOP_MAX_GRADE,
    bought: () => App.shop.getZhenBaoShopValue(),
    gift: 121,
  },
};
export type LevelShop = keyof typeof levelShops;

/** How much there is to buy of the level. */
export function levelTotal(type: LevelShop): number {
  return App.shop.goodsOnSale(type).reduce((sum, { smbc = 0 }) => sum + smbc, 0);
}

/** The level's gift waits. */
export function isLevelFull(type: LevelShop): boolean {
  const { bought, level, most } = levelShops[type];
  const total = levelTotal(type);
  return total > 0 && bought() >= total && level() <= most();
}

/** Something can be taken for nothing, or for money that is good for nothing else. */
export const hasBargain = (type: number): boolean => App.shop.goodsOnSale(type).some(isBargain);
