/*
 * Shows the bag of one giver and asks the server to open it. The frame keeps just the giver's type
 * and looks the member up again on each update, so it holds no record that could grow stale.
 * TAICHEN_ZHENWU_INFO drives the redraw and is also the event handed to sendOnce with the request.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { LingXiaoMemberVo, RedBagRecord } from '../protocol.ts';
import { WulinLeagueMsgProxy } from '../WulinLeagueMsgProxy.ts';

/** Today's red bag of the master or the mate, and who has opened one. */
export class TaiChenRedBagFrame extends PopUI {
  declare headCell: HeadCell;
  declare nameTxt: Label;
  declare openBtn: Button;
  declare openedLab: DisplayObject;
  declare recordList: List;
  private type = 0;
  private readonly records = new ArrayCollection<RedBagRecord>();

  protected override draw(giver?: LingXiaoMemberVo): void {
    this.type = giver?.type ?? 0;
    this.update();
  }

  override initView(): void {
    this.recordList.dataProvider = this.records;
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen(GEvent.TAICHEN_ZHENWU_INFO, this.update);
  }

  private update(): void {
    // Both draw and the event lead here, and the parts below can be used once the view is
    // finished.
    if (!this.initFinish) return;
    // The last match wins: with types 1, 2, 1 and this.type 1, the third member is taken.
    const giver = App.wulinLeague.memberList.memberList.findLast(({ type }) => type === this.type);
    this.headCell.showPlayer(giver);
    this.nameTxt.text = giver?.name ?? '';
    // A bag of 0 and an unknown giver both give the opened label instead of the button.
    showPart(this.openBtn, !!giver?.bag);
    showPart(this.openedLab, !giver?.bag);
    this.records.replaceAll(giver?.got ?? []);
  }

  private __openHandler(): void {
    sendOnce(this, () => WulinLeagueMsgProxy.sendZhenwuGetRedBag(this.type), GEvent.TAICHEN_ZHENWU_INFO);
  }
}
