/*
 * Lists the damage stages of one boss, remembering its life and index from the opening call so
 * that later box or ranking events can rebuild the rows with fresh damage.
 */
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { damageStages } from './stages.ts';

/** What damage to a boss brings, stage by stage. */
export class TurnupBossStageFrame extends PopUI {
  declare itemList: List;
  private life = 0;
  private boss = 0;

  protected override draw(life = 0, boss = 0): void {
    this.life = life;
    this.boss = boss;
    this.build();
  }

  override initEvent(): void {
    this.listen([GEvent.STAGE_BOX_STATE_UPDATE, GEvent.RANK_UPDATE_DATA], this.build);
    this.listen(GEvent.SCENE_SWITCH, this.__closeHandler);
  }

  private build(): void {
    // Without a known life there are no stages to work out, and the list stays as it is.
    if (this.life) this.itemList.dataProvider = new ArrayCollection(damageStages(this.life, this.boss));
  }
}
