/*
 * Shows the journey as a list of cards with a gift below it. The page takes its record from
 * `App.funny.roadYouVo`, and `draw` fills the list, the prize and the button from that record. A
 * tap on the button claims the first bag, which is the only one that the page looks at.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { roadTrip } from './activity.ts';
import type { RoadCard } from './cards.ts';

/** The player's road so far, told in cards, and the gift for having walked it. */
export class RoadYouFrame extends ActivityPage {
  declare cardList: List;
  declare prizeList: PreviewList;
  declare getBtn: Button;
  declare takenLab: DisplayObject;
  /**
   * Bound to the list once in `initView`. Later draws replace its contents and must not swap the
   * collection itself, or the list would go on showing the old one.
   */
  private readonly cards = new ArrayCollection<RoadCard>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    super.initView();
    this.cardList.dataProvider = this.cards;
  }

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, roadTrip);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  override initData(): void {
    this.funnyData = App.funny.roadYouVo;
  }

  protected override draw({ actData, bagList: [gift] }: FunnyVo): void {
    setScene(this, { figure: ownFigure() });
    // The server writes `p5` when it looks back for the player; a state without it gives an empty
    // list.
    this.cards.replaceAll((actData.p5 as RoadCard[] | undefined) ?? []);
    // Without a gift this is false, and the button needs a gift as well, so neither the button nor
    // the label is shown then.
    const isTaken = gift?.status === BagStatus.DONE;
    this.prizeList.goods = gift?.getGoods() ?? [];
    showPart(this.getBtn, !!gift && !isTaken);
    showPart(this.takenLab, isTaken);
    showDot(this.getBtn, gift?.status === BagStatus.CLAIMABLE);
  }

  /**
   * The gift is read from the record at the moment of the tap, not remembered from the last draw.
   * Without a record or a bag the tap does nothing.
   */
  private __getHandler(): void {
    const gift = this.record?.bagList[0];
    if (gift) claimBag(this, gift);
  }
}
