/*
 * Gives each tab of the trials its landscape and ties the frame to the guide. Opening it offers
 * the first steps on its buttons, closing it reports later ones.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { ToggleButton } from '#engine';
import { LandFrame } from '#widgets/base/LandFrame';
import { CopyTab } from './copyTab.ts';

const { TYPE_MULTIPLAYER_COPY, TYPE_BOSS_CAM, TYPE_CAMPAIGN, FAIRY_SUIT, STEP_1, STEP_2, STEP_3 } =
  GuideConst;

/** All trials that the player can take, a tab each. After a fight it opens where the player left it. */
export class CampaignFrame extends LandFrame {
  protected override readonly lands = {
    [CopyTab.DEMON_TOWER]: ['moon-pagoda-pine-trials'],
    [CopyTab.FAIRY_SUIT]: ['moon-frost-stupa-pine-climb'],
    [CopyTab.MATERIAL]: ['moon-dawn-gate-lantern-stores'],
    [CopyTab.TEAM_COPY]: ['moon-rain-gate-rock-waves'],
    [CopyTab.SWORD]: ['moon-aurora-rock-pine-swords'],
    [CopyTab.BEASTS]: ['moon-dusk-pagoda-bush-towers'],
    [CopyTab.GOD_SPIRIT]: ['moon-mist-pavilion-crystal-spirits'],
    [CopyTab.DARK_CAVE]: ['ember-rock-crystal-cave'],
  } as const;

  /**
   * These buttons can be undefined, and are handed to the guide as they are.
   */
  declare taleBtn: ToggleButton | undefined;
  declare campBtn: ToggleButton | undefined;
  declare fairySuitBtn: ToggleButton | undefined;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.CLOSE_FRAME, this.__closeHandler);
  }

  override initData(): void {
    super.initData();
    // Runs after the base class has set up its data. The fairy suit step also gets the scroller
    // that holds the tabs.
    App.guide.execute(TYPE_MULTIPLAYER_COPY, STEP_1, this.taleBtn);
    App.guide.execute(TYPE_BOSS_CAM, STEP_1, this.campBtn);
    App.guide.execute(FAIRY_SUIT, STEP_1, this.tabScroller, this.fairySuitBtn);
  }

  override dispose(): void {
    // A second call ends here, so the closing steps of the guide run once. They come before the
    // base class takes the frame down.
    if (this.destory) return;
    App.guide.execute(TYPE_CAMPAIGN, STEP_2);
    App.guide.execute(TYPE_BOSS_CAM, STEP_3);
    super.dispose();
  }
}
