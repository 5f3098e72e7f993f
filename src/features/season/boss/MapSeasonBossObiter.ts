import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { type LuckyRewardFrame, showRolls } from '../../campaign/palace/LuckyRewardFrame.ts';
import { SeasonBossUIView } from './SeasonBossUIView.ts';

const LAST_WORD = 3000;

/** The beast of the season, against whom players fight side by side until it falls or its hours end. */
export class MapSeasonBossObiter extends DungeonObiter {
  private uiView: SeasonBossUIView | null = null;
  private rolls: LuckyRewardFrame | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.uiView = new SeasonBossUIView();
    this.uiView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MY_TEAM_UPDATE, this.fightersChanged);
    this.listen(GEvent.SHOW_PLACE_REWARD, () => {
      this.rolls = showRolls(this.rolls);
    });
    this.listen(GEvent.PALACE_LEAVE, this.__leaveHandler);
    this.listen(GEvent.MAP_SEASON_BOSS_RESULT, this.__mapResultHandler);
  }

  /** Its hours are over. What the server says of the fight in the next moment leads home by itself. */
  private __leaveHandler(): void {
    App.scene.later(LAST_WORD, () => this._isend || App.scene.resultsReturn());
  }

  /** Nobody comes right back. */
  override dispose(): void {
    const wait = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.SEASON_GO_TIME) ?? '', 10);
    App.season.checkTime = wait ? App.clock.serverSecond + wait : 0;
    GObj.disposeObject(this.uiView);
    GObj.disposeObject(this.rolls);
    this.uiView = this.rolls = null;
    super.dispose();
  }
}
