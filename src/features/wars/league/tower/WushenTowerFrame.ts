/*
 * Shows the tower's boss, the player's way up, whoever holds the tower and the time left, and lets
 * the player challenge, claim or buy tries. What is drawn comes from `wuShenTowerInfo`: update
 * copies its two times into fields and redraws all, while the heartbeat refreshes the times alone.
 * The state that `climb()` returns decides between challenge, claim and done, both for what is
 * visible and for what the main button does. Actions go out through message proxies, and the page
 * changes when WUSHEN_TOWER_INFO comes back.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { costText } from '#core/goods/costText';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import type { Button, DisplayObject, Label, ProgressBar } from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import type { TowerInfo } from '../protocol.ts';
import { Preview, TOWER_TAB } from '../rules.ts';
import { Climb } from '../WulinLeagueManager.ts';
import { WulinLeagueMsgProxy } from '../WulinLeagueMsgProxy.ts';
import { WushenRankingFrame } from './WushenRankingFrame.ts';
import { WushenRecordFrame } from './WushenRecordFrame.ts';

const MODELS = 3;
/**
 * A `boss_hp` of -1 marks a boss with its full life, so updateLife puts the hp from the table in
 * its place.
 */
const UNTOUCHED = -1;
const FULL = 100;
/** So often the server is asked for a challenge that should be back. */
const MOST_ASKED = 3;
/** Once the climb is over nobody claims until then, in seconds after midnight. */
const MORNING = 10 * 3600;
const NOBODY = '--';

/** The boss of the tower: whoever has come as far as it may challenge it, whoever is below claims his way up. */
export class WushenTowerFrame extends BaseUI {
  declare bossHpProg: ProgressBar;
  declare bossHpTxt: Label;
  declare lifeGroup: DisplayObject;
  declare ownStoreyTxt: Label;
  declare bossStoreyTxt: Label;
  declare climbBar: ProgressBar;
  declare previewLab: Label;
  declare dropGroup: PreviewList;
  declare getKillImg: DisplayObject;
  declare maxStoreyImg: DisplayObject;
  declare challengeBtn: Button;
  declare triesGroup: DisplayObject;
  declare addBtn: Button;
  declare dareCountTxt: Label;
  declare timeTxt: Label;
  declare restoreTxt: Label;
  declare headIcon: HeadCell;
  declare nameTxt: Label;
  declare capTxt: Label;
  declare floorTxt: Label;
  declare noNameTxt: DisplayObject;
  declare rankBtn: Button;
  declare recordBtn: Button;
  declare aboutBtn: Button;
  /**
   * End of the climb in server seconds; updateTime sets it to 0 once it has passed, which also
   * stops the tick.
   */
  private endTime = 0;
  /**
   * When the next try is due, in server seconds, or 0 if none is awaited.
   */
  private replyTime = 0;
  /**
   * Requests already sent for the present `replyTime`; another `reply_time` starts the count anew.
   */
  private asked = 0;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameTxt);
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.__challengeBossHandler);
    this.onTap(this.addBtn, this.__addClickHandler);
    this.onTap(this.headIcon, this.__headHandler);
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.LINGXIAO, WushenRankingFrame));
    this.onTap(this.recordBtn, () => App.ui.popup(UIConst.LINGXIAO, WushenRecordFrame));
    this.onTap(this.aboutBtn, () => App.ui.popup(null, HelpDescFrame, null, HelpType.LEAGUE_TOWER));
    this.listen(GEvent.WUSHEN_TOWER_INFO, this.update);
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameTxt);
  }

  override initData(): void {
    // Others climb on meanwhile.
    CommonMsgProxy.getUiData('wst_grid');
    // Draws what is known already without waiting for the answer.
    this.update();
  }

  private get info(): TowerInfo {
    return App.wulinLeague.wuShenTowerInfo;
  }

  /**
   * While the climb runs a claim is open at any hour. After it, 09:59 is 35940 seconds and too
   * early, and from 36000 on it is open again.
   */
  private get mayClaim(): boolean {
    return this.endTime > App.clock.serverSecond || DateUtil.getAmTime() >= MORNING;
  }

  /**
   * Undefined when the table has no bosses, so updateBoss and the challenge handler check it
   * first.
   */
  private get boss() {
    return TemplateManager.getWushenBossList()[0];
  }

  private update(): void {
    const { et = 0, reply_time = 0 } = this.info;
    // Must be set before updateBoss, which reads it for the dot on the button, directly and
    // through mayClaim.
    this.endTime = et;
    // Only a different time resets the count. If every answer did, an unchanged `reply_time` in
    // the past would have the server asked again on each heartbeat without end.
    if (reply_time !== this.replyTime) this.asked = 0;
    this.replyTime = reply_time;
    this.updateHolder();
    this.updateBoss();
    this.updateTime();
  }

  // The boss

  private updateBoss(): void {
    if (!this.boss) return;
    const { wulinLeague: league } = App;
    const { my_storey: own = 0, num = 0 } = this.info;
    const { state, storey } = league.climb();
    const models = StringUtil.getBySplit(TemplateManager.getConfigValue(ConfigConst.WULIN_BOSS_MODEL));
    setScene(this, {
      beast: models[own % MODELS] || StaticData.BOSS_DEF_ID,
      name: league.getBossNameByStorey(storey),
      note: Language.getString('302', storey),
    });
    const isDone = state === Climb.DONE;
    showPart(this.challengeBtn, !isDone);
    showPart(this.maxStoreyImg, isDone);
    showPart(this.getKillImg, state === Climb.CLAIM);
    this.previewLab.text = Language.getString('kunlun12', storey);
    this.dropGroup.goods = TemplateManager.getPreviewGInfo(Preview.STOREY, storey);
    this.challengeBtn.label = Language.getString(state === Climb.CLAIM ? 'evChg03' : '37');
    const isOn = this.endTime > App.clock.serverSecond;
    // The dot marks a button that would get somewhere: a claim that is open now, or a challenge
    // with a try left while the climb runs.
    showDot(this.challengeBtn, state === Climb.CLAIM ? this.mayClaim : !isDone && num > 0 && isOn);
    this.dareCountTxt.text = Language.getString('112', num, league.replyCount);
    this.updateLife(state === Climb.CHALLENGE, storey);
    const { isTowerBeaten, maxStorey: top } = league;
    showPart(this.triesGroup, !isTowerBeaten);
    this.ownStoreyTxt.text = Language.getString('league_own_storey', own);
    this.bossStoreyTxt.text = isTowerBeaten
      ? Language.getString('league_all_beaten', top)
      : Language.getString('league_boss_storey', this.info.storey ?? 1, top);
    // Share of the tower the player has climbed, in percent: storey 15 of 60 fills the bar to 25.
    this.climbBar.value = (FULL * own) / top;
  }

  private updateLife(stands: boolean, storey: number): void {
    showPart(this.lifeGroup, stands);
    // The boss's attributes lie in consecutive rows, one for each storey: with an `attrid` of
    // 1000, storey 3 reads row 1003. A missing row gives 0, which the percentage below guards
    // against.
    const full = Number(TemplateManager.getAttriTempsById(Number(this.boss.attrid) + storey)?.hp) || 0;
    const { boss_hp: left = 0 } = this.info;
    // Without a standing boss the life is 0. Otherwise 2000 left of 8000 gives 25%, and the
    // untouched mark gives 100%.
    const life = !stands ? 0 : left === UNTOUCHED ? full : left;
    const percent = full ? Math.round((FULL * life) / full) : 0;
    this.bossHpTxt.text = `${percent}%`;
    // The bar stops at 100 even if the server's hp exceeds the table's, while the text shows the
    // percentage as it is.
    this.bossHpProg.value = Math.min(FULL, percent);
  }

  private updateHolder(): void {
    const { ws_user: holder = {} } = this.info;
    // A missing holder becomes an empty object and so has no id above 0, which switches all fields
    // below to their placeholder.
    const isHeld = (holder.user_id ?? 0) > 0;
    const { name, fc = 0, score = 0, usehf: hfrm = 1 } = holder;
    showPart(this.noNameTxt, !isHeld);
    this.headIcon.showPlayer(isHeld ? { ...holder, hfrm } : undefined);
    this.nameTxt.text = Language.getString('public020', isHeld ? (name ?? '') : NOBODY);
    this.capTxt.text = Language.getString('public018', isHeld ? fc : NOBODY);
    this.floorTxt.text = Language.getString('421', isHeld ? score : NOBODY);
  }

  private __headHandler(): void {
    const { user_id: uid, name, sex } = this.info.ws_user ?? {};
    App.rank.showPlayerDetailsInfo({ uid, name, sex });
  }

  // The time

  private tick(): void {
    // With the end at 0 there is nothing to count down; the next update sets it again.
    if (this.endTime) this.updateTime();
  }

  private updateTime(): void {
    const now = App.clock.serverSecond;
    const left = this.endTime - now;
    if (left <= 0) {
      // Clearing both times stops the heartbeat's work and makes the challenge handler treat the
      // climb as over.
      this.endTime = this.replyTime = 0;
      this.timeTxt.text = Language.getString('public035');
      showPart(this.restoreTxt, false);
      return;
    }
    this.timeTxt.text = Language.getString('kunlun01', DateUtil.formatDateBySec4(left));
    // While the time lies ahead the countdown shows. Once it has passed, each heartbeat asks for
    // fresh info, at most three times, until another `reply_time` arrives; after that the label is
    // hidden.
    const wait = this.replyTime - now;
    if (wait > 0) {
      showPart(this.restoreTxt, true);
      this.restoreTxt.text = Language.getString('kunlun02', DateUtil.formatDateBySec5(wait));
    } else if (this.replyTime && this.asked < MOST_ASKED) {
      this.asked++;
      CommonMsgProxy.getUiData('wst_grid');
    } else showPart(this.restoreTxt, false);
  }

  // What the player does

  private __challengeBossHandler(): void {
    if (!this.boss) return;
    const isOver = this.endTime <= 0;
    // A claim is looked at before the end of the climb, because mayClaim can allow it after the
    // end as well, from the morning on.
    if (App.wulinLeague.climb().state === Climb.CLAIM) {
      if (this.mayClaim) WulinLeagueMsgProxy.receiveWuShenReward();
      else msgTip(Language.getString('public035'));
    } else if (isOver) msgTip(Language.getString('public035'));
    else if (App.scene.isCanSwitc()) {
      // Without this check a player with no tries would be sent to the map, where the server's
      // room refuses him with the same message.
      if ((this.info.num ?? 0) > 0)
        enterMap(Number(this.boss.mapid), { back: [UIConst.LINGXIAO, TOWER_TAB] });
      else msgTip(Language.getString('arena9'));
    }
  }

  private __addClickHandler(): void {
    // The question shows how many purchases are left today, so 2 bought of 5 offers 3. Nothing is
    // bought until the player confirms, and a player who already has all his tries is told so
    // instead.
    const { plunderCount: price, plunderMaxBuy: most, replyCount } = App.wulinLeague;
    const { today_buy_num: bought = 0, num = 0 } = this.info;
    if (price >= App.playerVo.fjade) SwitchHelps.openRecharge();
    else if (bought >= most) msgTip(Language.getString('demonsuptower12'));
    else if (num < replyCount)
      Alert.show2({
        text: Language.getString(
          '472',
          costText({ tid: StaticData.TID_JADE_ID, count: price }),
          most - bought,
          most,
        ),
        confirmCall: WulinLeagueMsgProxy.buyChallenge,
      });
    else msgTip(Language.getString('arena7'));
  }
}
