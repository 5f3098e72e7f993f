/*
 * Lists the damage stages in a popup. Whoever opens it hands over the boss's full life, which draw
 * keeps and build requires. A change of the claimed boxes builds the list again, since claimed
 * stages move to the end, while a new damage ranking changes just the numbers within the rows.
 */
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { HarmonyBossStageItem } from './HarmonyBossStageItem.ts';
import { damageStages, type HarmonyStage } from './stages.ts';

/** What damage to the boss of harmony brings, stage by stage. */
export class HarmonyBossStageFrame extends PopUI {
  declare itemList: List;
  private life = 0;
  private readonly stages = new ArrayCollection<HarmonyStage>();

  constructor() {
    // The reborn's bosses have the same popup.
    super('TurnupBossStageFrame');
    this.skinName = 'TurnupBossStageFrame';
  }

  protected override draw(life = 0): void {
    this.life = life;
    this.build();
  }

  override initView(): void {
    this.itemList.itemRenderer = HarmonyBossStageItem;
    this.itemList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.listen(GEvent.HARMONY_BOX_STATE_UPDATE, this.build);
    this.listen(GEvent.RANK_UPDATE_DATA, (record?: RankListVO) => {
      if (record?.type !== RankType.boss_damage) return;
      // The damage stands in each stage alike, so the first one is enough; without stages it
      // counts as 0.
      const [{ curr } = { curr: 0 }] = damageStages();
      // The rows stay where they are.
      for (const stage of this.stages.source) stage.curr = curr;
      this.stages.refresh();
    });
    this.listen(GEvent.SCENE_SWITCH, this.__closeHandler);
  }

  private build(): void {
    // With a life of 0 or an unfinished view the list stays as it is.
    if (this.initFinish && this.life) this.stages.replaceAll(damageStages());
  }
}
