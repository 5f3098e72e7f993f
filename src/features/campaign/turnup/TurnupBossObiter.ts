import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { sumGoods } from '#core/goods/sumGoods';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { DAMAGE_BOX, stagePrize } from './scene.ts';
import { TurnupBossRewardView } from './TurnupBossRewardView.ts';

/** The map of a reborn's boss: what the player's damage has brought so far stands above the fight. */
export class TurnupBossObiter extends DungeonObiter {
  private rewardView: TurnupBossRewardView | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.rewardView = new TurnupBossRewardView();
    this.rewardView.show();
    this.showWon();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.STAGE_BOX_STATE_UPDATE, this.showWon);
  }

  private showWon(): void {
    const { turnupBossInfo, turnupBossList, turnupCurrTemp } = App.campaign;
    const boss = Math.max(0, turnupBossList.indexOf(turnupCurrTemp ?? turnupBossList[0]));
    const claimed = App.player.stageBoxState[DAMAGE_BOX] ?? 0;
    const won = turnupBossInfo.stageScore.map((_, stage) =>
      hasBit(claimed, stage) ? TemplateManager.getPreviewGInfoByKey(stagePrize(boss, stage)) : [],
    );
    this.rewardView?.preData(sumGoods(...won));
  }

  override dispose(): void {
    GObj.disposeObject(this.rewardView);
    this.rewardView = null;
    super.dispose();
  }
}
