/*
 * Lists the player's winnings, one line of text for each entry. The list is copied when the popup
 * fills, so later draws do not show in it by themselves.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { Won } from './FairyHonourManager.ts';

/** What the player has won until now. */
export class FairyHonourRecordPop extends PopUI {
  declare itemGroup: List;

  override initData(): void {
    this.itemGroup.dataProvider = new ArrayCollection([...App.fairyHonour.fairyHonourInfo.record]);
  }
}

export class FairyHonourRecordItem extends BaseItemRenderer<Won | null> {
  declare msgTxt: Label;

  override dataChanged(): void {
    const { data, initFinish, msgTxt } = this;
    if (!initFinish || !data) return;
    // The goods are looked up for their name alone, hence the count of 1; the real count goes into
    // the text.
    const [{ name }] = goodsList(`${data.tid},1`);
    msgTxt.textFlow = Language.getFlow('fairyHonour_3', name, data.count);
  }
}
