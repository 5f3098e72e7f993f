/*
 * Small view that shows the nearest mount still ahead of the player in the tower. It starts hidden
 * and asks for the ranking; once that has come, _updateRankInfo fills the view in or hides it.
 * Later reward messages run the same update, so the mount follows App.society.gr.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { type Milestone, milestones, mountFloors } from './milestones.ts';
import { MOUNTS, TowerOp } from './rules.ts';
import { SocietyMsgProxy } from './SocietyMsgProxy.ts';

/** On the tower's floors: the next mount that waits further up. */
export class DemonRankInfoView extends BaseUI {
  declare goodsItem: GoodsItemView;
  declare floorLab: Label;
  private ranking: RankListVO | null = null;
  private entry: Milestone | undefined;

  constructor() {
    super('DemonRankInfoView');
    this.horizontalCenter = 200;
    // Beside the life of the floor's master.
    this.bottom = 266;
  }

  /** Below all bars. */
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    this.parent?.setChildIndex(this, 0);
  }

  override initEvent(): void {
    this.listen(GEvent.RANK_UPDATE_DATA, (record: RankListVO) => {
      // The event is shared by all rankings, and another one must not open the view.
      if (record.type !== RankType.rank_demonsupTower) return;
      this.ranking = record;
      this._updateRankInfo();
    });
    this.listen(GEvent.DEMON_REWARD_INFO, this._updateRankInfo);
  }

  override initData(): void {
    this.visible = false;
    this.initRankConfigData();
    RankMsgProxy.getRankList(RankType.rank_demonsupTower);
    SocietyMsgProxy.sendSocietyData(TowerOp.PASSED, App.society.gr + 1);
  }

  private initRankConfigData(): void {
    const entries = milestones();
    // The first milestone above the cleared floors, or the last one when all are passed. With
    // milestones at 20, 40 and 60, gr 20 gives 40 and gr 60 gives 60.
    this.entry = entries.find((entry) => entry && entry[0] > App.society.gr) ?? entries.at(-1);
  }

  private _updateRankInfo(): void {
    // A reward message can come before the ranking; the view then stays hidden.
    if (!this.ranking || !this.entry) return;
    // 0 means that no mount is left further up; mount is then undefined and the view hides.
    const floor = mountFloors().find((one) => one > App.society.gr) ?? 0;
    const [mount] = floor ? TemplateManager.getPreviewGInfo(MOUNTS, floor) : [];
    this.visible = !!mount;
    if (!mount) return;
    this.goodsItem.data = mount;
    this.floorLab.text = Language.getString('demonsuptower20', floor);
  }
}
