/*
 * Shows the reborn's bosses, keeps the one that is due selected, and lets the player challenge it,
 * sweep it, or open its ranking and damage stages. Each server update rebuilds the list, then
 * picks the boss, then works out what to wait for. From there the heartbeat runs the countdown by
 * itself, using the type and remaining seconds left by that last update. The position of the
 * chosen boss in the filtered list also selects its prizes here and in both popups.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing, turnOf } from '#core/gates/standing';
import { POINT_CARD } from '#core/gates/ways';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDue } from '#widgets/base/dots';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { Alert } from '#widgets/dialogs/Alert';
import type { Tries } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { CampVO } from '../state/CampVO.ts';
import type { TurnupBossState } from '../state/records/TurnupBossInfo.ts';
import { isAwayToday, isGathering, isGatheringToTheEnd, untilReturn } from './hours.ts';
import { dueBoss, fightBoss, TURNUP_PAGE } from './rules.ts';
import { placePrize, TURNUP_MAP } from './scene.ts';
import { isStageDue } from './stages.ts';
import { TurnupBossRankFrame } from './TurnupBossRankFrame.ts';
import { TurnupBossStageFrame } from './TurnupBossStageFrame.ts';

/** What the page counts down to: the boss's return, or the end of a lock. */
const Wait = { RETURN: 1, LOCK: 2 } as const;
/** The server needs a moment to raise a boss. */
const GRACE = 5;
const HOUR = 3600;
/** That of the first boss. */
const QUALITY = 3;

/** The bosses of the reborn, who fall, and rise again with the hour. */
export class TurnupBossFrame extends BaseUI {
  declare itemList: List;
  declare challengeBtn: Button;
  declare celerityBtn: Button;
  declare rankBtn: Button;
  declare stageBtn: Button;
  declare revivalBoard: DisplayObject;
  declare revivalTxt: Label;
  declare hoursLab: Label;
  declare preGroup1: PreviewList;
  declare preGroup2: PreviewList;
  declare triesView: TriesView;
  private bossInfo: TurnupBossState | undefined;
  private currTemp: CampVO | undefined;
  /**
   * Says what lastTime measures; the two are set together in updateView and must stay in step.
   */
  private type: 1 | 2 = Wait.LOCK;
  private lastTime = 0;
  /**
   * Holds the bosses in the order of the list's rows, so a row's index finds its boss here.
   */
  private itemData: CampVO[] = [];

  private get info() {
    return App.campaign.turnupBossInfo;
  }

  private get tries(): Tries {
    const { info } = this;
    return {
      left: () => info.rbac,
      most: () => info.maxCount,
      buyable: () => info.maxBuyNum - info.rbec,
      buys: () => info.maxBuyNum,
      price: () => ({ tid: StaticData.TID_POINT_ID, count: info.price }),
      buy: () => CampaignMsgProxy.sendTurnupBossBuy(2),
      events: [GEvent.TURNUP_BOSS_INFO],
      full: 'turnupboss05',
      soldOut: '304',
      // What nobody can use today is gone tomorrow.
      gates: [
        gate(() => !this.isOver, 'turnupboss03'),
        gate(() => this.isAway || !isGatheringToTheEnd(DateUtil.getTodaySecond()), 'turnup_late'),
      ],
    };
  }

  /**
   * A boss without a record counts as present.
   */
  private get isAway(): boolean {
    return !!this.info.getBossInfoById(this.info.challengeBossId)?.die;
  }

  /** The boss comes back tomorrow. Holders of the point card win also while it is away. */
  private get isOver(): boolean {
    const { info, isAway } = this;
    return isAway && !App.supreme.supremeVO.isPoint && isAwayToday(DateUtil.getTodaySecond(), info);
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.challenge);
    this.onTap(this.celerityBtn, this.clearAtOnce);
    this.onTap(this.rankBtn, () => App.ui.popup(null, TurnupBossRankFrame, null, this.place));
    this.onTap(this.stageBtn, this.openStages);
    this.itemList.addEventListener(Events.CHANGE, this.__chooseHandler, this);
    this.listen(GEvent.TURNUP_BOSS_INFO, this.update);
    this.listen(KsEvent.HEARTBEAT, this.tick);
    const events = [GEvent.TURNUP_BOSS_INFO, GEvent.STAGE_BOX_STATE_UPDATE];
    // The dot on the stage button is judged again on either event, since both new damage and a
    // claim can change what is due.
    dots(this, { on: this.stageBtn, rule: isStageDue, events });
  }

  override initData(): void {
    this.triesView.show(this.tries);
    this.update();
  }

  /** When the bosses are there, or why nobody can fight them in the last minutes of an hour. */
  private hoursText(): string {
    const now = DateUtil.getTodaySecond();
    // If the bosses gather at 10:56:40, now is 39,400, which is 3,400 seconds into the hour, and
    // the text counts down the remaining 200.
    if (isGathering(now))
      return Language.getString('turnup_gathers', DateUtil.formatDateBySec5(HOUR - (now % HOUR)));
    const { startTime, endTime } = this.info;
    const [from, to] = [startTime, endTime].map((hour) => DateUtil.hourOfDay(hour * HOUR));
    return Language.getString('turnup_hours', from, to);
  }

  private update(): void {
    const { turnupBossList } = App.campaign;
    // Where nothing is sold nobody is offered the card.
    this.celerityBtn.visible = App.supreme.supremeVO.isPoint || isSold();
    // Bosses up to the normal rebirth level are listed for everybody, even when still out of
    // reach; those above it appear only once the player's rebirth suffices.
    this.itemData = turnupBossList.filter(({ templateInfo }) => {
      const { conval = 0 } = templateInfo ?? {};
      return conval <= MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL || standing.rebirth() >= conval;
    });
    // Quality climbs with the position: the first boss has 3, the third 5. A fallen boss looks
    // locked just like one that asks for a higher rebirth.
    const looks = this.itemData.map(({ tid, templateInfo }, index): GalleryLook => {
      const { name = '', res = '', conval = 0 } = templateInfo ?? {};
      const isDead = !!this.info.getBossInfoById(tid)?.die;
      return {
        name,
        beast: String(res),
        quality: QUALITY + index,
        locked: standing.rebirth() < conval || isDead,
      };
    });
    this.itemList.dataProvider = new ArrayCollection(looks);
    this.updateList();
  }

  /** Nobody chooses his boss. */
  private __chooseHandler(): void {
    const { conval = 0 } = this.itemData[this.itemList.selectedIndex]?.templateInfo ?? {};
    const due = dueBoss()?.templateInfo?.name ?? '';
    // A boss beyond the player's rebirth names what it needs; a tap on any other names the boss
    // that is due.
    msgTip(
      standing.rebirth() < conval
        ? Language.getString('turnup_needs', turnOf(conval))
        : Language.getString('turnup_due', due),
    );
    // Moves the selection back from the tapped row to the due boss.
    this.updateList();
  }

  /** The choice is always the boss that is due. */
  private updateList(): void {
    // Compares by identity, so dueBoss must hand out the same objects as the campaign's list. When
    // the due boss isn't listed the first one stands in, and an empty list leaves currTemp
    // undefined.
    this.currTemp = this.itemData.find((boss) => boss === dueBoss()) ?? this.itemData[0];
    this.itemList.selectedIndex = this.place;
    this.showBoss();
    this.updateView();
  }

  private get place(): number {
    // A boss that isn't found gives -1, which becomes 0, so the popups and prizes get a usable
    // index.
    return Math.max(0, this.itemData.indexOf(this.currTemp as CampVO));
  }

  private showBoss(): void {
    const { name, res = '', conval = 0, pre = '' } = this.currTemp?.templateInfo ?? {};
    setScene(this, {
      name,
      note: Language.getString('turnup_for'),
      value: turnOf(conval),
      beast: String(res),
    });
    this.preGroup1.goods = TemplateManager.getPreviewGInfoByKey(String(pre));
    // The second preview is the prize for first place in the damage ranking.
    this.preGroup2.goods = TemplateManager.getPreviewGInfoByKey(placePrize(this.place, 1));
  }

  // The countdown

  private updateView(): void {
    const { info } = this;
    this.bossInfo = info.getBossInfoById(info.challengeBossId);
    this.type = this.bossInfo?.die ? Wait.RETURN : Wait.LOCK;
    // A return that is 120 seconds off counts from 125, with the grace. A lock ends at a server
    // second: with rbkt at 1,000 and the clock at 970, 30 seconds remain.
    this.lastTime =
      this.type === Wait.RETURN
        ? untilReturn(DateUtil.getTodaySecond(), info) + GRACE
        : info.rbkt - App.clock.serverSecond;
    // Visibility has to be set before the tick, which leaves early while the countdown is hidden.
    this.showWait(this.lastTime > 0);
    this.tick();
  }

  private tick(): void {
    // Its last minutes end an hour for the bosses, whatever else happens.
    showDue(this.challengeBtn, RedPointUtils.checkTurnupBossRedPoint());
    this.hoursLab.text = this.hoursText();
    // The button's dot and the hours are refreshed on every heartbeat; only the countdown below
    // depends on being shown.
    if (!this.revivalTxt.visible) return;
    const key = this.type === Wait.RETURN ? 'turnupboss10' : 'turnupboss09';
    this.revivalTxt.text = Language.getString(key, DateUtil.formatDateBySec5(Math.max(0, this.lastTime)));
    if (this.lastTime <= 0) {
      this.showWait(false);
      // The end of a lock can be worked out here, so the view is rebuilt at once. A return has to
      // be reported by the server, and TURNUP_BOSS_INFO then brings the update.
      if (this.type === Wait.LOCK) this.updateList();
    }
    // Counts down after the text is set, so a wait of 3 shows 3, 2 and 1, and the tick that finds
    // 0 hides it.
    this.lastTime--;
  }

  private showWait(isWaiting: boolean): void {
    this.revivalTxt.visible = this.revivalBoard.visible = isWaiting;
    this.hoursLab.visible = !isWaiting;
  }

  // What the buttons do

  private challenge(): void {
    DispatcherManager.dispatch(GEvent.BOSS_DIE, TURNUP_PAGE);
    // Only a lock is passed on as seconds; a fallen boss is reported through its die flag instead.
    const locked = this.type === Wait.LOCK ? this.lastTime : 0;
    if (this.currTemp) fightBoss(this.currTemp, !!this.bossInfo?.die, locked);
  }

  /** Holders of the point card needn't wait for a boss that has fallen. */
  private clearAtOnce(): void {
    if (!App.supreme.supremeVO.isPoint) {
      Alert.show2({
        text: Language.getString('turnupboss16'),
        yesText: Language.getString('findback8'),
        confirmCall: () => SwitchHelps.openPrivilege(...POINT_CARD),
      });
      return;
    }
    const { currTemp, bossInfo, info } = this;
    // A sweep takes a rebirth, a try left and a player who is off the boss's map. The boss must
    // have fallen or have no record yet; a living one has to be fought.
    const may = passes(
      gate(() => standing.rebirth() > 0, 'turnupboss11'),
      gate(() => info.rbac > 0, 'arena9'),
      gate(() => !bossInfo || !!bossInfo.die, 'turnupboss15'),
      gate(() => App.scene.sceneType !== TURNUP_MAP, 'turnupboss01'),
    );
    if (!may || !currTemp) return;
    // Stored before the request goes out, because the boss's map reads it to tell whose stages to
    // show.
    App.campaign.turnupCurrTemp = currTemp;
    const send = () => CampaignMsgProxy.sendTurnupBossCelerityCombat(currTemp.templateInfo?.mapid ?? 0);
    if (sendOnce(this, send, GEvent.TURNUP_BOSS_INFO)) msgTip(Language.getString('boss5'));
  }

  private openStages(): void {
    // The hit points are the measure for the damage stages. Missing ones become 0, and the popup
    // then builds no list.
    const boss = TemplateManager.getAttriTempsById(this.currTemp?.templateInfo?.attrid ?? 0);
    App.ui.popup(null, TurnupBossStageFrame, null, Number(boss?.hp) || 0, this.place);
  }
}
