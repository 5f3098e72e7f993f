import { words } from '#activities/words';
import { App } from '#core/App';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const PAIRS = [1, 2, 3, 4, 5, 6];

/** What the smith has to say, and what becomes of what, in pictures. */
export class ComposeNoticePopuiView extends PopUI {
  declare descLab: Label;
  declare pairList: List;

  override initView(): void {
    this.pairList.dataProvider = new ArrayCollection(PAIRS);
  }

  override initData(): void {
    this.descLab.textFlow = parseMarkup(words(App.funny.composeNoticeVo?.detail));
  }
}
