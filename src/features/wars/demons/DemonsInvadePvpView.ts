/*
 * Runs the war screen, on which a player stakes goods on red or blue and, if his place among the
 * fighters allows it, looks for a match. The facts live in the shared App.demonsInvade,
 * App.fairyland and App.rank; the view itself holds little more than the war times, the moment of
 * entry and the uid of the hero it last saw. updateShow draws odds and stakes when data arrives,
 * while updateState also runs with each heartbeat, because it depends on the clock. Taps end in
 * support and match, which check first, then send, and leave the redrawing to the events that
 * follow. initData begins the watch on the server and dispose ends it.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { inFamily } from '#core/gates/gates';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip, toChars } from '#core/globals';
import { askIfOlder } from '#core/net/askIfOlder';
import { sendOnce } from '#core/net/sendOnce';
import { askRank, keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, type Label, parseMarkup } from '#engine';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { LastRound } from '#widgets/goals/LastRound';
import { FairylandMsgProxy } from '../fairyland/FairylandMsgProxy.ts';
import { Code, isSearching, Kind, Op } from '../fairyland/rules.ts';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { DemonsInvadeRankPopUi } from './DemonsInvadeRankPopUi.ts';
import { DemonsInvadeWorshipPopUi } from './DemonsInvadeWorshipPopUi.ts';
import { DemonsIPvpRankPopUi } from './DemonsIPvpRankPopUi.ts';
import { Phase } from './phases.ts';
import { Camp, commons, HEROES_RANK, InvadeOp, stake } from './rules.ts';

/** Seconds between the last player found and the way into the match. */
const ENTRY = 3;

/** Two camps fight for the ark: whom the player backs, and his own way into the war. */
export class DemonsInvadePvpView extends BaseUI {
  declare explainLab: Label;
  declare descLab: Label;
  declare nameLab1: Label;
  declare nameLab2: Label;
  declare rewardLab1: Label;
  declare rewardLab2: Label;
  declare bonusImg1: ImageIcon;
  declare bonusImg2: ImageIcon;
  declare moneyImg1: ImageIcon;
  declare moneyImg2: ImageIcon;
  declare moneyLab1: Label;
  declare moneyLab2: Label;
  declare supprtBtn1: Button;
  declare supprtBtn2: Button;
  declare goBtn: Button;
  /** In its place while nobody can go. */
  declare prepareBtn: Button;
  declare rankBtn: Button;
  declare heroBtn: Button;
  declare timeLab: Label;
  declare beginTLab: Label;
  declare campsGroup: DisplayObject;
  /** In their place while nobody can support them. */
  declare heroesGroup: DisplayObject;
  declare lastRound: LastRound;
  private starTime = 0;
  private endTime = 0;
  private readonly supprtMax = commons().supports;
  /**
   * Without a stake the count is 0: the payouts are then 0 too, and support() skips its check of
   * the purse.
   */
  private readonly goods = Object.assign(new GoodsInfo(), stake() ?? { count: 0 });
  /**
   * True once both camps have odds above 0. updateShow sets it and support() refuses to send
   * without it.
   */
  private isSupper = false;
  /**
   * Server second at which the match begins; 0, or any second gone by, means that no entry is
   * being counted down.
   */
  private goTime = 0;
  /**
   * Uid of the hero at the time the view is made, so that followHero asks for a new podium only
   * when he changes.
   */
  private hero = App.demonsInvade.worshipObj.uid;

  constructor() {
    super('DemonsInvadePvpView');
    this.readTimes();
  }

  override initView(): void {
    this.explainLab.text = Language.getString('harry9');
    this.descLab.text = Language.getString('demonsinvade2');
    this.goBtn.label = Language.getString('crossarena16');
    this.goBtn.icon = StaticData.RED_POINT_PNG;
    this.nameLab1.textFlow = parseMarkup(Language.getString('demonsinvade_t1'));
    this.nameLab2.textFlow = parseMarkup(Language.getString('demonsinvade_t2'));
    for (const button of [this.supprtBtn1, this.supprtBtn2])
      button.label = Language.getString('crossarena22');
    const { tid, count } = this.goods;
    for (const icon of [this.bonusImg1, this.bonusImg2, this.moneyImg1, this.moneyImg2])
      if (tid) icon.source = IconManager.getSmallIcon(tid);
    for (const label of [this.moneyLab1, this.moneyLab2]) label.text = toChars(count);
  }

  override initEvent(): void {
    // The last argument picks the camp whose fighters are listed: 0 for the first, 1 for the
    // second. The 3 further down is the number of the fighters' board in DemonsInvadeRankPopUi.
    this.onTap(this.nameLab1, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsIPvpRankPopUi, null, 0));
    this.onTap(this.nameLab2, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsIPvpRankPopUi, null, 1));
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsInvadeRankPopUi, null, 3));
    this.onTap(this.heroBtn, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsInvadeWorshipPopUi));
    this.onTap(this.supprtBtn1, () => this.support(Camp.RED));
    this.onTap(this.supprtBtn2, () => this.support(Camp.BLUE));
    this.onTap(this.goBtn, this.match);
    this.onTap(this.prepareBtn, () => App.ui.openMain(UIConst.ROLE));
    this.listen(KsEvent.HEARTBEAT, this.updateState);
    // The times are kept in fields, so a view left open over the change of day has to read them
    // again.
    this.listen(KsEvent.UPDATE_HOUR24, this.readTimes);
    // What the server was told to send ends with the connection, so the request is repeated on the
    // new one.
    this.listen(KsEvent.GAME_RECONNECTION, this.watch);
    keepNew(this, () => this.askFighters());
    askRank(this, HEROES_RANK, (rank) =>
      this.lastRound.show(Language.getString('ark_heroes'), rank?.list, ({ score = 0 }) =>
        Language.getString('ark_points', score),
      ),
    );
    this.listen(GEvent.DEMONS_INVADE_UPDATE, () => {
      this.updateShow();
      this.followHero();
    });
    // Other rankings are passed over, but an event without a record redraws as well. Both updates
    // are needed: the odds follow the fighters, and the way into the match follows the player's
    // own order.
    this.listen(GEvent.RANK_UPDATE_DATA, (record?: RankListVO) => {
      if (record && record.type !== RankType.ICE_FIRE_PERSON_RANK) return;
      this.updateShow();
      this.updateState();
    });
    // If the code turns to SEARCHING_ON at second 1000, goTime becomes 1003, and updateState
    // counts 3, 2, 1 until that second is reached.
    this.listen([GEvent.FAIRYLAND_CODE_UPDATE, GEvent.FAIRYLAND_REWARD_INFO], () => {
      if (App.fairyland.code === Code.SEARCHING_ON) this.goTime = App.clock.serverSecond + ENTRY;
      this.updateState();
    });
  }

  override initData(): void {
    const { demonsInvade: war } = App;
    // Opening the view during the news marks them as seen. The event tells whoever listens, this
    // view included.
    if (war.getTypeStatus(Phase.WAR_NEWS)) {
      war.isFirst = false;
      DispatcherManager.dispatch(GEvent.DEMONS_INVADE_UPDATE);
    }
    this.watch();
    this.askFighters();
    this.updateShow();
    this.updateState();
  }

  private readTimes(): void {
    // Missing times become 0, so that updateState finds neither a start nor an end ahead and shows
    // the closing text.
    [this.starTime = 0, this.endTime = 0] = App.demonsInvade.getTypeTime(Phase.WAR);
  }

  /** The server tells how many back each camp, as long as the connection lasts. */
  private watch(): void {
    DemonsInvadeMsgProxy.sendAttentionSuper(0, 1, 1);
  }

  /** The odds follow who fights, and that changes with each siege. */
  private askFighters(): void {
    askIfOlder(this.record?.rtime, () => RankMsgProxy.sendRankList(RankType.ICE_FIRE_PERSON_RANK));
  }

  /** A war is over, and others stand on the podium. */
  private followHero(): void {
    // Runs with every update of the war, so the comparison keeps the ranking from being requested
    // again for the same hero.
    const { uid } = App.demonsInvade.worshipObj;
    if (uid === this.hero) return;
    this.hero = uid;
    RankMsgProxy.getRankList(HEROES_RANK);
  }

  private get record(): RankListVO | undefined {
    return App.rank.getData(RankType.ICE_FIRE_PERSON_RANK) ?? undefined;
  }

  /**
   * Events may arrive before the labels exist, hence the guard. Nothing is lost by it, as initData
   * draws again.
   */
  updateShow(): void {
    if (!this.initFinish) return;
    const { demonsInvade: war } = App;
    const { red, blue, myRed, myBlue, canCount, wCount, status } = war.info;
    const odds = [war.getOddsNum(Camp.RED), war.getOddsNum(Camp.BLUE)];
    this.isSupper = odds.every((one) => one > 0);
    // Rounded down once, after multiplying: a stake of 15 at odds of 1.5 with 3 own supports pays
    // 67, from 67.5. Index 0 is red, index 1 is blue.
    const payout = (index: number, own: number) => Math.trunc(this.goods.count * odds[index] * own);
    this.rewardLab1.text = Language.getString('demonsinvade15', payout(0, myRed), odds[0], red, myRed);
    this.rewardLab2.text = Language.getString('demonsinvade15', payout(1, myBlue), odds[1], blue, myBlue);
    const colour = canCount > 0 ? Color.B_S : Color.C_S;
    const text = Language.getString('demonsinvade22', colour, canCount, this.supprtMax);
    for (const { labelDisplay } of [this.supprtBtn1, this.supprtBtn2])
      if (labelDisplay) labelDisplay.textFlow = parseMarkup(text);
    // The dot needs all three: the worship phase, worships left, and a status that is set.
    showDot(this.heroBtn, war.getTypeStatus(Phase.WORSHIP) && wCount > 0 && !!status);
  }

  /** A match of this war is being looked for. */
  private get isSearching(): boolean {
    const { code, myType } = App.fairyland;
    return isSearching(code) && myType === Kind.INVASION;
  }

  /**
   * Chooses the one state that holds now. The order of the branches matters: a match about to
   * begin comes before the wait for the war, and that before the war itself.
   */
  private updateState(): void {
    const now = App.clock.serverSecond;
    const { goTime, starTime, endTime, record } = this;
    const isQuiet = ![Phase.SUPPORT, Phase.WAR].some((phase) => App.demonsInvade.getTypeStatus(phase));
    // Must come before the next line, which reads the visibility of the camps to show the heroes
    // exactly when the camps are hidden.
    this.lastRound.standInFor(isQuiet, this.campsGroup);
    showPart(this.heroesGroup, !this.campsGroup.visible);
    // Every branch sets all four parts through this, so nothing of the former state stays behind.
    // Left out, go is false and the time is blank, which puts prepareBtn in the place of goBtn.
    const show = (state: string, { go = false, left = '' } = {}) => {
      this.beginTLab.text = state;
      this.timeLab.text = left;
      showPart(this.beginTLab, !!state);
      showPart(this.timeLab, !!left);
      showPart(this.goBtn, go);
      showPart(this.prepareBtn, !go);
    };
    if (now < goTime) show(Language.getString('demonsinvade30', DateUtil.format1(goTime - now)));
    else if (now < starTime) show(Language.getString('goldRat12', DateUtil.formatDateBySec4(starTime - now)));
    else if (now < endTime && !App.demonsInvade.status) {
      // Three cases: without a record there is no button to go and no reason given; a record with
      // order 0 says that the player is out; any other order lets him go. A running search
      // replaces the text and turns the button into the one that stops it.
      const left = Language.getString('goldRat13', DateUtil.format1(endTime - now));
      const isOut = !!record && !record.order;
      const searched = this.isSearching && Language.getString('fairysland7', App.fairyland.searched);
      this.goBtn.label = Language.getString(searched ? 'fairysland6' : 'crossarena16');
      showDot(this.goBtn, !searched);
      show(searched || (isOut ? Language.getString('demonsinvade21') : ''), { go: !!record?.order, left });
    } else show(Language.getString('public035'));
  }

  /**
   * Checks run from the general to the particular, and the first that fails ends the attempt:
   * family, war and odds, then the purse, then supports left and the phase.
   */
  private support(camp: number): void {
    const { demonsInvade: war, goods } = App;
    const { tid, count, name } = this.goods;
    if (
      !passes(
        inFamily,
        gate(() => !war.getTypeStatus(Phase.WAR), 'demonsinvade29'),
        gate(() => this.isSupper, 'demonsinvade26'),
      )
    )
      return;
    // A lack of goods gets more than a message: it leads on to the recharge.
    if (count && goods.getGoodsCount(tid) < count) {
      msgTip(Language.getString('mount03', name));
      SwitchHelps.openRecharge();
      return;
    }
    if (
      !passes(
        gate(() => war.info.canCount > 0, 'demonsinvade18'),
        gate(() => war.getTypeStatus(Phase.SUPPORT), 'demonsinvade25'),
      )
    )
      return;
    // The message of success hangs on the result of sendOnce, so a tap that it turns down says
    // nothing.
    const cheer = () => DemonsInvadeMsgProxy.sendDemonsILike(InvadeOp.SUPPORT, camp);
    if (sendOnce(this, cheer, GEvent.DEMONS_INVADE_UPDATE)) msgTip(Language.getString('demonsinvade16'));
  }

  /** Looks for a match, or no longer. */
  private match(): void {
    const { demonsInvade: war, fairyland, clock, scene } = App;
    // Seconds until the next attempt is allowed. With checkTime 1010 at second 1004, the tap only
    // tells the player to wait 6.
    const wait = war.checkTime - clock.serverSecond;
    // Read before myType is overwritten below. Afterwards a search for another kind of match would
    // count as one for this war, and START would become CANCEL.
    const isPending = this.isSearching;
    if (wait > 0) msgTip(Language.getString('fairysland29', wait));
    // Whoever is looking for one may stop that, though he can't go anywhere else.
    else if (!isPending && !scene.isCanSwitc(true, SceneType.FAIRYLAND)) return;
    else if (war.status) msgTip(Language.getString('public035'));
    else {
      // myType has to name this war before anything is shown, as isSearching compares it to tell
      // this search from others.
      Object.assign(fairyland, { curType: Kind.INVASION, myType: Kind.INVASION, fairylandMn: 0 });
      FairylandMsgProxy.sendFairylandMatchingInfo(isPending ? Op.CANCEL : Op.START, Kind.INVASION);
      fairyland.isGo = !fairyland.isGo;
    }
  }

  override dispose(): void {
    // Counterpart of watch(), with 2 in place of 1. It is sent before the base class cleans up,
    // and not again for a view already disposed.
    if (!this.disposed) DemonsInvadeMsgProxy.sendAttentionSuper(0, 2, 1);
    super.dispose();
  }
}
