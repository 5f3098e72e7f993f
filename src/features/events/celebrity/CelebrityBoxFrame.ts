import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { DataPopup } from '#widgets/base/DataPopup';

/** What a place of the ranking brings. */
export class CelebrityBoxFrame extends DataPopup<[rank: number]> {
  declare rankLab: Label;
  declare goodsList: List;

  protected override draw(rank: number): void {
    this.rankLab.text = Language.getString('box2', rank);
    this.goodsList.dataProvider = new ArrayCollection(App.celebrity.getRankItem(rank));
  }
}
