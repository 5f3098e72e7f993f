/*
 * Lists the player's own wins in a popup. Opening it asks the server; the answer is stored in
 * App.luckyDraw and announced as news of the kind OWN, and only then are the rows filled.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { LuckyNews } from './LuckyDrawMsgProxy.ts';
import { goodsOf, ownLine } from './prizes.ts';

/** What the player has won himself. */
export class FunnyluckyRecordFrame extends PopUI {
  declare itemGroup: List;
  private readonly won = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.itemGroup.dataProvider = this.won;
  }

  override initEvent(): void {
    this.listen(GEvent.LUCKYDRAW_UPDATE, (kind: number) => {
      // Other kinds come by the same event and are passed over. The collection is refilled, not
      // replaced, so the list stays bound to it.
      if (kind === LuckyNews.OWN) this.won.replaceAll(App.luckyDraw.personalRecord.map(goodsOf));
    });
  }

  override initData(): void {
    CommonMsgProxy.getUiData('reqPersonalRecord');
  }
}

export class FunnyLuckyDrawItem extends BaseItemRenderer<GoodsInfo | null> {
  declare msgTxt: Label;

  override dataChanged(): void {
    // Data may come before the row is built, and it may be null or lack a template; then nothing
    // is written.
    if (this.initFinish && this.data?.templateInfo) this.msgTxt.textFlow = parseMarkup(ownLine(this.data));
  }
}
