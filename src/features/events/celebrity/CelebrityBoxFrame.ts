/*
 * A popup that is opened with a rank and fills its title, its condition and its goods from what
 * `App.celebrity` finds for that rank.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** What a place of the ranking brings. */
export class CelebrityBoxFrame extends PopUI {
  declare rankLab: Label;
  declare needLab: Label;
  declare goodsList: List;

  protected override draw(rank: number): void {
    this.rankLab.text = Language.getString('box2', rank);
    const need = App.celebrity.getRankNeed(rank);
    // A need of 0 stands for no condition, so the label is hidden instead of asking for nothing.
    showPart(this.needLab, need > 0);
    this.needLab.text = Language.getString('celebrity_from', TolvaneUtil.moneyText(need));
    this.goodsList.dataProvider = new ArrayCollection(App.celebrity.getRankItem(rank));
  }
}
