/*
 * Lists the tiers of the group purchase and shows how many players have joined. Each bag becomes a
 * tier for GroupPurchaseItemRender, with the p1 of the bag as the number of players it needs.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { setScene } from '#widgets/figure/SceneView';
import { groupPurchase } from './activities.ts';
import type { GroupTier } from './GroupPurchaseItemRender.ts';

/** What everybody gets once enough players have joined. */
export class GroupPurchaseView extends ActivityPage {
  declare tierList: List;
  /**
   * Bound to the list once in initView; draw swaps the contents and leaves the collection itself
   * in place.
   */
  private readonly tiers = new ArrayCollection<GroupTier>();

  override initView(): void {
    super.initView();
    this.tierList.dataProvider = this.tiers;
  }

  override initEvent(): void {
    super.initEvent();
    this.askAnew(groupPurchase.type);
  }

  protected override draw({ bagList }: FunnyVo): void {
    // A p1 that is missing or no number counts as 0.
    this.tiers.replaceAll(bagList.map((bagItem) => ({ person: Number(bagItem.p1) || 0, bagItem })));
    setScene(this, { value: Language.getString('group_joined', App.funny.groupPurchaseInfo.re) });
  }
}
