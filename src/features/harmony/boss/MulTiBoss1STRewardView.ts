/*
 * Shows a small panel with the prize for the first place on this map and the name of whoever holds
 * it. The prize is looked up once by map id in initData; the name follows the ranking messages,
 * which pass through `data` to showLeader.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { RankListVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { beneathDock } from '#hud/main/beneathDock';
import { SidePanel } from '#widgets/base/SidePanel';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { FIRST_PLACE } from './rules.ts';

/** On the map of a boss that many fight: what the first of the damage ranking wins, and who that is now. */
export class MulTiBoss1STRewardView extends SidePanel {
  declare itemView: GoodsItemView;
  declare titleLab: Label;
  declare itemNameLabel: Label;
  declare playerNameLabel: Label;
  private data: RankListVO | undefined;

  constructor(private readonly mapid: number) {
    super('MulTiBoss1STRewardView');
    this.right = 0;
    this.top = 8;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI, LayerManager.NONE_BLOCKGOUND);
    beneathDock(this);
  }

  override initEvent(): void {
    this.listen(GEvent.RANK_UPDATE_DATA, (record?: RankListVO) => {
      if (record?.type !== RankType.boss_damage) return;
      // The message only tells that the boss ranking has changed; the list itself is taken from
      // App.rank.
      this.data = App.rank.getData(RankType.boss_damage) ?? undefined;
      this.showLeader();
    });
  }

  override initData(): void {
    const rewards = parseNotation(TemplateManager.getPreviewByKey(FIRST_PLACE), 'json');
    // The rewards are an object from map id to goods id: with {"12": 345}, map 12 shows one piece
    // of 345. A map without a number there leaves item and titles unset.
    const tid = (rewards as Record<string, unknown> | undefined)?.[this.mapid];
    if (typeof tid === 'number') {
      this.itemView.data = Object.assign(new GoodsInfo(), { tid, count: 1 });
      this.titleLab.text = Language.getString('mulTiBoss2');
      this.itemNameLabel.text = Language.getString('mulTiBoss');
    }
    this.showLeader();
  }

  /**
   * Takes the first entry of the list without looking at its rank. Before the first message, or
   * with an empty list, the name stays as it is.
   */
  private showLeader(): void {
    const [leader] = this.data?.list ?? [];
    if (leader) this.playerNameLabel.text = leader.name;
  }
}
