/*
 * Shows one chapter of the climb as a road of stops, where the player challenges the next level,
 * sweeps cleared ones or moves on to the next chapter. What is drawn comes from
 * App.campaign.fairyCamInfo: initData draws it once and each FAIRY_SUIT_CAM event draws it again,
 * so the view keeps no progress of its own. Taps on a stop and on the challenge button meet in
 * choose, which opens the popup just for the level after the last cleared one.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { spots } from '#engine/skin/layouts';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { climb } from '#widgets/bodies/climb';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { roadPicture } from '#widgets/look/index';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { FairySuitCamChallengeView } from './FairySuitCamChallengeView.ts';
import type { FairyLevel } from './FairySuitCamLevelView.ts';
import { FairySuitCamRaidFrame } from './FairySuitCamRaidFrame.ts';
import { bossAt, isChapterDone } from './rules.ts';
import { Climb } from './scene.ts';

/** What stands beside the road, chapter by chapter in turn. */
const LANDS = ['pavilion-willow-climb', 'pagoda-pine-climb'];

/** The climb of the fairy suits: a road of levels, chapter after chapter. */
export class FairySuitCamView extends BaseUI {
  /**
   * Filled with the skin's parts of the same ids. With declare no field is emitted, so no
   * initializer can reset them.
   */
  declare bgImg: Image;
  declare levelList: List;
  declare sweepBtn: Button;
  declare nextBtn: Button;
  declare challengeBtn: Button;

  override initEvent(): void {
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.nextBtn.addEventListener(Events.TOUCH_TAP, this.goOn, this);
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, () => this.choose(this.next));
    const events = [GEvent.FAIRY_SUIT_CAM];
    dots(
      this,
      { on: this.sweepBtn, rule: () => RedPointUtils.checkFairySuitCamRidePoint(), events },
      {
        on: this.challengeBtn,
        // Weighs the player's power against the next boss, so this dot needs the change of power
        // as an event too.
        rule: () => RedPointUtils.checkFairySuitCamChallengePoint(),
        events: [...events, GEvent.TOTAL_FIGHT_CHANGE],
      },
    );
    this.listen(events, this.update);
  }

  override initData(): void {
    this.update();
  }

  private get next(): number {
    return App.campaign.fairyCamInfo.currLevel + 1;
  }

  private update(): void {
    const info = App.campaign.fairyCamInfo;
    const { chapter, MaxLevel, currLevel } = info;
    // Odd chapters take FAIRY_SUIT_CAM_POS1 and the second land, even ones FAIRY_SUIT_CAM_POS0 and
    // the first. Picture and list must get the same stops, or the beasts stand off the road.
    const way = chapter % 2;
    const places = TemplateManager.getConfigValue(`${ConfigConst.FAIRY_SUIT_CAM_POS}${way}` as never);
    const stops = parseNotation(places, 'rows').flat();
    // Bosses are numbered through all chapters. In chapter 2, with 10 levels to a chapter, 10 lie
    // before it and its first stop shows boss 11.
    const before = (chapter - 1) * MaxLevel;
    this.bgImg.source = roadPicture('realm', LANDS[way], stops);
    this.levelList.layout = spots(stops);
    const levels = climb(MaxLevel, currLevel, (index) => ({
      name: String(index + 1),
      beast: String(bossAt(before + index + 1)?.res ?? ''),
    }));
    this.levelList.dataProvider = new ArrayCollection(
      levels.map((stop, index): FairyLevel => ({ ...stop, choose: () => this.choose(index + 1) })),
    );
    const isDone = isChapterDone(info);
    showPart(this.nextBtn, isDone);
    showDot(this.nextBtn, isDone);
    showPart(this.challengeBtn, currLevel < MaxLevel);
    this.challengeBtn.label = Language.getString('climb_challenge', this.next);
    // In a finished chapter next is one past the end, 11 of 10. The cap keeps the chapter's last
    // boss in the scene.
    const boss = bossAt(before + Math.min(this.next, MaxLevel));
    setScene(this, {
      name: boss?.name,
      note: Language.getString('climb_chapter', chapter),
      value: `${currLevel}/${MaxLevel}`,
      beast: String(boss?.res ?? ''),
    });
  }

  /**
   * Takes a level within the chapter, from 1 on. Once all 10 are cleared next is 11, so each stop
   * answers that it is behind the player.
   */
  private choose(level: number): void {
    const { next } = this;
    if (level > next) msgTip(Language.getString('campaign68'));
    else if (level < next) msgTip(Language.getString('campaign67'));
    else App.ui.popup(null, FairySuitCamChallengeView, null, next);
  }

  private sweep(): void {
    const { level, openRideLevel } = App.campaign.fairyCamInfo;
    if (level < openRideLevel) msgTip(Language.getString('campaign69', openRideLevel));
    else App.ui.popup(null, FairySuitCamRaidFrame);
  }

  private goOn(): void {
    if (isChapterDone(App.campaign.fairyCamInfo))
      sendOnce(this, () => CampaignMsgProxy.fairySuitCam(Climb.NEXT_CHAPTER), GEvent.FAIRY_SUIT_CAM);
  }
}
