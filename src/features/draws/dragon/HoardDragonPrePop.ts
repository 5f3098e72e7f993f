import { goodsOf } from '#activities/FunnyBagData';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';

/** What balls and dragons bring. It opens with both lists as the activity has them: "goods_count,…|goods_count,…". */
export class HoardDragonPrePop extends PopUI {
  declare ballList: PreviewList;
  declare dragonList: PreviewList;

  protected override draw(text?: unknown): void {
    this.completeSkin();
    const [balls = [], dragon = []] = String(text ?? '')
      .split('|')
      .map((list) =>
        list
          .split(',')
          .map((entry) => entry.split('_').map((part) => Number(part) || 0))
          .filter(([tid]) => tid > 0)
          .map(([tid, count = 0]) => goodsOf(tid, count)),
      );
    this.ballList.goods = balls;
    this.dragonList.goods = dragon;
  }
}
