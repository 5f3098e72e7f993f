/*
 * Shows the damage stages in a popup whose list is bound to one collection; that collection is
 * refilled from damageStages when a stage or ranking event arrives, and a scene switch closes the
 * popup.
 */
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { type DamageStage, damageStages } from './stages.ts';

/** What damage to the beast brings, stage by stage. */
export class SeasonBossStageFrame extends PopUI {
  declare itemList: List;
  private readonly stages = new ArrayCollection<DamageStage>();

  override initView(): void {
    this.itemList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.listen([GEvent.SEASON_BOSS_STAGE, GEvent.RANK_UPDATE_DATA], this.initData);
    this.listen(GEvent.SCENE_SWITCH, this.__closeHandler);
  }

  override initData(): void {
    this.stages.replaceAll(damageStages());
  }
}
