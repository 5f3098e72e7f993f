/*
 * Offers what can be done with one player of a list, in a small popup beside the finger. `show`
 * gives the view its player and the kind of list, puts it on the stage, and only then measures and
 * places it. What deleting means depends on the kind: a friend is removed by the server, a
 * stranger is blocked there, and a suggestion is dropped from the list in `App.friendSys`, with an
 * event that makes the open view redraw.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type Point } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import type { FriendSysVo } from './FriendSysVo.ts';
import { FriendKind, FriendOp } from './protocol.ts';

/** Away from the edges of the stage. */
const MARGIN = 8;

/** What can be done with somebody in a list, beside the finger. Any tap closes it. */
export class FriendListItemAlertView extends BaseUI {
  declare nameLab: Label;
  declare chatBtn: Button;
  declare examineBtn: Button;
  declare deleteBtn: Button;
  private info!: FriendSysVo;
  private type: FriendKind = FriendKind.FRIEND;

  static show(target: DisplayObject, info: FriendSysVo, type: FriendKind, point: Point): void {
    const view = GObj.create(FriendListItemAlertView);
    Object.assign(view, { info, type });
    view.nameLab.text = info.name;
    showDot(view.chatBtn, App.friendSys.hasUnread([info]));
    LayerManager.instance.addToLayer(view, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
    // The place below depends on the view's width and height, so the layout is brought up to date
    // before they are read.
    view.stage?.layoutNow();
    const { x, y } = target.localToGlobal(point.x, point.y);
    const { stageWidth = 0, stageHeight = 0 } = view.stage ?? {};
    // On a stage 600 wide a view of 200 starts between 8 and 392: a tap at 500 puts it at 392, a
    // tap at 3 at 8. The margin is applied last, so it wins when the view is larger than the room.
    const within = (place: number, size: number, room: number) =>
      Math.max(MARGIN, Math.min(place, room - size - MARGIN));
    Object.assign(view, { x: within(x, view.width, stageWidth), y: within(y, view.height, stageHeight) });
  }

  override initEvent(): void {
    this.onTap(this.chatBtn, () => App.friendSys.talkTo(this.info));
    this.onTap(this.examineBtn, () => App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', this.info));
    this.onTap(this.deleteBtn, this.__deleteHandler);
    this.addEventListener(Events.TOUCH_TAP, this.dispose, this);
  }

  private __deleteHandler(): void {
    // The same tap closes the view while the question is still open, so the answer works with
    // these two and not with the view's fields.
    const { type, info } = this;
    const question = Language.getString('friend_sys_4');
    const text =
      type === FriendKind.STRANGER ? `${question}\n${Language.getString('friend_blocks')}` : question;
    Alert.show2({ text, confirmCall: () => remove(type, info) });
  }
}

/**
 * REMOVE takes one id as its first argument. BLOCK takes a string of ids as its third, so a single
 * stranger goes the same way as the many from `FriendstrangeView`.
 */
function remove(type: FriendKind, info: FriendSysVo): void {
  const { uid } = info;
  if (type === FriendKind.FRIEND) FriendSysMsgProxy.sendFriendListReq(FriendOp.REMOVE, uid);
  else if (type === FriendKind.STRANGER)
    FriendSysMsgProxy.sendFriendListReq(FriendOp.BLOCK, null, null, String(uid));
  else {
    // Suggestions are this list's alone: the server has nothing to forget.
    const { friendSys } = App;
    // Compares objects, not ids. If other suggestions have come while the question was open,
    // nothing matches and the new list stays whole.
    friendSys.friendRecommendList = friendSys.friendRecommendList.filter((one) => one !== info);
    DispatcherManager.dispatch(GEvent.FRIEND_RECOMMEND_LIST_UPDATE);
  }
}
