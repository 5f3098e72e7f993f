/*
 * Lists the family's wishes for cards and opens the popup in which the player asks for one. The
 * list is bound once to a single collection, and initData only replaces its contents, so the
 * binding stays good through later refills.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CardWish } from '../../family/state/protocol.ts';
import { FiveSeekHappiness } from './FiveSeekHappiness.ts';

/** Which cards the family needs, and the way to ask for one. */
export class FiveCollectHelpPopui extends PopUI {
  declare itemList: List;
  declare seekBtn: Button;
  private readonly wishes = new ArrayCollection<CardWish>();

  override initView(): void {
    this.itemList.dataProvider = this.wishes;
  }

  override initEvent(): void {
    this.seekBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.FIVEBLESS, FiveSeekHappiness));
    // FiveCollectView calls getFamilyRedBagList just before it opens this popup, and this event
    // fills the list again when it comes.
    this.listen(GEvent.FAMILY_MEMBER_REDBAG_LIST, this.initData);
  }

  override initData(): void {
    if (this.initFinish) this.wishes.replaceAll(App.family.info.needRedBagmemberList);
  }
}
