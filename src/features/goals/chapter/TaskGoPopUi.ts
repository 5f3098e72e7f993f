import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { sumGoods } from '#core/goods/sumGoods';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { ArrayCollection, Events, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { type Jump, unseen } from './ChapterRoll.ts';

const STAY_MS = 9000;
/** A player who taps wants to get on. */
const HURRIED_MS = 50;
/** So many goods find room. Of more the rarest are shown. */
const MOST = 16;

/**
 * What the chapters that were jumped over have brought, one after the other. In a run of several rolls each is over
 * before it could be read, so the last one shows the sum of all.
 */
export class TaskGoPopUi extends PopUI {
  declare goItem: TaskGoItem;
  private won: Jump[] = [];
  private jumps: Jump[] = [];
  private stay = STAY_MS;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  override initEvent(): void {
    StageManager.stage.addEventListener(Events.TOUCH_TAP, this.__hurryHandler, this);
    // The next roll wants to be seen.
    this.listen(GEvent.CHAPTER_ROLL, () => {
      if (!App.task.isRolling) return;
      unseen.push(...this.won);
      this.dispose();
    });
  }

  override removeEvent(): void {
    StageManager.stage.removeEventListener(Events.TOUCH_TAP, this.__hurryHandler, this);
  }

  protected override draw(goods: Record<number, Jump['goods']>): void {
    const own = Object.entries(goods).map(([lv, list]) => ({ lv, goods: list }));
    const isRun = unseen.length > 0;
    this.won = [...unseen.splice(0), ...own];
    this.jumps = isRun ? [sumOf(this.won)] : own;
    this.next();
  }

  private next(): void {
    const jump = this.jumps.shift();
    if (jump) {
      this.goItem.data = jump;
      later(this, this.stay, () => this.next());
    } else GObj.disposeObject(this);
  }

  private __hurryHandler(): void {
    this.stay = HURRIED_MS;
  }
}

function sumOf(jumps: readonly Jump[]): Jump {
  const [first, last] = [jumps[0].lv, jumps[jumps.length - 1].lv];
  return { lv: first === last ? first : `${first}–${last}`, goods: jumps.flatMap(({ goods }) => goods) };
}

/** A chapter, and the goods that it brought. */
export class TaskGoItem extends BaseItemRenderer<Jump | undefined> {
  declare levelLab: Label;
  declare goodsGroup: List;
  declare moreLab: Label;

  protected override draw(data: Jump): void {
    this.levelLab.text = Language.getString('39', data.lv);
    const won = sumGoods(data.goods.map((goods) => Object.assign(GObj.create(GoodsInfo), goods)));
    const best = won.toSorted((a, b) => b.quality - a.quality).slice(0, MOST);
    this.goodsGroup.dataProvider = new ArrayCollection(won.filter((goods) => best.includes(goods)));
    showPart(this.moreLab, won.length > MOST);
    this.moreLab.text = Language.getString('chapter_rolled_more', won.length - MOST);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TaskGoItem: TaskGoItem;
  }
}
registerPart('TaskGoItem', TaskGoItem);
