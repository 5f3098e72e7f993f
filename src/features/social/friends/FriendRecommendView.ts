/*
 * Shows suggested players, with one button that asks for others and one that befriends them all.
 * The suggestions live in `App.friendSys`, and the view redraws on FRIEND_RECOMMEND_LIST_UPDATE,
 * which follows both a reply of the server and a suggestion dropped in the popup.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { befriend, uidsOf } from './befriend.ts';
import { entriesOf } from './FriendListItem.ts';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import { FriendKind, FriendOp } from './protocol.ts';

/** Players who may become friends. */
export class FriendRecommendView extends BaseUI {
  declare playerList: List;
  declare changeBtn: Button;
  declare onekeyBtn: Button;
  readonly isShort = true;

  override initEvent(): void {
    this.changeBtn.addEventListener(Events.TOUCH_TAP, this.__changeHandler, this);
    this.onekeyBtn.addEventListener(Events.TOUCH_TAP, this.__addHandler, this);
    this.listen(GEvent.FRIEND_RECOMMEND_LIST_UPDATE, this.update);
  }

  override initData(): void {
    setScene(this, { relic: 'umbrella', name: Language.getString('friend_new_faces'), note: '', value: '' });
    this.update();
  }

  private update(): void {
    // Nobody has looked at those who come in place of others.
    if (this.playerList.dataProvider?.length) shieldPlace(this.onekeyBtn);
    const entries = entriesOf(FriendKind.SUGGESTED, App.friendSys.friendRecommendList);
    // Has to come after the check above, which asks whether anybody was on show until now.
    this.playerList.dataProvider = new ArrayCollection(entries);
  }

  private __changeHandler(): void {
    const ask = () => {
      // `takeList` clears this with the next suggestions. Until then an empty reply counts as the
      // answer to this tap and may be told to the player.
      App.friendSys.isMsg = true;
      // Without suggestions `suggested` shows its tip, and the request goes out all the same,
      // naming nobody.
      FriendSysMsgProxy.sendFriendListReq(FriendOp.SUGGEST, null, null, suggested());
    };
    sendOnce(this, ask, GEvent.FRIEND_RECOMMEND_LIST_UPDATE);
  }

  private __addHandler(): void {
    // The ids serve only as a check here: an empty list ends with the tip, and `befriend` joins
    // them again for itself.
    if (suggested()) befriend(this, App.friendSys.friendRecommendList);
  }
}

/** The ids of all suggestions. Without any the player reads so. */
function suggested(): string {
  const uids = uidsOf(App.friendSys.friendRecommendList);
  if (!uids) msgTip(Language.getString('friend_sys_10'));
  return uids;
}
