/*
 * Shows the shop that gives treasures for stars, one level at a time. The ordinary bags of the
 * level go to the page through bagsOf, while draw handles the big one itself and keeps it in
 * bigData. The progress getters and the tap handler read that field, so they speak of the bag
 * found by the last draw.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { gate, passes } from '#core/gates/passes';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { bagsOfLevel, currentLevel, getAllGetNotBig, isBig, topLevel } from './levels.ts';
import type { Level } from './TheStarsDuihuanBigItem.ts';

/** Treasures for stars: those of the present level, and a big one at the end of each. */
export class TheStarsDuihuanView extends ActivityPage {
  declare levelLab: Label;
  declare proLab: Label;
  declare itemView: GoodsItemView;
  declare getBtn: Button;
  declare img_get: DisplayObject;
  declare bigRewardGroup: List;
  private readonly bigRewardData = new ArrayCollection<Level>();
  private bigData: FunnyBagData | undefined;

  override initView(): void {
    super.initView();
    this.bigRewardGroup.dataProvider = this.bigRewardData;
  }

  override initEvent(): void {
    super.initEvent();
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  protected override bagsOf(record: FunnyVo): FunnyBagData[] {
    // The big bag is left out here because it has its own place and button on the page.
    return bagsOfLevel(record, currentLevel(record)).filter((bag) => !isBig(bag));
  }

  protected override draw(record: FunnyVo): void {
    const level = currentLevel(record);
    const bags = bagsOfLevel(record, level);
    this.bigData = bags.find(isBig);
    // With p1 = 3 this looks through levels 1, 2 and 3 and keeps them in that order, on which the
    // rows rely for their numbers.
    this.bigRewardData.replaceAll(
      Array.from({ length: topLevel(record) }, (_, index) => bagsOfLevel(record, index + 1).find(isBig))
        .filter((bagVo) => !!bagVo)
        .map((bagVo) => ({ funnyVo: record, bagVo })),
    );
    const { bigData } = this;
    if (!bigData) return;
    this.itemView.data = bigData.getGoods()[0] ?? null;
    this.levelLab.text = Language.getString('southrelic6', level);
    this.proLab.text = Language.getString('public022', this.currPro, this.totalPro);
    const isTaken = bigData.status === BagStatus.DONE;
    showPart(this.img_get, isTaken);
    showPart(this.getBtn, !isTaken);
    // The big treasure counts as due when it can be claimed and the ordinary ones of its level are
    // all taken. A level without ordinary ones passes that second test at once.
    showDue(this.getBtn, bigData.status === BagStatus.CLAIMABLE && getAllGetNotBig(bags));
  }

  /** Stars, and how many the big treasure takes. */
  private get currPro(): number {
    // Capped for display: 130 stars towards 100 read as 100 of 100. The gate in __getHandler still
    // holds, as it compares with the same total.
    return Math.min(this.bigData?.haveFinish ?? 0, this.totalPro);
  }

  private get totalPro(): number {
    return this.bigData?.totalFinish ?? 0;
  }

  private __getHandler(): void {
    const { bigData, record } = this;
    if (!bigData || !record) return;
    // The level is read from the bag, while currentLevel reads the record at the time of the tap.
    // If p2 has moved on since the last draw, the two differ and the claim stops at the last gate.
    const level = Number(bigData.conditionList[0].value);
    const isOpen = passes(
      gate(() => record.isExist, 'public035'),
      gate(() => this.currPro >= this.totalPro, 'southrelic8'),
      gate(() => currentLevel(record) === level, 'thestars9'),
    );
    if (isOpen) claimBag(this, bigData);
  }
}
