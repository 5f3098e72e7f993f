import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What a place of the ranking brings. */
export class CelebrityBoxFrame extends PopUI {
  declare rankLab: Label;
  declare goodsList: List;

  protected override draw(rank: number): void {
    this.rankLab.text = Language.getString('box2', rank);
    this.goodsList.dataProvider = new ArrayCollection(App.celebrity.getRankItem(rank));
  }
}
