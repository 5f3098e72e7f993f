import { App } from '#core/App';
import { RANKS_OUTDATED } from '#core/ranks/RankManager';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankKey } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import type { Image, ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { RankListView } from './RankListView.ts';
import { RANK_LISTS } from './rankLists.ts';

/** All rankings of the realm, a tab each. */
export class RankFrame extends TabFrame {
  /** The light around the sign of the chosen list. */
  declare selectImg: Image;
  /** Each is asked for once, until the player has done something that may count. */
  private readonly asked = new Set<RankKey>();

  /** Whoever leads here may have said on which list. */
  override initData(): void {
    this.showTab(App.rank.selectBtn);
    if (this.tabIndex < 0) super.initData();
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(RANKS_OUTDATED, () => {
      this.asked.clear();
      const list = RANK_LISTS[this.tabIndex];
      if (list) this.ask(list.type);
    });
  }

  override dispose(): void {
    App.rank.selectBtn = 0;
    super.dispose();
  }

  protected override findTabs(): Tab[] {
    return RANK_LISTS.map(({ type, label, sign, gates }, index) => ({
      id: type,
      index,
      button: `${type}Btn`,
      label,
      sign,
      gates,
      // All tabs have the same view, which is there with the frame.
      view: async () => RankListView,
    }));
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(RANK_LISTS[tab.index]);
    return view;
  }

  protected override tabShown({ id, button }: Tab): void {
    const { [button]: chosen } = this as unknown as Record<string, ToggleButton>;
    chosen.addChildAt(this.selectImg, 0);
    this.ask(id);
    this.ask(RankType.rank_equip);
  }

  private ask(type: RankKey): void {
    if (this.asked.has(type)) return;
    this.asked.add(type);
    RankMsgProxy.getRankList(type);
  }
}
