import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What a place of the ranking brings. */
export class CelebrityBoxFrame extends PopUI {
  declare rankLab: Label;
  declare goodsList: List;
  private rank = 0;

  override preData(rank?: number): void {
    this.rank = rank ?? this.rank;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.rank) return;
    this.rankLab.text = Language.getString('box2', this.rank);
    this.goodsList.dataProvider = new ArrayCollection(App.celebrity.getRankItem(this.rank));
  }
}
