/*
 * Shows how far all players have built the snow man, the boxes at his sides and the button that
 * throws snowballs. draw takes p1 as the full amount and p2 as what is gathered, counts the
 * thresholds reached, and ends with showSnow. Changes in the goods held run showSnow alone, as
 * they touch neither parts nor boxes.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { buyBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { amountsOf } from '#core/goods/enough';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  Events,
  type Group,
  type Label,
  type List,
  motion,
  type ProgressBar,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { BOXES, thresholdOf } from './boxes.ts';
import type { SnowBox } from './SnowManRewardBox.ts';
import { snowUnit } from './snowUnit.ts';

/** What is still missing of him can be guessed. */
const MISSING = 0.1;
/**
 * Limits both the label and the throw: with 1200 held, one tap throws 999.
 */
const MOST_AT_ONCE = 999;

/** The snow man, who gets one thing more with each tenth, between the boxes that open then. */
export class SnowManView extends ActivityPage {
  /** The ten things that he consists of, in the order in which they come. */
  declare snowManGroup: Group;
  declare leftList: List;
  declare rightList: List;
  declare proBar: ProgressBar;
  declare proLab: Label;
  /** How much is missing for the next thing. */
  declare nextLab: Label;
  declare costLine: CostLine;
  declare throwBtn: Button;
  /**
   * The first is the left side and gets the odd boxes, the second the even ones. With ten boxes
   * the left list reads 9, 7, 5, 3, 1 from the top.
   */
  private readonly sides = [new ArrayCollection<SnowBox>(), new ArrayCollection<SnowBox>()];
  /**
   * How many parts the last build showed. Before the first it is -1, so that nothing pulses when
   * the page opens.
   */
  private built = -1;

  override initView(): void {
    super.initView();
    [this.leftList.dataProvider, this.rightList.dataProvider] = this.sides;
  }

  override initEvent(): void {
    super.initEvent();
    this.throwBtn.addEventListener(Events.TOUCH_TAP, this.__throwHandler, this);
    this.listen(HELD_EVENTS, this.showSnow);
  }

  protected override draw({ p1, p2, bagList }: FunnyVo): void {
    const full = Number(p1) || 0;
    const gathered = Number(p2) || 0;
    const boxes = bagList
      .slice(0, BOXES)
      .map((rewardData, place): SnowBox => ({ index: place + 1, rewardData }));
    // They rise from the ground, one at the left and one at the right.
    for (const [side, list] of this.sides.entries())
      list.replaceAll(boxes.filter(({ index }) => index % 2 !== side).reverse());
    // build lights the parts from the first one on, so this count relies on thresholds that rise
    // with the index.
    const built = boxes.filter(({ index }) => thresholdOf(full, index) <= gathered).length;
    this.build(built);
    // Entries start at 0, so with 3 parts built this is the fourth. Past the last entry there is
    // none, and the text stays empty.
    const next = Language.getString('snowman_parts').split('|')[built];
    const missing = NumberUtil.grouped(thresholdOf(full, built + 1) - gathered);
    this.nextLab.text = next ? Language.getString('snowman_next', missing, next) : '';
    // A full amount of 0 cannot be divided by, so the bar is full then. Otherwise it ends at 100:
    // 1200 of 1000 would be 120.
    this.proBar.value = full ? Math.min((100 * gathered) / full, 100) : 100;
    this.proLab.text = Language.getString(
      'snow19',
      snowUnit(),
      `${NumberUtil.grouped(gathered)} / ${NumberUtil.grouped(full)}`,
    );
    this.costLine.cost = this.ball ? [{ tid: this.ballId, count: 1 }] : undefined;
    this.showSnow();
  }

  /** What players throw stands after the boxes. */
  private get ball(): FunnyBagData | undefined {
    return this.record?.bagList[BOXES];
  }

  /**
   * Gives 0 if there is no bag after the boxes or it asks for no goods.
   */
  private get ballId(): number {
    return amountsOf(this.ball?.getConditionGoods())[0]?.tid ?? 0;
  }

  private build(parts: number): void {
    for (const [place, part] of this.snowManGroup.children.entries()) {
      part.alpha = place < parts ? 1 : MISSING;
      // Only parts that are new since the last build pulse: from 3 to 5 these are places 3 and 4.
      if (this.built >= 0 && place >= this.built && place < parts)
        motion.pulse(part, { scale: 1.3 }, { ms: 700 });
    }
    // Set after the loop, which still needs the former count.
    this.built = parts;
  }

  private showSnow(): void {
    const { record, throwBtn, costLine } = this;
    // A change in the goods held may come before there is a record.
    if (!record) return;
    // On the last day he only stands there.
    for (const part of [throwBtn, costLine]) showPart(part, record.isProcessing);
    const held = Math.min(heldCount(this.ballId), MOST_AT_ONCE);
    throwBtn.label = held
      ? Language.getString('snowman_throw', held)
      : Language.getString('snow5', snowUnit());
    showDot(throwBtn, held > 0);
  }

  private __throwHandler(): void {
    const held = Math.min(heldCount(this.ballId), MOST_AT_ONCE);
    if (!this.ball) return;
    // With no ball in hand nothing is sent, and OutputAlert is shown for one of them instead.
    if (!held) {
      OutputAlert.show(this.ballId, 1);
      return;
    }
    motion.pulse(this.snowManGroup, { scale: 1.05 }, { ms: 420 });
    buyBag(this, this.ball, { count: held });
  }
}
