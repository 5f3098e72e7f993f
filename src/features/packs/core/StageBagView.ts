/*
 * Sells the first bag of the record, one or MANY at a time, and draws the progress towards the
 * boxes. The bar, the bought label and the limits of both buttons count by haveGet of that bag.
 * Both buttons end in the same buy, which passes the number on to buyBag.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { buyBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { TemplateManager } from '#core/data/TemplateManager';
import { rewardSteps } from '#core/growth/rewardSteps';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { StepBar } from '#widgets/gifts/StepBar';

const MANY = 20;

/** A pack to buy many times. Boxes open on the way to the great one, which stands in the scene. */
export class StageBagView extends ActivityPage {
  declare goodsList: PreviewList;
  declare stepBar: StepBar;
  declare giftLab: Label;
  declare boughtLab: Label;
  declare oneBtn: Button;
  declare manyBtn: Button;
  protected override readonly time = PageTime.COUPON;

  override initEvent(): void {
    super.initEvent();
    this.oneBtn.addEventListener(Events.TOUCH_TAP, () => this.buy(1));
    this.manyBtn.addEventListener(Events.TOUCH_TAP, () => this.buy(MANY));
  }

  protected override draw({ bagList }: FunnyVo): void {
    const [main] = bagList;
    if (!main) return;
    const { haveGet, totalGet, conditionList } = main;
    const { p1: price = 0, p2 = 0, p3 = 0 } = conditionList[0] ?? {};
    // Boxes and needs come from the same filter, so one index fits both and the preview opens the
    // box that belongs to the step. A bag without a condition would have no need to compare.
    const boxes = bagList.filter(({ conditionList: [need] }) => need);
    const needs = boxes.map(({ conditionList: [need] }) => need.value);
    const gift = TemplateManager.getGoodsTempsById(p3)?.name ?? '';
    this.giftLab.text = Language.getString('funny8', p2, gift);
    this.boughtLab.text = Language.getString('public022', haveGet, totalGet);
    this.goodsList.goods = main.getGoods();
    this.stepBar.show(
      rewardSteps(needs, haveGet, (index) => needs[index] <= haveGet),
      { preview: (index) => boxes[index].getGoods(), claim: () => {}, answer: [] },
    );
    for (const [button, count] of [
      [this.oneBtn, 1],
      [this.manyBtn, MANY],
    ] as const) {
      button.label = Language.getString('packs_times', count, NumberUtil.goodsCount(price * count));
      // With 85 of 100 bought, 85 + 20 is 105, so the button for many is disabled while the single
      // one still works.
      button.enabled = haveGet + count <= totalGet;
    }
    const [great] = boxes.at(-1)?.getGoods() ?? [];
    // The scene takes the first ware of the last box; if that has no figure, setScene isn't
    // called.
    const figure = great && figureOfGoods(great.tid);
    if (figure) setScene(this, { figure });
  }

  /** The boxes on the way aren't sold by themselves. */
  protected override offersOf(record: FunnyVo): readonly FunnyBagData[] {
    // Once the first bag is exhausted the page offers nothing, even if later bags aren't.
    return record.bagList[0]?.isExhausted ? [] : super.offersOf(record);
  }

  private buy(count: number): void {
    const [main] = this.record?.bagList ?? [];
    if (main) buyBag(this, main, { count });
  }
}
