import { goodsOf } from '#activities/FunnyBagData';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { isRollDue } from './rules.ts';

export type RewardMap = Record<string, number>;
type Reward = Pick<GoodsInfo, 'tid' | 'count'> & { p1?: number | string };

/** Goods of which each piece is one by itself, with a grade of its own. */
const SINGLE = [10, 11];

function goodsFrom({ tid, count, p1 }: Reward): GoodsInfo {
  const goods = goodsOf(tid, count);
  return SINGLE.includes(goods.masterType) ? Object.assign(goods, { count: 1, p1 }) : goods;
}

/** What a visit has brought so far. */
export class PalaceBossRewardFrame extends PopUI {
  declare goodsList: List;
  declare noteLab: Label;
  declare confirmBtn: Button;

  /** What is said over the goods. */
  protected readonly wonKey: 'palace_found' | 'palace_rolled' | 'palace_won' = 'palace_found';

  protected override draw(won: RewardMap | readonly Reward[] = {}): void {
    const rewards = Array.isArray(won)
      ? (won as readonly Reward[])
      : Object.entries(won as RewardMap)
          .map(([tid, count]) => ({ tid: Number(tid), count }))
          .sort((a, b) => a.tid - b.tid);
    this.goodsList.dataProvider = new ArrayCollection(rewards.map(goodsFrom));
    this.noteLab.text = Language.getString(rewards.length ? this.wonKey : 'palace_nothing');
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.MONSTER_CAMP_REWARD, this.redraw);
  }
}

/** What the player has won by his dice. */
export class LuckyPrizePopUi extends PalaceBossRewardFrame {
  protected override readonly wonKey = 'palace_rolled';
}

/**
 * The same once the last token is used up. Then there is nothing more to win here but a roll: until the dice have fallen it
 * says so and makes room for them, afterwards its button leads out.
 */
export class PalaceBossWinPopUi extends PalaceBossRewardFrame {
  declare diceLab: Label;
  protected override readonly wonKey = 'palace_won';
  private readonly waits = isRollDue();

  override initView(): void {
    showPart(this.diceLab, this.waits);
    this.confirmBtn.label = Language.getString(this.waits ? 'palace_stay' : 'palace_leave');
  }

  override initEvent(): void {
    // Once it is closed it hears no more taps.
    if (this.waits) this.listen(GEvent.SHOW_PLACE_REWARD, this.__closeHandler);
    else this.onTap(this.confirmBtn, () => DispatcherManager.dispatch(GEvent.PALACE_LEAVE));
    super.initEvent();
  }
}
