import type { BaseUI } from '#widgets/base/BaseUI';
import { PageArea } from '#widgets/base/PageArea';
import { PAGES } from './pages.ts';
import { SpiritEquipView } from './SpiritEquipView.ts';
import { SpiritStarView } from './SpiritStarView.ts';
import { SpiritUpgradeView } from './SpiritUpgradeView.ts';

const VIEWS = [SpiritUpgradeView, SpiritStarView, SpiritEquipView];

/** The spirits on the player's screen: how they rise, their stars, and what they wear. */
export class SpiritPages extends PageArea {
  protected override readonly pages = VIEWS.map((view, index) => ({ view, ...PAGES[index] }));
  private view: BaseUI | undefined;

  /** Callers may name a page, and the spirit that they mean. */
  override preData(page?: unknown, spirit?: unknown): void {
    super.preData(page);
    if (spirit) this.view?.preData(spirit);
  }

  protected override pageShown(view: BaseUI): void {
    this.view = view;
  }
}
