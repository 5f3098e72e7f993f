import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { request } from '../net/request.ts';
import { stateMessages } from '../net/stateMessages.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';

const In = Incoming.ShopMsgProxy;
const Out = Outgoing.ShopMsgProxy;

/** Ways to buy that share a request. */
export const Buy = { GOODS: 1, REFRESH: 2, BLACK: 3, ALL: 4, VIP_GRADE: 5 } as const;
/** What the player wants of the goods that change. */
export const Refresh = { NEW: 1, LIST: 2 } as const;

interface Bought {
  shopid: number;
  buyc?: number;
}

/** Goods that change: all of them, some, or only how often they were changed. */
interface OfferMessage {
  op: number;
  freshc?: number;
  lastft?: number;
  data?: readonly Bought[];
}

const ALL = 1;
const COUNT = 3;

/** The members of `App.shop` that hold an offer. */
const offers = {
  black: {
    goods: 'blackGoodsDic',
    built: 'blackSellGoods',
    time: 'blackRefreshTime',
    count: 'blackRefreshCount',
    event: GEvent.BLACK_SHOP_UPDATE,
  },
  mystic: {
    goods: 'mysticGoodsDic',
    built: 'mysticSellGoods',
    time: 'mysticRefreshTime',
    count: 'mysticRefreshCount',
    event: GEvent.SHOP_UPDATE,
  },
} as const;

/** The levels of shops, by the fields of their message. */
const levels = [
  ['fsBigAward_g', 'jadeCurrGradeValue', GEvent.JADE_SHOP_UPDATE],
  ['ctsBigAward_g', 'zhenbaoCurrGradeValue', GEvent.ZHENBAO_SHOP_UPDATE],
  ['9', 'familyGradeValue', GEvent.SHOP_VIP],
  ['11', 'tianZunGradeValue', GEvent.SHOP_VIP],
  ['12', 'tianShenGradeValue', GEvent.SHOP_VIP],
] as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.shopVip]: readonly Bought[];
    [In.blackShopUpdate]: OfferMessage;
    [In.shopUpdate]: OfferMessage;
    [In.jadeShopUpdate]: Partial<Record<(typeof levels)[number][0], number>>;
  }
}

/** What was bought in the shops, what they offer, and every purchase there. */
export class ShopMsgProxy extends stateMessages({}) {
  /** Any goods of any shop, by their shop id. */
  static sendShopBuyGoods(shopId: number, count: number): void {
    buy(Buy.GOODS, shopId, count);
  }

  /** Other goods for the black market, or only to know what it has. */
  static sendBlackShopRefresh(refresh: boolean): void {
    buy(Buy.REFRESH, refresh ? Refresh.NEW : Refresh.LIST);
  }

  static sendBlackShopBuyGoods(shopId: number, count: number): void {
    buy(Buy.BLACK, shopId, count);
  }

  /** All that the player can buy of a shop, by its type. */
  static sendVipShopOneKeyBuy(type: number): void {
    buy(Buy.ALL, null, null, type);
  }

  /** The same for one grade of the VIP shop. */
  static sendVipGiftOneKeyBuy(grade: number): void {
    buy(Buy.VIP_GRADE, null, null, grade);
  }

  static readonly sendShopBuyOrRefresh = request<[op: number, shopId?: number]>(Out.sendShopBuyOrRefresh);
  /** The gifts of full levels. */
  static readonly sendJadeShop = request<[]>(Out.sendJadeShop);
  static readonly sendZhenBaoShop = request<[]>(Out.sendZhenBaoShop);
  static readonly sendGoldBeanShop = request<[]>(Out.sendGoldBeanShop);

  protected override addEvent(): void {
    this.hear(In.shopVip, this.__boughtHandler);
    this.hear(In.blackShopUpdate, (body: OfferMessage) => takeOffer(body, 'black'));
    this.hear(In.shopUpdate, (body: OfferMessage) => takeOffer(body, 'mystic'));
    this.hear(In.jadeShopUpdate, this.__levelHandler);
  }

  private __boughtHandler(body: readonly Bought[]): void {
    for (const { shopid, buyc } of body) {
      const goods = App.shop.getShopGoodsByShopId(shopid);
      if (goods) goods.buyCount = buyc;
    }
    DispatcherManager.dispatch(GEvent.SHOP_VIP);
  }

  private __levelHandler(body: Partial<Record<(typeof levels)[number][0], number>>): void {
    for (const [field, member, event] of levels) {
      const level = body[field];
      if (!level) continue;
      App.shop[member] = level;
      DispatcherManager.dispatch(event);
    }
  }
}

const buy = request<[op: number, shopId?: number | null, count?: number | null, value?: number]>(
  Out.sendShopBuyGoods,
);

function takeOffer({ op, freshc = 0, lastft = 0, data = [] }: OfferMessage, kind: keyof typeof offers): void {
  const { shop } = App;
  const { goods, built, time, count, event } = offers[kind];
  if (op === ALL || op === COUNT) shop[count] = freshc;
  if (op === COUNT) return;
  if (op === ALL) {
    shop[time] = lastft;
    shop[goods] = {};
    shop[built] = null;
  }
  for (const { shopid, buyc = 0 } of data) shop[goods][shopid] = buyc;
  DispatcherManager.dispatch(event);
}
