/*
 * Shows the finals by group and round, with the time left and a button for the player's own fight.
 * The two selections, group and round, decide which pairs are listed, and a change of either
 * rebuilds only the pairs. News from the server rebuilds the rounds first, since the pairs depend
 * on the round selected there. The heartbeat refreshes the time and the fight button, because the
 * chance to fight can run out without any news.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Label,
  type List,
  type Scroller,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { enterRing } from '../ladder/CrossArenaMatchFrame.ts';
import { CrossArenaRecordFrame } from '../records/CrossArenaRecordFrame.ts';
import { LAST_CALL, ROUNDS } from '../rules.ts';
import { CrossArenaFinalsReward } from './CrossArenaFinalsReward.ts';
import { type FinalsPair, fightsOf } from './pairs.ts';

/** What the main button takes of the list's room. */
const ACTION = 70;

/** The finals: three groups, round by round, and the player's own fight if he is among them. */
export class CrossArenaFinalsView extends BaseUI {
  declare groupBtn_1: ToggleButton;
  declare groupBtn_2: ToggleButton;
  declare groupBtn_3: ToggleButton;
  declare roundList: List;
  declare pairScroller: Scroller;
  declare pairList: List;
  declare timeTxt: Label;
  declare recordBtn: Button;
  declare rewardBtn: Button;
  declare fightBtn: Button;
  private readonly groups = new ToggleButtonGroup();
  private readonly rounds = new ArrayCollection<Choice>();
  private readonly pairs = new ArrayCollection<FinalsPair>();

  override initView(): void {
    this.roundList.dataProvider = this.rounds;
    this.pairList.dataProvider = this.pairs;
    for (const button of [this.groupBtn_1, this.groupBtn_2, this.groupBtn_3])
      this.groups.addToggleButton(button);
  }

  override initEvent(): void {
    this.onTap(this.recordBtn, () => App.ui.popup(UIConst.SPORTS, CrossArenaRecordFrame, this.group));
    this.onTap(this.rewardBtn, () => App.ui.popup(UIConst.SPORTS, CrossArenaFinalsReward));
    // Asked again at the tap, as the time may have run out since the button was last drawn.
    this.onTap(this.fightBtn, () => this.canFight && enterRing());
    this.groups.addEventListener(Events.CHANGE, this.updatePairs, this);
    this.roundList.addEventListener(Events.CHANGE, this.updatePairs, this);
    this.listen(GEvent.CROSS_ARENA_INFO, this.__infoHandler);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  /** Begins with the player's own group. */
  override initData(): void {
    const { group } = App.arena.crossArenaVo;
    const own = App.arena.crossArenaVo.getSelfGroup();
    // indexOf compares by identity, so the own group has to be the very object in the list. A
    // player outside the finals begins with the first group.
    this.groups.selectedIndex = own ? group.indexOf(own) : 0;
    this.__infoHandler();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.groups.dispose();
    super.dispose();
  }

  /** From 1 on. */
  private get group(): number {
    return this.groups.selectedIndex + 1;
  }

  private get round(): number {
    // Before the first round it is 1, and it never goes beyond ROUNDS, even if the server counts
    // on.
    return Math.min(App.arena.crossArenaVo.round || 1, ROUNDS);
  }

  /** The round has begun, there is time left for a fight, and the player has still to fight in it. */
  private get canFight(): boolean {
    const info = App.arena.crossArenaVo;
    const own = info.getSelfGroup()?.o[info.getSelfInfo()];
    // The fight closes LAST_CALL before the end: with a time of 1000 and a LAST_CALL of 30, it is
    // offered until second 970.
    const isOn = !!info.isOn && !App.clock.hasCome(info.time - LAST_CALL);
    return isOn && !!own && !own.lost && !own.won && own.r === this.round;
  }

  private __infoHandler(): void {
    // The old length is the round shown last, so this has to be read before the list is replaced.
    // At first it is 0, which selects the current round on opening.
    const isNew = this.rounds.length !== this.round;
    this.rounds.replaceAll(
      Array.from({ length: this.round }, (_, index) => ({
        text: Language.getString('ladder_round', index + 1),
      })),
    );
    // Only a new round moves the selection, so other news doesn't pull the player away from an
    // earlier round that he is looking at.
    if (isNew) this.roundList.selectedIndex = this.round - 1;
    setScene(this, { name: Language.getString('ladder_round', this.round) });
    this.updatePairs();
    this.updateTime();
  }

  private updatePairs(): void {
    const { group: groups, support } = App.arena.crossArenaVo;
    const shown = groups[this.group - 1];
    // The index is -1 when nothing is selected, which gives round 1; index 2 gives round 3.
    const round = Math.max(0, this.roundList.selectedIndex) + 1;
    this.pairs.replaceAll(shown ? fightsOf(shown, this.group, round, support) : []);
  }

  private updateTime(): void {
    const { time, isOn } = App.arena.crossArenaVo;
    const left = DateUtil.formatDateBySec4(Math.max(0, time - App.clock.serverSecond));
    this.timeTxt.text = Language.getString(isOn ? 'crossarena25' : 'ladder_begins', left);
    const { canFight } = this;
    showPart(this.fightBtn, canFight);
    // The list gives up room at the bottom only while the button is there.
    this.pairScroller.bottom = canFight ? ACTION : 0;
  }
}
