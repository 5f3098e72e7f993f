import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

const { TYPE_MULTIPLAYER_COPY, TYPE_BOSS_CAM, TYPE_CAMPAIGN, FAIRY_SUIT, STEP_1, STEP_2, STEP_3 } =
  GuideConst;

/** All trials that the player can take, a tab each. After a fight it opens where the player left it. */
export class CampaignFrame extends TabFrame {
  declare taleBtn: ToggleButton | undefined;
  declare campBtn: ToggleButton | undefined;
  declare fairySuitBtn: ToggleButton | undefined;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.CLOSE_FRAME, this.__closeHandler);
  }

  override initData(): void {
    super.initData();
    App.guide.execute(TYPE_MULTIPLAYER_COPY, STEP_1, this.taleBtn);
    App.guide.execute(TYPE_BOSS_CAM, STEP_1, this.campBtn);
    App.guide.execute(FAIRY_SUIT, STEP_1, this.tabScroller, this.fairySuitBtn);
  }

  override dispose(): void {
    if (this.destory) return;
    App.guide.execute(TYPE_CAMPAIGN, STEP_2);
    App.guide.execute(TYPE_BOSS_CAM, STEP_3);
    super.dispose();
  }
}
