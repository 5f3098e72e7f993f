/*
 * Shows the friends page by page, under a heading with their number and the limit. The pages
 * gather in `App.friendSys.friendList`; the paged list reads them there and asks the server for
 * the one after the last that came. Each answer raises FRIEND_LIST_UPDATE, which refreshes the
 * list and the heading.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Scroller } from '#engine';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { BaseUI } from '#widgets/base/BaseUI';
import { PagedList } from '#widgets/base/PagedList';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { entriesOf, type FriendEntry } from './FriendListItem.ts';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import { FriendKind, FriendOp } from './protocol.ts';

/** The friends, whoever spoke last at the top. */
export class FriendListView extends BaseUI {
  declare friendScroller: Scroller;
  declare findBtn: Button;
  readonly isShort = true;

  override initView(): void {
    new PagedList<FriendEntry>(this, this.friendScroller, {
      items: () => entriesOf(FriendKind.FRIEND, App.friendSys.friendList),
      // Tells only whether more is to come: with 20 of 45 friends here it is Infinity, with all 45
      // it is 0.
      total: () => (App.friendSys.friendList.length < App.friendSys.friendNum ? Infinity : 0),
      // Counts on from the last page that has come, so before the first answer it asks for page 1.
      ask: (_, size) =>
        FriendSysMsgProxy.sendFriendListReq(FriendOp.PAGE, FriendSysMsgProxy.friendPage + 1, size),
      events: GEvent.FRIEND_LIST_UPDATE,
      repeats: true,
    });
  }

  override initEvent(): void {
    this.findBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('FriendRecommendView'), this);
    this.listen(GEvent.FRIEND_LIST_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { friendSys } = App;
    setScene(this, {
      relic: 'cups',
      name: Language.getString('friend_company'),
      note: Language.getString('friend_friends'),
      value: Language.getString('public055', friendSys.friendNum, ComputeFormula.getFriendLimitNum()),
    });
    // `false` keeps `isMax` from showing its tip, since nobody has tried to add a friend here.
    showPart(this.findBtn, !friendSys.isMax(false));
  }
}
