import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { sumGoods } from '#core/goods/sumGoods';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { stagePrize } from './scene.ts';
import { damageStages, lifeOf } from './stages.ts';
import { TurnupBossRewardView } from './TurnupBossRewardView.ts';

/** The map of a reborn's boss: what the player's damage is worth so far stands above the fight. */
export class TurnupBossObiter extends DungeonObiter {
  private rewardView: TurnupBossRewardView | null = null;
  /** The greatest damage of the day when the fight began: what it has brought isn't won once more. */
  private readonly before = App.campaign.turnupBossInfo.rbhac;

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
    this.listen(GEvent.RANK_UPDATE_DATA, this.showWon);
  }

  private showWon(): void {
    const { turnupBossList, turnupCurrTemp } = App.campaign;
    const boss = Math.max(0, turnupBossList.indexOf(turnupCurrTemp ?? turnupBossList[0]));
    const won = damageStages(lifeOf(boss), boss)
      .filter(({ curr, target }) => target > this.before && curr >= target)
      .map(({ itemIndex }) => TemplateManager.getPreviewGInfoByKey(stagePrize(boss, itemIndex)));
    this.rewardView?.preData(sumGoods(...won));
  }

  override dispose(): void {
    GObj.disposeObject(this.rewardView);
    this.rewardView = null;
    super.dispose();
  }
}
