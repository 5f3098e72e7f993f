/*
 * Shows the strangers and lets the player block or befriend all of them at once. Both buttons
 * first ask whether there is anybody, so an empty list sends nothing. Neither changes the list
 * itself: the rows follow `App.friendSys.friendStrangeList` when the server's next one arrives.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { setScene } from '#widgets/figure/SceneView';
import { befriend, uidsOf } from './befriend.ts';
import { entriesOf } from './FriendListItem.ts';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import { FriendKind, FriendOp } from './protocol.ts';

/**
 * A function and not a value, so that each tap asks about the list as it is then.
 */
const isAnybody = () => App.friendSys.friendStrangeList.length > 0;

/** Who has written or made friends unasked. */
export class FriendstrangeView extends BaseUI {
  declare playerList: List;
  declare shieldBtn: Button;
  declare onekeyBtn: Button;
  readonly isShort = true;

  override initEvent(): void {
    this.shieldBtn.addEventListener(Events.TOUCH_TAP, this.__shieldHandler, this);
    this.onekeyBtn.addEventListener(Events.TOUCH_TAP, this.__addHandler, this);
    this.listen(GEvent.FRIEND_STRANGE_LIST_UPDATE, this.update);
  }

  override initData(): void {
    setScene(this, { relic: 'gate', name: Language.getString('friend_at_the_gate'), note: '', value: '' });
    this.update();
  }

  private update(): void {
    const entries = entriesOf(FriendKind.STRANGER, App.friendSys.friendStrangeList);
    this.playerList.dataProvider = new ArrayCollection(entries);
    // Set both ways on each update, so that 'later' goes again as soon as somebody is in the list.
    this.onekeyBtn.skinState = entries.length ? undefined : 'later';
  }

  private __shieldHandler(): void {
    if (!passes(gate(isAnybody, 'friend_sys_11'))) return;
    Alert.show2({
      text: Language.getString('friend_sys_12'),
      confirmCall: () => {
        // Meanwhile the last one may have become a friend.
        const uids = uidsOf(App.friendSys.friendStrangeList);
        // All ids travel in one string, such as '12,7'. If nobody is left by the time of the
        // answer, the string is empty and nothing is sent.
        if (uids) FriendSysMsgProxy.sendFriendListReq(FriendOp.BLOCK, null, null, uids);
      },
    });
  }

  private __addHandler(): void {
    // The gate has to come first, because `befriend` doesn't look whether it was given anybody.
    if (passes(gate(isAnybody, 'friend_sys_10'))) befriend(this, App.friendSys.friendStrangeList);
  }
}
