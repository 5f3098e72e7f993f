import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { ArrayCollection, Events, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';

const STAY_MS = 9000;
/** A player who taps wants to get on. */
const HURRIED_MS = 50;

interface Jump {
  lv: number;
  goods: { tid: number; count: number }[];
}

/** What the chapters that were jumped over have brought, one after the other. */
export class TaskGoPopUi extends PopUI {
  declare goItem: TaskGoItem;
  private jumps: Jump[] = [];
  private stay = STAY_MS;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  override initEvent(): void {
    StageManager.stage.addEventListener(Events.TOUCH_TAP, this.__hurryHandler, this);
    // The next roll wants to be seen.
    this.listen(GEvent.CHAPTER_ROLL, this.dispose);
  }

  override removeEvent(): void {
    StageManager.stage.removeEventListener(Events.TOUCH_TAP, this.__hurryHandler, this);
  }

  protected override draw(goods: Record<number, Jump['goods']>): void {
    this.jumps = Object.entries(goods).map(([lv, list]) => ({ lv: Number(lv), goods: list }));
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

/** A chapter, and the goods that it brought. */
export class TaskGoItem extends BaseItemRenderer<Jump | undefined> {
  declare levelLab: Label;
  declare goodsGroup: List;

  protected override draw(data: Jump): void {
    this.levelLab.text = Language.getString('39', data.lv);
    this.goodsGroup.dataProvider = new ArrayCollection(
      data.goods.map((won) => Object.assign(GObj.create(GoodsInfo), won)),
    );
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TaskGoItem: TaskGoItem;
  }
}
registerPart('TaskGoItem', TaskGoItem);
