import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { prizePlaces } from './stages.ts';

/** "3", "4–10", and "21+" for the prize of all who follow. */
function placesUntil(first: number, next: number | undefined): string {
  if (!next) return `${first}+`;
  return next === first + 1 ? String(first) : `${first}–${next - 1}`;
}

/** What a fight against the beast brings: something for all who take part, and more for the best. */
export class SeasonBossAwardPop extends PopUI {
  declare goodsGroup: PreviewList;
  declare itemList: List;

  override initData(): void {
    this.goodsGroup.goods = TemplateManager.getPreviewGInfo(1208, 1);
    this.itemList.dataProvider = new ArrayCollection(
      prizePlaces().map((index, row, all) => ({ index, places: placesUntil(index, all[row + 1]) })),
    );
  }
}
