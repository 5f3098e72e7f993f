/*
 * Lists the gifts of the platform's VIP levels under the player's own level. It draws at once from
 * the data at hand, then asks the platform for the level, and draws again on WANBA_VIP_UPDATE or
 * FUNNY_USER_UPDATE.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Gifts for the VIPs of the Wanba platform. */
export class WanbaPriFrame extends BaseUI {
  declare descLab: Label;
  declare vipLab: Label;
  declare itemList: List;
  private readonly bags = new ArrayCollection<FunnyBagData>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.descLab.text = Language.getString('wanbagift13');
    this.itemList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.WANBA_VIP_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
    App.tavrelSDK.wanbaSDK.sendWanVip();
  }

  private updateView(): void {
    const record = App.funny.getCurrWbPriFunny();
    if (!record) return;
    // The order matters, since WanbaPriItem takes its level from its place in the list. The copy
    // is needed because sort works in place and would reorder the record's own bagList.
    this.bags.replaceAll([...record.bagList].sort((a, b) => a.sort - b.sort));
    this.vipLab.text = toChars(App.common.wbInfo.vipLevel ?? 0);
  }
}
