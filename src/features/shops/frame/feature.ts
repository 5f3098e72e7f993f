/*
 * Contributes the market and the VIP shop to the game: lazily loaded frames, one tab for each
 * stall, red-dot rules and two buttons for the top bar. The tabs and the main button's dot both
 * derive from `stalls`, so a stall added there shows up in both. Rules read the goods from
 * `App.shop` when asked, and the event lists name what makes a dot worth asking about again.
 * Importing `parts.ts` registers the parts that the skins mention by name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { CondHelp } from '#core/gates/CondHelp';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { conditionOf, priceOf, ShopType } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { ShopTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { TabRow } from '#widgets/base/tabs';
import { hasBargain, isLevelFull, type Stall, stalls } from './stalls.ts';
import './parts.ts';

/** After these something may be for sale, or affordable. */
const events = [
  GEvent.BLACK_SHOP_UPDATE,
  GEvent.SHOP_UPDATE,
  GEvent.SHOP_VIP,
  GEvent.JADE_SHOP_UPDATE,
  GEvent.ZHENBAO_SHOP_UPDATE,
  GEvent.RED_POINT_CHANGE,
  ...HELD_EVENTS,
];

/**
 * Keyed by the id of a stall. The three stalls named here have a view of their own; the other nine
 * fall back to `ShopView`.
 */
const views: Record<string, TabRow['view'] | undefined> = {
  JadeShopView: () => import('./JadeShopView.ts'),
  ZhenbaoShopView: () => import('./ZhenbaoShopView.ts'),
  TreasureHouseView: () => import('./TreasureHouseView.ts'),
};

/**
 * A full level counts too, since its gift waits even when nothing on the shelf is a bargain.
 */
const isLit = ({ type }: Stall): boolean =>
  hasBargain(type) || ((type === ShopType.JADE || type === ShopType.ZHENBAO) && isLevelFull(type));
/**
 * A stall without gates is open, and so is one whose gates are all `false`: those entries are
 * skipped.
 */
const isOpen = ({ gates }: Stall) => (gates?.() ?? []).every((gate) => !gate || gate.test());

/** Goods of the VIP shop that the player can buy now. */
function isVipBargain(goods: ShopTemp): boolean {
  // Missing fields count as 0: nothing bought yet, and no VIP grade needed. Goods without a
  // condition are tested with the pair 0, 0.
  const { buyCount = 0, nminvip = 0 } = goods;
  return (
    ShopGoodsInfo.limitCount(goods) !== buyCount &&
    enough(priceOf(goods)) &&
    CondHelp.isReach(...(conditionOf(goods) ?? [0, 0])) &&
    standing.vip() >= nminvip
  );
}
const vipGoods = () => App.shop.getShopGoodsListByShopType(ShopType.VIP_GRADES) ?? [];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    CheckNewVipShopRedpoint(): boolean;
    checkVIPShopRedPoint(): boolean;
    checkBlackShopRedPoint(): boolean;
    checkFamilyShopRedPoint(): boolean;
    checkShareShopRedPoint(): boolean;
    checkVipShopBtnRedPoint(vip: number): boolean;
  }
}

export default defineFeature({
  frames: {
    [UIConst.SHOP]: () => import('./ShopFrame.ts'),
    [UIConst.VIP_SHOP]: () => import('./VipShopFrame.ts'),
  },
  tabs: {
    [UIConst.SHOP]: stalls.map((stall) => ({
      id: stall.id,
      button: stall.button,
      label: stall.label,
      view: views[stall.id] ?? (() => import('./ShopView.ts')),
      gates: stall.gates,
      dot: { rule: () => isLit(stall), events },
    })),
  },
  rules: {
    // Gates are asked first, so a stall that is closed to the player can't light the button of the
    // whole market.
    checkShopRedPoint: () => stalls.some((stall) => isOpen(stall) && isLit(stall)),
    checkBlackShopRedPoint: () => hasBargain(ShopType.BLACK),
    checkShareShopRedPoint: () => hasBargain(ShopType.SHARE),
    checkFamilyShopRedPoint: () => hasBargain(ShopType.FAMILY),
    checkVIPShopRedPoint: () => {
      const goods = App.shop.getShopGoodsListByShopType(ShopType.VIP) ?? [];
      return (
        RedPointUtils.vipShopRedPoint &&
        goods.some(
          (one) =>
            [2, 6].includes(one.moneytype) &&
            ShopGoodsInfo.canBuyCount(one) > 0 &&
            (one.nminvip ?? 0) <= standing.vip() &&
            enough(priceOf(one)),
        )
      );
    },
    CheckNewVipShopRedpoint: () => vipGoods().some(isVipBargain),
    // Takes only the goods of exactly this grade, while the rule above looks through all grades.
    checkVipShopBtnRedPoint: (grade) =>
      vipGoods().some((goods) => (goods.nminvip ?? 0) === grade && isVipBargain(goods)),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SHOP_TOP,
      place: 10,
      label: 'market_entry',
      open: UIConst.SHOP,
      dot: 'checkShopRedPoint',
      events,
    },
    {
      bar: 'top',
      type: TopButtonType.VIP_SHOP,
      place: 20,
      label: 'market_vip_entry',
      open: UIConst.VIP_SHOP,
      dot: 'CheckNewVipShopRedpoint',
      events: [
        GEvent.RED_POINT_CHANGE,
        GEvent.SHOP_VIP,
        GEvent.CHAPTER_CHANGE,
        GEvent.VIP_INFO_UPDATE,
        GEvent.POINT_CHANGE,
      ],
    },
  ],
});
