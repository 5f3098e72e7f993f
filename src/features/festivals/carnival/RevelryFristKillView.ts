/*
 * Lets the player pick a boss, see what its first defeat brings and who managed it, and then claim
 * the reward or go and fight. The selection in the list is the state that all else hangs on:
 * `boss`, `goal` and `remaining` are worked out from it at each read. A new choice runs
 * __refreshView, which ends in __updateBtnState; campaign news and heartbeats run just the latter.
 * One button serves for both claiming and fighting, and its handler decides by the boss's state.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { enterMap } from '#scene/enterMap';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { isReached, untilBack } from '../../bosses/shura/dues.ts';
import { SHURA_MAP } from '../../bosses/shura/rules.ts';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { datesOf } from './calendar.ts';
import { claimGoal } from './claims.ts';
import { leftText } from './collections.ts';
import { conditionOf } from './conditionOf.ts';
import { isBossDue, isBossPaid } from './dots.ts';
import { FRAME, goalsOf, goodsOf, Kind, State } from './goals.ts';

/** The way back from the fight. */
const BACK = [FRAME, 0] as const;

/** The bosses whose first defeat brings something, and who was there before. */
export class RevelryFristKillView extends BaseUI {
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare timeLab: Label;
  declare gradeLab: Label;
  declare fristLab: Label;
  declare awardLab: Label;
  declare awardGroup: List;
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  private bossDatas: CampVO[] = [];
  /** Bosses of which the player has heard that nothing is left. */
  private readonly usedUp = new Set<number>();

  override initView(): void {
    new ArrowList({
      scroller: this.itemScroller,
      back: this.leftBtn,
      on: this.rightBtn,
    });
    this.timeLab.text = datesOf();
    // Goals whose boss is not found are dropped. The list shows this very array in this order, so
    // an index found in `bossDatas` can be used as the selected index.
    this.bossDatas = [...goalsOf(Kind.BOSS).keys()].flatMap((tid) => App.shura.getSubBossByTid(tid) ?? []);
    this.itemList.dataProvider = new ArrayCollection(this.bossDatas);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__refreshView, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getBtnClickHandler, this);
    this.listen(GEvent.FRISTKILLBOSS_UPDATE, this.__updateInfo);
    // The heartbeat keeps the button in step with time without drawing scene and goods again.
    this.listen([GEvent.CAMP_INFO_UPDATE, KsEvent.HEARTBEAT], this.__updateBtnState);
  }

  /** Whose reward waits comes before whom the player can fight by now. */
  override initData(): void {
    // If the bosses at 0 to 3 are reached and none has a reward waiting, 3 is selected; if the one
    // at 1 has, it is 1. With none reached, -1 becomes 0.
    const last = this.bossDatas.findLastIndex(isReached);
    this.itemList.selectedIndex = this.claimable < 0 ? Math.max(0, last) : this.claimable;
    this.layoutNow();
    intoSight(this.itemScroller, this.itemList);
    // Called outright, so that the page is drawn even if the selected index has not changed.
    this.__refreshView();
  }

  private get boss(): CampVO | undefined {
    return this.itemList.selectedItem as CampVO | undefined;
  }

  private get claimable(): number {
    return this.bossDatas.findIndex(({ tid }) => isBossPaid(tid));
  }

  private get goal() {
    return goalsOf(Kind.BOSS).get(this.boss?.tid ?? 0) ?? {};
  }

  /** How many rewards are left for everybody together; nothing where each player gets one. */
  private get remaining(): number | undefined {
    // A sum of 10 with 4 taken leaves 6, and more taken than the sum still gives 0. A missing sum
    // gives undefined, which the checks against 0 let through as unlimited.
    const { sum = 0 } = this.goal;
    return sum ? Math.max(0, sum - App.revelry.getbossAwardCount(this.boss?.tid ?? 0)) : undefined;
  }

  private __updateInfo(): void {
    // News of a waiting reward moves the selection there, even from a boss the player has picked;
    // otherwise the selection stays.
    const { claimable } = this;
    if (claimable >= 0) this.itemList.selectedIndex = claimable;
    this.__refreshView();
  }

  private __refreshView(): void {
    const { boss, goal } = this;
    if (!boss) return;
    const { name = '', res = '' } = boss.templateInfo ?? {};
    setScene(this, { name, note: '', value: '', beast: String(res || StaticData.BOSS_DEF_ID) });
    this.gradeLab.text = Language.getString('revelry01', conditionOf(boss) ?? '');
    this.awardGroup.dataProvider = new ArrayCollection(goodsList(goodsOf(goal)));
    this.__updateBtnState();
  }

  private __updateBtnState(): void {
    const { boss, remaining: left, getBtn } = this;
    if (!boss) return;
    const state = App.revelry.getbossState(boss.tid);
    // A player who has claimed keeps the mark of it, even when the last reward is gone.
    const isGone = left === 0 && state !== State.CLAIMED;
    // Where rewards are gone somebody was there, even if nobody says who.
    const unnamed = App.revelry.getbossAwardCount(boss.tid) > 0 ? 'revelry_beaten' : 'revelry06';
    this.fristLab.text = boss.fn ? Language.getString('revelry05', boss.fn) : Language.getString(unnamed);
    this.awardLab.text = leftText(left);
    // Gone rewards do not hide the button at once: it goes after the player has tapped it and the
    // boss is in `usedUp`.
    showPart(getBtn, state !== State.CLAIMED && !(isGone && this.usedUp.has(boss.tid)));
    showPart(this.getedImg, state === State.CLAIMED);
    getBtn.label = Language.getString(state === State.REACHED ? '104' : 'revelry3');
    showDot(getBtn, isBossDue(boss.tid));
    // The look alone changes here. A tap on a button that looks like `later` still reaches the
    // handler, where the gates decide.
    getBtn.skinState = state === State.REACHED || isReached(boss) ? undefined : 'later';
  }

  private __getBtnClickHandler(): void {
    const { boss, goal, remaining: left } = this;
    if (!boss) return;
    const state = App.revelry.getbossState(boss.tid);
    // This check precedes the claim, so a boss in the state REACHED is not claimed either once
    // nothing is left.
    if (!passes(gate(() => left !== 0, 'revelry12'))) {
      this.usedUp.add(boss.tid);
      this.__updateBtnState();
    } else if (state === State.REACHED) claimGoal(this, Kind.BOSS, goal, boss.tid);
    else this.__enterClickHandler(boss);
  }

  /**
   * The boss must be reached and back, the player must not be on SHURA_MAP already, and a tale
   * must be left. enterMap gets these conditions along with the way back to this page.
   */
  private __enterClickHandler(boss: CampVO): void {
    const gates = [
      gate(() => isReached(boss), 'shura3'),
      gate(() => untilBack(boss) < 1, '214'),
      gate(() => App.scene.sceneType !== SHURA_MAP, 'turnupboss01'),
      gate(() => App.campaign.taleNum > 0, '215'),
    ];
    enterMap(boss.templateInfo?.mapid ?? 0, { gates, back: BACK, cells: StaticData.CHECK_BAG_SIZE });
  }
}
