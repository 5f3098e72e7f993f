import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  type Scroller,
  type TextInput,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { EmoticonPanel } from '#widgets/chat/EmoticonPanel';
import { sayTyped } from '#widgets/chat/sayTyped';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import type { FriendSysVo } from './FriendSysVo.ts';
import { FriendOp } from './protocol.ts';

/** Milliseconds after which new lines have their places. */
const SETTLE = 50;
const HEARD = 'friendsys_json.FriendSys_say_png';
const BLOCKED = 'friendsys_json.FriendSys_shutup_png';

/** The talk on show. The next one takes its place: what is typed goes to one partner only. */
let shown: FriendChatView | null = null;

/** A talk between two. `App.friendSys.talkTo(player)` opens it. */
export class FriendChatView extends PopUI {
  declare titleLab: Label;
  declare chatScroller: Scroller;
  declare chatList: List;
  declare sendLab: TextInput;
  declare sendBtn: Button;
  declare emoticonBtn: Button;
  declare emoticonGsprite: EmoticonPanel;
  declare shieldBtn: Button;
  declare shieldImg: Image;
  info: Pick<FriendSysVo, 'uid'> & Partial<FriendSysVo> = { uid: 0 };
  private readonly lines = new ArrayCollection<ChatVO>();

  override initView(): void {
    GObj.disposeObject(shown);
    shown = this;
    this.chatList.dataProvider = this.lines;
    this.emoticonGsprite.joinTo(this.emoticonBtn, () => ({
      selectedBtn: true,
      taleBtn: false,
      friendChat: true,
    }));
  }

  override initEvent(): void {
    sayTyped(this, this.say);
    this.shieldBtn.addEventListener(Events.TOUCH_TAP, this.__shieldHandler, this);
    this.sendLab.addEventListener(Events.FOCUS_IN, () => this.emoticonGsprite.hide());
    this.listen(GEvent.CHAT_SEND_EMOTICON, this.say);
    this.listen(GEvent.FRIEND_CHAT_UPDATE, this.__updateHandler);
    this.listen(GEvent.FRIEND_CHAT_REDPOINT_UPDATE, this.__newLineHandler);
    this.listen(GEvent.CHAT_FILTER_CHANGE, this.updatePartner);
    this.listen(GEvent.SCENE_SWITCH, this.dispose);
    // The partner may have gone on while the connection was lost.
    this.listen(KsEvent.GAME_RECONNECTION, () => this.__newLineHandler(App.friendSys.chaterUid));
  }

  override removeEvent(): void {
    if (shown === this) shown = null;
    // The next map may have closed it in the middle of a word.
    App.friendSys.drafts[this.info.uid] = this.sendLab.text;
  }

  protected override draw(info?: unknown): void {
    this.info = (info ?? this.info) as FriendSysVo;
    this.sendLab.text = App.friendSys.drafts[this.info.uid] ?? '';
    this.updatePartner();
    // The talk may have been here before the popup.
    if (App.friendSys.chatInfo.length) this.__updateHandler();
  }

  private updatePartner(): void {
    if (!this.initFinish) return;
    const { name, uid } = this.info;
    this.titleLab.text = name || Language.getString('friend_sys_5');
    this.shieldImg.source = App.friendSys.isShield(uid) ? BLOCKED : HEARD;
  }

  // What is said

  private __updateHandler(): void {
    this.lines.replaceAll(App.friendSys.chatInfo);
    this.updatePartner();
    DispatcherManager.dispatch(GEvent.FRIEND_CHAT_LOOK, this.info);
    // Game masters read in peace.
    if (!App.playerVo.isGM) later(this, SETTLE, this.toEnd);
  }

  private readonly toEnd = (): void => {
    this.stage?.layoutNow();
    this.chatScroller.scrollV = this.chatScroller.maxScrollV;
  };

  private __newLineHandler(uid: number | string): void {
    const { chaterUid } = App.friendSys;
    if (String(uid) === String(chaterUid)) FriendSysMsgProxy.sendFriendListReq(FriendOp.TALK, chaterUid);
  }

  // What the player does

  private readonly say = (text: string): void =>
    FriendSysMsgProxy.sendFriendListReq(FriendOp.SAY, App.friendSys.chaterUid, null, text);

  private __shieldHandler(): void {
    const { uid } = this.info;
    const words = App.friendSys.isShield(uid) ? 'friend_sys_16' : 'friend_sys_15';
    const change = () => FriendSysMsgProxy.sendFriendListReq(FriendOp.SWITCH_BLOCK, uid);
    // A second tap would take back what the first one has done.
    if (sendOnce(this, change, GEvent.CHAT_FILTER_CHANGE)) msgTip(Language.getString(words));
  }
}
