/*
 * The tower's page: it shows five storeys, the demon of the next floor with its rewards and the
 * power it asks for, and it starts the challenge. App.society.gr decides nearly everything here;
 * server messages change it and raise events, on which the page redraws. The box along the way
 * takes a second step, as its milestone is first chosen and then asked about, and the answer fills
 * in the text. A challenge leads to the floor's map or is won on the spot, and winning on the spot
 * can repeat itself through autoHandler.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { POINT_CARD } from '#core/gates/ways';
import { msgTip } from '#core/globals';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#core/time/later';
import { vipNeed } from '#core/vip/vipNeed';
import { ArrayCollection, type Button, type DisplayObject, type Label, type List } from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { showOwnPower } from '#widgets/fights/showOwnPower';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CopyTab } from '../../campaign/hub/copyTab.ts';
import type { Storey } from './DemonFloorItem.ts';
import { DemonRaidClearFrame } from './DemonRaidClearFrame.ts';
import { DemonRankFrame } from './DemonRankFrame.ts';
import {
  checkDemonRaidClearFrame,
  checkDemonTowwerAwardRedPoint,
  isFloorDue,
  powerOf,
  stage,
} from './dots.ts';
import { type Milestone, milestones, mountFloors, passedBy, stageFloors, winFrom } from './milestones.ts';
import { BOX, SUPERIOR, TowerOp } from './rules.ts';
import { SocietyMsgProxy } from './SocietyMsgProxy.ts';

/** Storeys in sight, of which so many lie behind the player. */
const SHOWN = 5;
/**
 * With one storey behind, the next floor stands second from the bottom, as long as enough floors
 * lie above it.
 */
const BEHIND = 1;
/** Milliseconds after which it looks again whether the server has answered. */
const PATIENCE = 200;
/** Of the rewards, beside the ways to more power and without them. */
const ROOM = [250, 428] as const;
const { TYPE_DEMON_TOWER, STEP_3, STEP_5 } = GuideConst;

/** The tower that holds the demons down, floor by floor. */
export class DemonSupTowerFrame extends BaseUI {
  declare floorList: List;
  declare powerTitle: Label;
  declare powerLab: Label;
  declare ownLab: Label;
  declare levelTxt: Label;
  declare milepostLabel: Label;
  declare milepostBtn: Button;
  declare rankBtn: Button;
  declare raidBtn: Button;
  declare vipBtn: Button;
  declare intensify: Button;
  declare camBtn: Button;
  declare weakGroup: DisplayObject;
  declare privilegeLab: Label;
  declare rewardGroup: DisplayObject;
  declare previewList: PreviewList;
  declare challengeBtn: Button;
  declare doneLab: DisplayObject;
  /** The power that the next floor asks for. */
  private recommond = 0;
  /**
   * The milestone last asked about. It keeps the same question from being sent at each update, and
   * the answer takes its floor from here.
   */
  private levelInfoArray: Milestone | undefined;
  /** The milestone on show, and 1 while its box can be claimed, else −1. */
  private rewardCount = -1;
  private currentPhase = -1;
  /**
   * Calls off the pending retry of a challenge; does nothing until there has been one.
   */
  private stopWaiting = () => {};

  private get nextLevelInfo() {
    return App.society;
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.__challengeHandler);
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.CAMPAIGN, DemonRankFrame));
    this.onTap(this.raidBtn, () => App.ui.popup(UIConst.CAMPAIGN, DemonRaidClearFrame));
    this.onTap(this.milepostBtn, this.__milepostHandler);
    this.onTap(this.vipBtn, () => SwitchHelps.openVipView());
    this.onTap(this.intensify, () => App.ui.openMain(UIConst.STORE));
    this.onTap(this.camBtn, () => SwitchHelps.openCampaign(CopyTab.MATERIAL));
    this.onTap(this.privilegeLab, () => SwitchHelps.openPrivilege(...POINT_CARD));
    this.listen([GEvent.SOCIETY_BOSS_INFO, GEvent.SWITCH_CHANGE, GEvent.FAIRY_UPDATE], this.updateView);
    this.listen(GEvent.TOTAL_FIGHT_CHANGE, this.showPower);
    this.listen(GEvent.STAGE_BOX_STATE_UPDATE, this.refreshStageBoxStates);
    this.listen(GEvent.DEMON_REWARD_INFO, this.__rewardInfoUpdateHandler);
    const events = [GEvent.SOCIETY_BOSS_INFO, GEvent.STAGE_BOX_STATE_UPDATE];
    // The dot of the challenge also follows the player's power, hence its additional event.
    dots(
      this,
      { on: this.milepostBtn, rule: checkDemonTowwerAwardRedPoint, events },
      { on: this.raidBtn, rule: checkDemonRaidClearFrame, events },
      { on: this.challengeBtn, rule: isFloorDue, events: [...events, GEvent.TOTAL_FIGHT_CHANGE] },
    );
  }

  override initData(): void {
    this.updateView();
    App.guide.execute(TYPE_DEMON_TOWER, STEP_5, this.challengeBtn);
  }

  /**
   * Redraws the whole page from App.society. recommond has to be set before showPower runs at the
   * end, since label, weakness and the quick win are measured against it.
   */
  private updateView(): void {
    const { gr, nextTemInfo: next } = this.nextLevelInfo;
    this.recommond = next ? powerOf(next) : 0;
    const bosses = TemplateManager.getDemonTowerList();
    // Index of the lowest storey in sight. With 100 floors, gr 10 gives 9, so floors 10 to 14
    // show; gr 99 is held at 95, which shows 96 to 100. At gr 0 the lower bound keeps it from
    // falling to −1.
    const first = Math.max(0, Math.min(gr - BEHIND, bosses.length - SHOWN));
    const special = [...mountFloors(), ...stageFloors()];
    const storeys = bosses.slice(first, first + SHOWN).map(({ res = '' }, index): Storey => {
      const floor = first + index + 1;
      const state = floor <= gr ? 'passed' : floor === gr + 1 ? 'next' : 'locked';
      return { floor, state, great: special.includes(floor), beast: String(res) };
    });
    // The list runs from top to bottom, so the highest floor has to come first.
    this.floorList.dataProvider = new ArrayCollection(storeys.reverse());
    // When no floor is left, the last demon stays in the scene, with gr as its number.
    setScene(this, {
      name: next?.name ?? Language.getString('demon_title'),
      note: Language.getString(next ? 'demon_holds' : 'demon_cleared'),
      value: next ? gr + 1 : gr,
      beast: String((next ?? bosses.at(-1))?.res ?? ''),
    });
    this.previewList.goods = goodsList(next?.reward);
    showPart(this.rewardGroup, !!next);
    showPart(this.challengeBtn, !!next);
    showPart(this.doneLab, !next);
    // Where WxGameUtil hides sales on iOS, neither the privilege nor the vip button is offered.
    const isSold = !WxGameUtil.isHideInIOS();
    showPart(this.privilegeLab, !!next && !App.supreme.checkPrivilegeOpen() && isSold);
    const { grade, purchase } = vipNeed() ?? {};
    showPart(this.vipBtn, !!next && !!grade && !!purchase && isSold);
    this.vipBtn.label = Language.getString('demon_vip', grade ?? 0);
    this.showPower();
    this.refreshStageBoxStates();
  }

  /**
   * Also runs by itself when only the player's power has changed. After the last floor it shows
   * the player's own power instead of a demanded one.
   */
  private showPower(): void {
    const isDone = !this.nextLevelInfo.nextTemInfo;
    this.powerTitle.text = Language.getString(isDone ? 'power_held' : 'tower_power');
    this.powerLab.text = NumberUtil.grouped(isDone ? standing.power() : this.recommond);
    showOwnPower(this.ownLab, this.recommond);
    showPart(this.ownLab, !isDone);
    // After the last floor recommond is 0, so nobody counts as weak and the rewards get the wide
    // room.
    const isWeak = standing.power() < this.recommond;
    showPart(this.weakGroup, isWeak);
    this.previewList.width = ROOM[isWeak ? 0 : 1];
    this.challengeBtn.label = this.isQuick
      ? Language.getString('demonsuptower25')
      : Language.getString('tower_challenge', this.nextLevelInfo.gr + 1);
  }

  // The boxes along the way

  private refreshStageBoxStates(): void {
    const { isDue, next } = stage();
    this.currentPhase = isDue ? 1 : -1;
    this.rewardCount = next;
    // next counts the boxes from 0. With 8 stage floors, 7 is the last box, and 8 means that all
    // have been claimed.
    const isLeft = next < stageFloors().length;
    this.milepostBtn.label = Language.getString(isLeft ? '107' : 'activity_claimed');
    this.milepostBtn.enabled = isLeft;
    this.refreshMilepostLabel();
  }

  private refreshMilepostLabel(): void {
    // The last one stays on show once its box is taken.
    const entry = milestones()[Math.min(this.rewardCount, stageFloors().length - 1)];
    // This runs at each update of the page, so an unchanged milestone must not be asked about
    // again.
    if (!entry || entry[0] === this.levelInfoArray?.[0]) return;
    // Set before the request, because the handler of the answer reads it from here.
    this.levelInfoArray = entry;
    SocietyMsgProxy.sendSocietyData(TowerOp.PASSED, entry[0]);
  }

  /**
   * The message brings just a number, so floor and wording come from the milestone kept in
   * levelInfoArray. Messages without a number are ignored, as are those that come before a
   * milestone is chosen.
   */
  private __rewardInfoUpdateHandler({ c }: { c?: number }): void {
    const { levelInfoArray: entry } = this;
    if (typeof c !== 'number' || !entry) return;
    this.milepostLabel.text = Language.getString('demonsuptower17', entry[1], passedBy(entry, c));
    this.levelTxt.text = Language.getString('demonsuptower20', entry[0]);
  }

  /** Shows what the next box holds; one that is due can be claimed there. */
  private __milepostHandler(): void {
    const floors = stageFloors();
    const index = this.rewardCount;
    // A box that is due counts as exactly reached; any other stays at least one floor short. For a
    // box at floor 20, gr 12 gives 12, while gr 25 with the box not due gives 19.
    const reached =
      this.currentPhase === 1 ? floors[index] : Math.min(this.nextLevelInfo.gr, floors[index] - 1);
    new BoxFrame('BoxFrame').show(BOX, reached, floors[index], index + 1);
  }

  // The climb

  /** The player is so far above the next floor that nobody needs to see the fight. */
  private get isQuick(): boolean {
    // Power alone isn't enough: the player must also have cleared the floors that winFrom() asks
    // for.
    return standing.power() >= SUPERIOR * this.recommond && this.nextLevelInfo.gr >= winFrom();
  }

  /**
   * Serves both the tap on the button and the automatic climb, and looks at the state anew each
   * time it runs.
   */
  private __challengeHandler(): void {
    // A tap during the wait replaces the pending retry; otherwise both would go on to start a
    // challenge.
    this.stopWaiting();
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same floor.
    if (isWaiting(this)) {
      this.stopWaiting = later(this, PATIENCE, () => this.__challengeHandler());
      return;
    }
    const { nextTemInfo: next } = this.nextLevelInfo;
    if (!App.scene.isCanSwitc()) {
      msgTip(Language.getString('35'));
      return;
    }
    App.taskBar.restWhileOpen();
    // The order of these cases matters. A quick win comes before the check of isAuto, so the
    // automatic climb goes on while floors are easy. At the first floor that needs a real fight it
    // merely switches itself off, and the player has to tap again to enter the map.
    if (!next) App.campaign.isAuto = false;
    else if (this.isQuick) this.winAtOnce(next);
    else if (App.campaign.isAuto) App.campaign.isAuto = false;
    else if (next.mapid) {
      App.ui.close(UIConst.CAMPAIGN, false);
      App.scene.enter(next.mapid);
      SocietyMsgProxy.sendSocietyData(TowerOp.FIGHT);
    }
  }

  /**
   * Plays the fight as an animation over the page instead of entering the map. rccBoss reports the
   * victory, and autoHandler goes on to the next floor if the climb is automatic.
   */
  private winAtOnce({
    name,
    attrid = 0,
    reward = '',
    res = '',
  }: NonNullable<typeof App.society.nextTemInfo>): void {
    // From here on the climb repeats itself. It ends at a floor that must be fought for, at the
    // top of the tower, or when the page is disposed.
    if (App.supreme.checkPrivilegeOpen()) App.campaign.isAuto = true;
    // Missing attributes or a life that is no number count as 0.
    const life = Number(TemplateManager.getAttriTempsById(attrid)?.hp) || 0;
    FightAnimationFrame.show(
      name,
      this.recommond,
      life,
      reward,
      this.rccBoss,
      this,
      this.autoHandler,
      String(res),
    );
  }

  /**
   * Until SOCIETY_BOSS_INFO arrives the page counts as waiting, which is what makes
   * __challengeHandler hold back the next floor.
   */
  private rccBoss(): void {
    sendOnce(this, () => SocietyMsgProxy.sendSocietyData(TowerOp.WIN), GEvent.SOCIETY_BOSS_INFO);
  }

  /** Holders of the card climb on by themselves, until a floor wants to be fought for. */
  private autoHandler(): void {
    // The page may have been closed while the animation ran.
    if (App.campaign.isAuto && !this.destory) this.__challengeHandler();
  }

  override dispose(): void {
    // A second call must not run the guide's step again.
    if (this.destory) return;
    // isAuto lives in App.campaign and would outlast the page.
    App.campaign.isAuto = false;
    super.dispose();
    App.guide.execute(TYPE_DEMON_TOWER, STEP_3);
  }
}
