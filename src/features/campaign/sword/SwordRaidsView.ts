/*
 * Draws the tower's tab from App.campaign.swordInfo, which it reads but does not change. The
 * update method runs once when the view gets its data and again on SWORD_RAIDS_INFO, and rebuilds
 * floors, boxes, great reward and counters from that shared record. Taps open a popup or send a
 * request, so a claim or a purchase shows up here with the event that follows, not at the tap.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { rewardSteps } from '#core/growth/rewardSteps';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { RoadStop } from '#widgets/bodies/RoadCell';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBox, StepRewards } from '#widgets/gifts/StepBox';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { checkSwordEnter, checkSwordWipe, floorAt } from './rules.ts';
import { SwordRaidsRankPopui } from './SwordRaidsRankPopui.ts';
import { SwordRaidsTeamPopui } from './SwordRaidsTeamPopui.ts';
import { SwordRaidsWipePopui } from './SwordRaidsWipePopui.ts';
import { FLOOR_BOX, PAGE, SWORD_MAP } from './scene.ts';

/**
 * The one event that answers claims, moves the dots and redraws the view.
 */
const answer = [GEvent.SWORD_RAIDS_INFO];

/** The sword tower: three of its floors, each with a box, and the way up with a team. */
export class SwordRaidsView extends BaseUI {
  declare floorList: List;
  declare boxList: List;
  declare rewardBox: StepBox;
  declare rewardTitle: Label;
  declare progress: ProgressBar;
  declare progressLab: Label;
  declare record: Label;
  declare popular: Label;
  declare countLab: Label;
  declare finishLab: Label;
  declare addBtn: Button;
  declare teamBtn: Button;
  declare wipeBtn: Button;
  declare rankBtn: Button;

  override initView(): void {
    // Without any purchases on offer the plus button would lead nowhere, so it is hidden.
    showPart(this.addBtn, App.campaign.swordInfo.purchases.max > 0);
    CampaignMsgProxy.getSwordRecordInfo();
  }

  override initEvent(): void {
    this.onTap(this.teamBtn, this.__teamHandler);
    this.onTap(this.addBtn, this.__addHandler);
    this.onTap(this.wipeBtn, () => App.ui.popup(UIConst.CAMPAIGN, SwordRaidsWipePopui));
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.CAMPAIGN, SwordRaidsRankPopui));
    dots(
      this,
      { on: this.teamBtn, rule: checkSwordEnter, events: answer },
      { on: this.wipeBtn, rule: checkSwordWipe, events: answer },
    );
    this.listen(answer, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const info = App.campaign.swordInfo;
    const { level, maxPass, count, maxCount, levelName, maxLevel, moodsName } = info;
    const isDone = level >= maxPass;
    this.showFloors();
    this.showReward();
    const none = Language.getString('public030');
    this.record.text = Language.getString('sword_best', levelName || none, maxLevel);
    this.popular.text = Language.getString('sword_popular', moodsName || none);
    this.countLab.text = Language.getString('sword_count', count, maxCount);
    showPart(this.finishLab, isDone);
    showPart(this.teamBtn, !isDone);
    // After the last floor there is no next one, so the scene stays with floor maxPass instead of
    // looking up a floor that does not exist.
    const next = floorAt(Math.min(level + 1, maxPass));
    setScene(this, {
      name: next?.name,
      note: Language.getString('sword_cleared'),
      value: `${level}/${maxPass}`,
      beast: String(next?.res ?? ''),
    });
  }

  /** Those around the next one, or around the first whose box still waits. */
  private showFloors(): void {
    // With level 4 and all boxes opened, last is 4 and first is 3 * 1 + 1, so floors 4 to 6 show.
    // If the box of floor 2 still waits, last is 1 and floors 1 to 3 show. A finished tower of 30
    // floors uses 29 and shows 28 to 30.
    const { level, maxPass, onekeyInfo } = App.campaign.swordInfo;
    const cleared = Array.from({ length: level }, (_, index) => index + 1);
    const waits = cleared.find((floor) => !onekeyInfo[floor]);
    // Counted from zero so that the division by PAGE finds the page; floors count from 1, so waits
    // is falsy only when no box is left.
    const last = waits ? waits - 1 : Math.min(level, maxPass - 1);
    const first = PAGE * Math.floor(last / PAGE) + 1;
    const floors = Array.from({ length: PAGE }, (_, index) => first + index).filter(
      (floor) => floor <= maxPass,
    );
    // At level 4, floor 4 is passed, floor 5 is next and floor 6 is locked.
    const stateOf = (floor: number) => (floor <= level ? 'passed' : floor === level + 1 ? 'next' : 'locked');
    this.floorList.dataProvider = new ArrayCollection(
      floors.map(
        (floor): RoadStop => ({
          name: Language.getString('sword7', floor),
          state: stateOf(floor),
          beast: String(floorAt(floor)?.res ?? ''),
        }),
      ),
    );
    // A box is claimed by the tid of the floor's boss, not by the floor number. The index is the
    // place on the page, so it goes through floors first.
    const idOf = (index: number) => floorAt(floors[index])?.tid ?? 0;
    const rewards: StepRewards = {
      preview: (index) => `${FLOOR_BOX}_${idOf(index)}`,
      claim: (index) => CommonMsgProxy.getBox(FLOOR_BOX, idOf(index)),
      answer,
      label: () => '',
    };
    // The callback tells which boxes are already opened; onekeyInfo is keyed by floor number, not
    // by place on the page.
    const { steps } = rewardSteps(floors, level, (index) => !!onekeyInfo[floors[index]]);
    this.boxList.dataProvider = new ArrayCollection(steps.map((step) => ({ ...step, rewards })));
  }

  private showReward(): void {
    const info = App.campaign.swordInfo;
    // The floor of the great reward that is due; stage holds the floor of the last one taken, so
    // reaching it marks the step as claimed.
    const floor = info.getBigRewardNum();
    const [step] = rewardSteps([floor], info.level, () => info.stage >= floor).steps;
    const rewards: StepRewards = {
      preview: () => `${SWORD_MAP}_${floor}`,
      // Great rewards are claimed by floor number, unlike the boxes of single floors.
      claim: () => CommonMsgProxy.getBox(SWORD_MAP, floor),
      answer,
      label: () => '',
    };
    this.rewardBox.data = { ...step, rewards };
    this.rewardTitle.text = Language.getString('sword_reward', floor);
    this.progress.maximum = floor;
    // Capped, since the player can climb past a reward before taking it: level 12 with the reward
    // on floor 10 shows 10/10.
    this.progress.value = Math.min(info.level, floor);
    this.progressLab.text = `${Math.min(info.level, floor)}/${floor}`;
  }

  private __teamHandler(): void {
    const { level, maxPass, count, swordLeftBuyCount } = App.campaign.swordInfo;
    // The order matters: a finished tower needs no challenges, so it is told first. Lacking
    // challenges then leads to the purchase while any can be bought, and to a tip otherwise. The
    // scene is asked last, just before the popup opens.
    if (level >= maxPass) msgTip(Language.getString('sword32'));
    else if (count <= 0 && swordLeftBuyCount > 0) this.alertBuy();
    else if (count <= 0) msgTip(Language.getString('sword19'));
    else if (App.scene.isCanSwitc()) App.ui.popup(UIConst.CAMPAIGN, SwordRaidsTeamPopui);
  }

  private __addHandler(): void {
    const { level, maxPass, count, maxCount, swordLeftBuyCount } = App.campaign.swordInfo;
    // A full count is refused before the purchase is offered, the same order in which the server
    // checks.
    if (level >= maxPass) msgTip(Language.getString('sword32'));
    else if (count >= maxCount) msgTip(Language.getString('sword31'));
    else if (swordLeftBuyCount > 0) this.alertBuy();
    else msgTip(Language.getString('sword40'));
  }

  private alertBuy(): void {
    // No second dialog while a request of this view is still on its way.
    if (isWaiting(this)) return;
    const { purchases, swordLeftBuyCount } = App.campaign.swordInfo;
    const { tid, count } = purchases.cost;
    const name = TemplateManager.getGoodsTempsById(tid)?.name ?? '';
    Alert.show2({
      text: Language.getString('sword30', count, name, swordLeftBuyCount, purchases.max),
      confirmCall: () => this.__buyNum(),
    });
  }

  private __buyNum(): void {
    // The cost is read again here, because time has passed since the dialog showed it.
    const { tid, count } = App.campaign.swordInfo.purchases.cost;
    if (App.goods.getGoodsCount(tid) < count) {
      SwitchHelps.openRecharge();
      // The tip follows the sending, not the server's answer; sendOnce decides whether anything
      // was sent.
      msgTip(Language.getString('moneyType6'));
    } else if (sendOnce(this, CampaignMsgProxy.buySwordCount, GEvent.SWORD_RAIDS_INFO))
      msgTip(Language.getString('sword41'));
  }
}
