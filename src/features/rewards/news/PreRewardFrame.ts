/*
 * Shows the functions still to open, with the reward of the selected one and a button to claim it.
 * `showNext` picks the entry that matters most and `updateView` draws whichever is selected, also
 * after a tap in the list or a new level or chapter. A claim goes to the server, and the state
 * that comes back raises `FUN_OPEN_GET`, which leads to `showNext` again.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import { PreviewMsgProxy, PreviewRequest } from './PreviewMsgProxy.ts';
import type { PreviewVo } from './PreviewVo.ts';

/** The road ahead: what opens next, and the reward for getting there. */
export class PreRewardFrame extends BaseUI {
  declare previewScroller: Scroller;
  declare previewList: List;
  declare goodsList: List;
  declare descLab: Label;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  private previews: PreviewVo[] = [];

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.previewList.once(Events.LAYOUT_COMPLETE, () => intoSight(this.previewScroller, this.previewList));
    this.previewList.addEventListener(Events.CHANGE, this.updateView, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([GEvent.CHAPTER_CHANGE, GEvent.LEVEL_CHANGE], this.updateView);
    this.listen(GEvent.FUN_OPEN_GET, this.showNext);
  }

  override initData(): void {
    // Read once: the server's state is written into these same objects, so later events need only
    // a redraw.
    this.previews = App.preview.list;
    this.previewList.dataProvider = new ArrayCollection(this.previews);
    this.showNext();
  }

  /** The first reward that waits, else the next function to come. */
  private showNext(): void {
    const { previews } = this;
    const waiting = previews.findIndex(({ isRed }) => isRed);
    const coming = previews.findIndex(({ isOpen }) => !isOpen);
    // With the first taken, the second waiting and the third closed, this selects index 1, and
    // index 2 once the second is taken. If all are open and taken it stays on the last.
    this.previewList.selectedIndex = waiting >= 0 ? waiting : coming >= 0 ? coming : previews.length - 1;
    this.stage?.layoutNow();
    intoSight(this.previewScroller, this.previewList);
    // Called outright, because the selection may be the same as before while its status has
    // changed.
    this.updateView();
  }

  private get preview(): PreviewVo | undefined {
    return this.previews[this.previewList.selectedIndex];
  }

  private updateView(): void {
    const { preview } = this;
    if (!preview) return;
    const { status, isRed, isOpen, needText, rurl } = preview;
    const next = this.previews[this.previewList.selectedIndex + 1];
    setScene(this, { relic: rurl, name: preview.name });
    // `PreRewardGoodsItem` marks everything from the third place on as belonging to the next
    // function, so the selected reward has to fill exactly two places.
    this.goodsList.dataProvider = new ArrayCollection([
      ...goodsList(preview.reward),
      ...goodsList(next?.reward),
    ]);
    this.descLab.text = isOpen
      ? Language.getString('news_open')
      : Language.getString('news_closed', needText);
    showPart(this.getImg, status);
    showPart(this.getBtn, isRed);
    showDot(this.getBtn, isRed);
  }

  private __getHandler(): void {
    const { preview } = this;
    if (!preview?.isRed) return;
    // Bound to the preview that was tapped, so a later change of selection does not redirect the
    // claim.
    const claim = () => PreviewMsgProxy.sendGetFuncOpen(PreviewRequest.CLAIM, preview.index);
    withBagRoom(
      goodsList(preview.reward),
      () => void sendOnce(this, claim, GEvent.FUN_OPEN_GET, { isQuick: true }),
    );
  }
}
