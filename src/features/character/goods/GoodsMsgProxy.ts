import { App } from '#core/App';
import type { OperateResult } from '#core/common/messages';
import { msgTip } from '#core/globals';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Stack } from './messages.ts';

const { GoodsMsgProxy: In } = Incoming;
const { GoodsMsgProxy: Out } = Outgoing;

const SMELTED = 5;

/** How many of which stacks, each in a record of its own. */
type Pieces = readonly Record<number, number>[];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message31008]: Record<string, Stack[]>;
    [In.goodsUpdate]: Stack[];
    [In.goodsWon]: Amount[];
  }
}

export class GoodsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.message31008, (bags: Record<string, Stack[]>) => App.goods.replaceBags(bags));
    this.hear(In.goodsUpdate, (stacks: Stack[]) => App.goods.changeStacks(stacks));
    this.hear(In.goodsWon, (won: Amount[]) => App.goods.showWon(won));
    this.hear(Incoming.CommonMsgProxy.operateResult, this.tellSmelted);
  }

  /** Also when the bag was full and the main task went on by itself. The furnace shows it in its own way. */
  private tellSmelted({ c, r }: OperateResult): void {
    if (c === SMELTED && r > 0 && !App.ui.getUIById(UIConst.SMELTING))
      msgTip(Language.getString('bag_smelted', r));
  }

  /** Uses goods: opens boxes, sends red bags, activates looks. Of a box to choose from, `choice` counts from 0. */
  static readonly useGoods = request<[id: number, count: number, choice?: number | readonly number[]]>(
    Out.useGoods,
  );
  static readonly sellGoods = request<[id: number, count: number]>(Out.sellGoods);
  /** Moves a piece from the bag that holds it into another one: puts it on, or takes it off. */
  static readonly movieItem = request<[from: number, to: number, id: number]>(Out.movieItem);
  /** Brings goods into the warehouse (1), or back (2). */
  static readonly sendHouseData = request<[op: 1 | 2, id: number]>(Out.sendHouseData);
  static readonly sendSmeltingEquip = request<[pieces: Pieces]>(Out.sendSmeltingEquip);
  /** Makes goods by a recipe or takes them apart; or takes apart by several recipes, each with its count. */
  static readonly sendBaseCompose = request<
    [recipe: number, count: number] | [recipe: null, count: null, recipes: Record<number, number>]
  >(Out.sendBaseCompose);
  /** Raises a piece of the god suit, also while it is worn. */
  static readonly sendMulticolorCompose = request<[recipe: number]>(Out.sendMulticolorCompose);
}
