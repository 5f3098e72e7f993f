/*
 * Shows the rewards for fast victories in the chosen mode, and the best trophy entry of each
 * difficulty. The mode filters the reward bags alone; the trophies are the same for both.
 * Switching the mode and each of the events listened to run the same update, which rebuilds both
 * lists, the red points and the scene.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type EngineEvent,
  Events,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { isRewardDue } from './dots.ts';

const MODES = [0, 1] as const;

/** What fast victories bring, alone and in a team. */
export class FunnyCopyRankView extends BaseUI {
  declare singleBtn: ToggleButton;
  declare manyBtn: ToggleButton;
  declare awardList: List;
  declare bagList: List;
  private readonly modes = new ToggleButtonGroup();
  private readonly bags = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    // The order of adding fixes the index: 0 for singleBtn and 1 for manyBtn. The method update
    // adds 1 to it to match the first condition of a bag.
    this.modes.addToggleButton(this.singleBtn);
    this.modes.addToggleButton(this.manyBtn);
    this.bagList.dataProvider = this.bags;
    this.modes.selectedIndex = 0;
  }

  override initEvent(): void {
    this.modes.addEventListener(Events.CHANGE, this.update as (event: EngineEvent) => void, this);
    this.listen(
      [GEvent.FUNNY_COPY_RANK_INFO, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
      this.update,
    );
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { bagList = [] } = App.funny.funnyCopy ?? {};
    const play = this.modes.selectedIndex + 1;
    // Only the first condition is compared, so a bag without conditions appears in neither mode.
    this.bags.replaceAll(bagList.filter(({ conditionList: [first] }) => first?.value === play));
    for (const mode of MODES)
      [this.singleBtn, this.manyBtn][mode].icon = isRewardDue(mode) ? StaticData.RED_POINT_PNG : null;
    const { funnyCopyInfo: info, funnyCopyBossList: bosses } = App.campaign;
    const won = info.getTrophyByTimes(bosses.map((_, index) => info.myPersonInfo(index + 1)));
    // A difficulty without a trophy gets a blank entry, so the list has one row for each boss. The
    // scene still counts only the trophies in won.
    const shown = bosses.map((_, index) => {
      const hard = index + 1;
      return won.find((trophy) => trophy.hard === hard) ?? { hard, gear: 1, time: 0, hadGet: false };
    });
    this.awardList.dataProvider = new ArrayCollection(shown);
    setScene(this, {
      name: Language.getString('raids_speed'),
      note: Language.getString('raids_trophies'),
      value: won.length,
      relic: 'trophy',
    });
  }

  override dispose(): void {
    // The group is no part of the display, so it is disposed here, and only while the view itself
    // is not yet gone.
    if (!this.destory) this.modes.dispose();
    super.dispose();
  }
}
