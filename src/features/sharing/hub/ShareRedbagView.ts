/*
 * Lists the red bags that wait, with buttons to share and to open the extraction frame. `update`
 * copies the list from `App.share.redbagList` on opening and on `SHARE_REDBAG_UPDATE`;
 * `ShareFrame` is what asks for that list, not this view.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { isPotDue, POT_EVENTS } from './extract/pot.ts';
import type { ShareRedbag } from './records.ts';
import { ShareRedbagItem } from './ShareRedbagItem.ts';

/** What the recharges of friends bring. */
export class ShareRedbagView extends BaseUI {
  declare bagList: List;
  declare descLab: DisplayObject;
  declare emptyGroup: DisplayObject;
  declare shareBtn: Button;
  declare extractBtn: Button;
  private readonly bags = new ArrayCollection<ShareRedbag>();

  override initView(): void {
    this.bagList.itemRenderer = ShareRedbagItem;
    this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    // With `shortcut`, channels that share in their own way skip `shareGame`, and `SHARED_SUCCESS`
    // is raised at once without a type.
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () => App.share.share({ shortcut: true }));
    this.extractBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('RedExcractFrame'));
    this.listen(GEvent.SHARE_REDBAG_UPDATE, this.update);
    // The dot on the button follows `isPotDue` and has its own events, apart from those of the
    // list.
    dots(this, { on: this.extractBtn, rule: isPotDue, events: POT_EVENTS });
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    // Before the first answer there is no list, which is drawn like an empty one.
    const { list = [] } = App.share.redbagList;
    this.bags.replaceAll(list);
    // One of the two parts is shown at a time: the description with one bag or more, the empty
    // group with none.
    showPart(this.descLab, list.length > 0);
    showPart(this.emptyGroup, !list.length);
    setScene(this, {
      name: Language.getString('share_bags_name'),
      note: Language.getString('share_bags'),
      value: list.length,
      relic: 'envelopes',
    });
  }
}
