import { App } from '#core/App';
import { AllTogetherGiftItemNew } from './AllTogetherGiftItem.ts';
import { AllTogetherGiftView } from './AllTogetherGiftView.ts';
import { groupBuying } from './activities.ts';

/** The market behind the long table: the more players join in, the more its farmers bring. */
export class AllTogetherGroupBuyingView extends AllTogetherGiftView {
  protected override readonly row = groupBuying;

  override initView(): void {
    super.initView();
    this.bagList.itemRenderer = AllTogetherGiftItemNew;
  }

  /** Whoever opens it need not know which one is on. */
  override initData(): void {
    if (!this.record) this.funnyData = App.funny.allTogetherGiftNew.find(({ isExist }) => isExist) ?? null;
    super.initData();
  }
}
