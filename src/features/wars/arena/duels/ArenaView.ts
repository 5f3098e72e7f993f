/*
 * Shows the player's own place, power and challenges, and the rivals he can take on. On opening it
 * works out the maximum of challenges, asks for the arena's state and draws what arenaVo holds
 * already; ARENA_INFO then draws it again. In between, the heartbeat counts down and credits
 * challenges in arenaVo by itself. The count, the timer and the purchase share _maxCount, so it
 * has to be set before they are drawn.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, type Label, type List, parseMarkup } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { buyTry, type Tries } from '#widgets/fights/Tries';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { RIVAL_SWEPT, type Rival } from '../protocol.ts';
import { MORE_CHALLENGES, numberOf, SWEEP_VIP } from '../rules.ts';
import { ArenaPlacesFrame } from './ArenaPlacesFrame.ts';
import { ArenaPrizesFrame } from './ArenaPrizesFrame.ts';

const { ARENA_COUNT_TIME, ARENA_FIGHT_COUNT, ARENA_MAX_RANK } = StaticData;

/** Of the place, and of the words for none. */
const [PLACE_SIZE, WORD_SIZE] = [64, 34];

/** The arena of this server: whoever beats somebody takes his place. */
export class ArenaView extends BaseUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare capLab: Label;
  declare rankLab: Label;
  declare countLab: Label;
  declare vipCountLab: Label;
  declare vipdesctxt: Label;
  declare timeLab: Label;
  declare addBtn: Button;
  declare boxBtn: Button;
  declare refreshBtn: Button;
  declare rankBtn: Button;
  declare intensify: Button;
  declare rivalList: List;
  private readonly datas = new ArrayCollection<Rival>();
  /**
   * The basic number until initData adds the bonus of the player's VIP grade.
   */
  private _maxCount: number = ARENA_FIGHT_COUNT;

  override initView(): void {
    this.rivalList.dataProvider = this.datas;
  }

  override initEvent(): void {
    this.onTap(this.addBtn, () => buyTry(this, this.tries));
    this.onTap(this.boxBtn, () => App.ui.popup(UIConst.SPORTS, ArenaPrizesFrame));
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.SPORTS, ArenaPlacesFrame));
    this.onTap(this.refreshBtn, () => sendOnce(this, ArenaMsgProxy.newOpponents, GEvent.ARENA_INFO));
    this.onTap(this.intensify, () => App.ui.openMain(UIConst.ROLE));
    this.listen(GEvent.ARENA_INFO, this.__arenaInfoHandler);
    // Rows dispatch this when a tap finds no challenge left; it leads to the same purchase as
    // addBtn.
    this.listen(GEvent.ARENA_BUY, () => buyTry(this, this.tries));
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    this.listen(RIVAL_SWEPT, ({ uid }: { uid?: number }) => {
      // An answer without a uid, or with 0, means that the sweep did not go through.
      if (!uid) msgTip(Language.getString('arena_sweep_strong'));
    });
  }

  override initData(): void {
    ArenaMsgProxy.getArenaInfo();
    const { vipGrade } = App.vip.vipInfo;
    const bonus = App.vip.getPrivilegeByVipGradeAndType(vipGrade, MORE_CHALLENGES) || 0;
    this._maxCount = ARENA_FIGHT_COUNT + bonus;
    this.vipCountLab.textFlow = Language.getFlow('arena17', bonus);
    showPart(this.vipCountLab, bonus > 0);
    const maySweep = vipGrade >= SWEEP_VIP || App.supreme.checkSilverlegeOpen();
    this.vipdesctxt.text = maySweep ? '' : Language.getString('arena16');
    const { name, sex, currentHead: head, currentFrame: hfrm } = App.playerVo;
    this.headCell.showPlayer({ sex: sex || 1, head, hfrm });
    this.nameLab.text = name;
    const { qqhallSDK } = App.tavrelSDK;
    qqhallSDK.initBlueGroup(this.nameLab, qqhallSDK.blueInfo);
    this.capLab.text = Language.getString('public018', NumberUtil.grouped(App.player.playerAttrsInfo.cap));
    setScene(this, { figure: ownFigure(), scale: 0.9 });
    // Draws the state at hand without waiting for the answer to getArenaInfo. It has to follow the
    // setting of _maxCount, which the count and the timer read.
    this.__arenaInfoHandler();
  }

  override dispose(): void {
    // A second call stops here, so the guide step and the release of the name label run once.
    if (this.disposed) return;
    GuideManager.instance.execute(GuideConst.TYPE_BLOOD_AREA, GuideConst.STEP_4);
    if (this.nameLab) App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
    super.dispose();
  }

  /**
   * The numbers are functions, so each call reads the state of that moment, also after a purchase
   * has changed it. What can still be bought is the limit less what was bought: with a limit of 5
   * and 2 bought, 3.
   */
  private get tries(): Tries {
    const buys = () => numberOf(ConfigConst.ARENA_BUY_COUNT);
    return {
      left: () => App.arena.arenaVo.count || 0,
      most: () => this._maxCount,
      buys,
      buyable: () => buys() - (App.arena.arenaVo.buy || 0),
      price: () => ({ tid: StaticData.TID_JADE_ID, count: numberOf(ConfigConst.ARENA_BUY_CONSUME) }),
      buy: ArenaMsgProxy.buyChallenge,
      events: [GEvent.ARENA_INFO],
    };
  }

  private __arenaInfoHandler(): void {
    const { myRank = 0, porson = [] } = App.arena.arenaVo;
    // A rank of 0 or one beyond ARENA_MAX_RANK counts as no place, and the words for it need the
    // smaller size.
    const hasPlace = myRank > 0 && myRank <= ARENA_MAX_RANK;
    this.rankLab.size = hasPlace ? PLACE_SIZE : WORD_SIZE;
    this.rankLab.text = hasPlace ? String(myRank) : Language.getString('public042');
    this.datas.replaceAll([...porson]);
    this.updateCount();
    this.updateTime();
  }

  private updateCount(): void {
    const { count = 0 } = App.arena.arenaVo;
    const text = Language.getString(
      'teamcopy32',
      count ? Color.A_S : Color.C_S,
      `${count}/${this._maxCount}`,
    );
    this.countLab.textFlow = parseMarkup(text);
  }

  /** Seconds until the next challenge is back. */
  private get _time(): number {
    // The interval runs from arenaVo.time: with a time of 1000 and an interval of 600, 150 seconds
    // are left at second 1450. Without a time the server's second cancels itself out and the full
    // interval remains. The result goes below zero once a challenge is overdue.
    return (App.arena.arenaVo.time || App.clock.serverSecond) + ARENA_COUNT_TIME - App.clock.serverSecond;
  }

  private updateTime(): void {
    const isFull = (App.arena.arenaVo.count || 0) >= this._maxCount;
    showPart(this.timeLab, !isFull);
    if (!isFull)
      this.timeLab.textFlow = Language.getFlow('arena6', DateUtil.format1(Math.max(0, this._time)));
  }

  /** Several may have come back meanwhile: then one joins each second. */
  private __heartbeatHandler(): void {
    const { arenaVo } = App.arena;
    const { count = 0, time = 0 } = arenaVo;
    // With a time of 1000, an interval of 600 and the clock at 2300, the first beat credits one
    // and moves the time to 1600, the next credits another and moves it to 2200; then nearly 500
    // seconds remain and it stops. It stops at the maximum too, and does nothing without a time.
    if (time && count < this._maxCount && this._time <= 0) {
      // Moving the time by one interval, and not to the present second, keeps the part of the next
      // interval that has already passed.
      Object.assign(arenaVo, { count: count + 1, time: time + ARENA_COUNT_TIME });
      this.updateCount();
      // The first one can be used at once.
      if (!count) this.datas.replaceAll([...this.datas.source]);
    }
    this.updateTime();
  }
}
