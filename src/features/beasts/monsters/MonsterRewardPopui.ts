/*
 * Shows won goods in a strip that crosses the stage and then disposes of itself, so nobody has to
 * close it. The goods arrive through preData, and show starts the movement.
 */
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import type { Amount } from '#core/goods/enough';
import { LayerManager } from '#core/screens/LayerManager';
import { StageManager } from '#core/time/StageManager';
import { ArrayCollection, Ease, type List, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const SLIDE = 300;
const REST = 700;

/** What a parade has brought: it slides in, and out again on the other side. */
export class MonsterRewardPopui extends BaseUI {
  declare goodsList: List;
  private won: readonly Amount[] = [];

  constructor() {
    super('MonsterRewardPopui');
    this.verticalCenter = 0;
  }

  override preData(won: readonly Amount[] = []): void {
    this.won = won;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish) return;
    // Puts the goods into the text that goodsList reads: two of 11 and one of 12 become
    // "11,2|12,1".
    const text = this.won.map(({ tid, count }) => `${tid},${count}`).join('|');
    this.goodsList.dataProvider = new ArrayCollection(goodsList(text));
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.ALPHA_BLOCKGOUND);
    // Half the stage and the full width, so that no edge shows. On a stage of 640 a strip of 400
    // starts 720 left of the middle.
    const outside = StageManager.stageWidth / 2 + this.width;
    this.horizontalCenter = -outside;
    Tween.get(this)
      .to({ horizontalCenter: 0 }, SLIDE, Ease.backInOut)
      .wait(REST)
      .to({ horizontalCenter: outside }, SLIDE, Ease.backInOut)
      .call(() => GObj.disposeObject(this));
  }
}
