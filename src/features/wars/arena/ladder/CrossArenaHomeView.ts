/*
 * Shows where the player stands on the ladder and starts the search for an opponent, by tap or by
 * itself. The state is held in App.arena.crossArenaVo: CROSS_ARENA_INFO redraws score, win steps,
 * next reward and countdown from it, while the heartbeat renews the countdown and, with autoState
 * on, calls startMatch. The record's matching flag links this view to CrossArenaMatchFrame:
 * startMatch raises it, the frame lowers it, and in between neither tap nor tick begins a second
 * search. autoState is kept in the record too, so it can outlast the view.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  type ToggleButton,
} from '#engine';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { Tries } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBar } from '#widgets/gifts/StepBar';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp, Ladder, Status } from '../protocol.ts';
import { CrossArenaHistoryFrame } from '../records/CrossArenaHistoryFrame.ts';
import { CrossArenaRankFrame } from '../records/CrossArenaRankFrame.ts';
import { STAGE_BOX, STAGES, stagePreview, WIN_BOX, WIN_STEPS, winSteps } from '../rules.ts';
import { CrossArenaMatchFrame } from './CrossArenaMatchFrame.ts';

const tasks = neighbour('taskBar', { autoTaskState: false });
/**
 * Indexed by stage - 1, as stages count from 1: stage 3 shows 'swords'.
 */
const RELICS = ['banner', 'shield', 'swords', 'medal', 'trophy'];
const PREVIEWED = 6;

/** The next search would end the fight that goes on. */
const isFree = gate(() => App.scene.sceneType !== SceneType.CROSS_ARENA, 'turnupboss01');

/**
 * The figures are functions, so whoever calls them gets what the record holds at that moment. A
 * missing count or buy passes for 0: with maxBuy 5 and buy 2, three more can be bought.
 */
const tries: Tries = {
  left: () => App.arena.crossArenaVo.count || 0,
  most: () => App.arena.crossArenaVo.maxCount,
  buys: () => App.arena.crossArenaVo.maxBuy,
  buyable: () => App.arena.crossArenaVo.maxBuy - (App.arena.crossArenaVo.buy || 0),
  price: () => ({ tid: StaticData.TID_JADE_ID, count: App.arena.crossArenaVo.buyPoint }),
  buy: () => ArenaMsgProxy.crossArenaRequest(CrossOp.BUY),
  events: [GEvent.CROSS_ARENA_INFO],
  gates: [gate(() => App.arena.crossArenaVo.tt === Ladder.OPEN, 'teamcopy11')],
};

/** The ladder: how high the player stands, the next opponent, and what victories bring. */
export class CrossArenaHomeView extends BaseUI {
  declare scoreTxt: Label;
  declare scoreProgBar: ProgressBar;
  declare winCountTxt: Label;
  declare winBar: StepBar;
  declare rewardLab: Label;
  declare rewardGroup: List;
  declare triesView: TriesView;
  declare timeTxt: Label;
  declare openGroup: DisplayObject;
  declare startBtn: Button;
  declare autoBtn: ToggleButton;
  declare rankBtn: Button;
  declare historyBtn: Button;
  declare descBtn: Button;
  private readonly datas = new ArrayCollection<GoodsInfo>();

  private get info() {
    return App.arena.crossArenaVo;
  }

  override initView(): void {
    this.rewardGroup.dataProvider = this.datas;
    this.triesView.show(tries, 'martialart27');
  }

  override initEvent(): void {
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.SPORTS, CrossArenaRankFrame));
    this.onTap(this.historyBtn, () => App.ui.popup(UIConst.SPORTS, CrossArenaHistoryFrame));
    this.onTap(this.descBtn, () => App.ui.popup(UIConst.SPORTS, HelpDescFrame, HelpType.CROSS_ARENA_DESC));
    this.onTap(this.startBtn, () => this.startMatch());
    // The choice goes into the shared record, from which updateTime sets the button again, also in
    // a view opened later.
    this.autoBtn.addEventListener(Events.CHANGE, () => {
      this.info.autoState = this.autoBtn.selected;
    });
    dots(this, { on: this.startBtn, rule: () => tries.left() > 0, events: [GEvent.CROSS_ARENA_INFO] });
    this.listen(GEvent.CROSS_ARENA_INFO, this.__crossArenaInfoHandler);
    this.listen(GEvent.STAGE_BOX_STATE_UPDATE, this.__stageBoxUpdateHandler);
    this.listen(KsEvent.HEARTBEAT, this.__tickHandler);
  }

  override initData(): void {
    this.__crossArenaInfoHandler();
  }

  /** Whoever goes to a fight wants the next one, too. */
  override dispose(): void {
    if (this.disposed) return;
    // matching is true during a search and while the match frame's go enters the map, so closing
    // within that span keeps autoState for the next view. Closing at another time ends the
    // automatic search.
    if (!this.info.matching) this.info.autoState = false;
    super.dispose();
  }

  private __crossArenaInfoHandler(): void {
    const { stage, cro1v1_score: score, targetScore, scoreArr } = this.info;
    setScene(this, {
      relic: RELICS[stage - 1],
      name: Language.getString(`ladder_stage_${stage}`),
      note: Language.getString('crossarena60'),
      value: score,
    });
    // The score at which this stage begins; the bar measures from here, not from 0.
    const from = scoreArr[stage - 1] ?? 0;
    this.scoreTxt.text = targetScore
      ? Language.getString('public022', score, targetScore)
      : NumberUtil.grouped(score);
    // The share of the way from this stage's start to the target: from 1000 to 1500, a score of
    // 1200 gives 100 * 200 / 500 = 40. A score below the start stays at 0, and without a target
    // the bar is full.
    this.scoreProgBar.value = targetScore ? Math.max(0, (100 * (score - from)) / (targetScore - from)) : 100;
    // Passes the one id that the handler looks for, since it returns at once for lists without it.
    this.__stageBoxUpdateHandler([WIN_STEPS]);
    this.promoteRewardUpdate();
    this.updateTime();
  }

  private __stageBoxUpdateHandler(changed: readonly (number | string)[]): void {
    // The ids may come as strings, so they are turned into numbers before the comparison.
    if (!changed.map(Number).includes(WIN_STEPS)) return;
    const { victory, winCountArr } = this.info;
    this.winCountTxt.text = `${victory}/${winCountArr.at(-1) ?? 0}`;
    // Steps without a stored state count as 0. The index starts at 0, while the preview keys start
    // at 1: index 0 previews the box whose key ends in _1.
    this.winBar.show(winSteps(victory, Number(App.player.stageBoxState[WIN_STEPS]) || 0), {
      preview: (index) => `${WIN_BOX}_${index + 1}`,
      claim: (index) => CommonMsgProxy.receiveStageBoxReward(WIN_STEPS, index),
      answer: [GEvent.STAGE_BOX_STATE_UPDATE],
      label: ({ need }) => Language.getString('crossarena12', need),
    });
  }

  private promoteRewardUpdate(): void {
    const { stage } = this.info;
    // On the top stage there is no next one, so its own reward is shown under another label.
    const next = Math.min(stage + 1, STAGES);
    this.rewardLab.text = Language.getString(stage < STAGES ? 'ladder_next' : 'ladder_top_stage');
    const goods = TemplateManager.getPreviewGInfo(STAGE_BOX, stagePreview(next));
    this.datas.replaceAll(goods.slice(0, PREVIEWED));
  }

  /** What there is to do, and until when. */
  private updateTime(): void {
    const { info } = this;
    const isOpen = info.status !== Status.OVER && info.tt !== Ladder.WAITING;
    // This has to come before the button is set from autoState below, or it would still look
    // pressed after the ladder has closed.
    if (!isOpen) info.autoState = false;
    showPart(this.openGroup, isOpen);
    this.startBtn.skinState = info.count ? undefined : 'later';
    this.autoBtn.selected = info.autoState;
    // A moment that has passed gives 0 rather than a negative time until the server sends the next
    // one.
    const left = DateUtil.formatDateBySec4(Math.max(0, info.time - App.clock.serverSecond));
    // The same remaining time is worded in three ways: for an open ladder, for a period that is
    // over, and for one that waits to open.
    const key = isOpen ? 'crossarena25' : info.status === Status.OVER ? 'ladder_next_period' : 'crossarena24';
    this.timeTxt.text = Language.getString(key, left);
  }

  private __tickHandler(): void {
    this.updateTime();
    const { autoState, matching, count } = this.info;
    // Nothing starts by itself during a search, off the stage, or while the player is still in the
    // scene of a ladder fight.
    if (!autoState || matching || !this.stage || !isFree.test() || !App.scene.isCanSwitc(false)) return;
    // Without tries left the automatic search is switched off in record and button alike; calling
    // startMatch instead would bring up its tip again with the next heartbeats.
    if (count) this.startMatch();
    else this.info.autoState = this.autoBtn.selected = false;
  }

  /** Looks for an opponent. Answers whether a search has begun. */
  startMatch(): boolean {
    const { info } = this;
    if (!passes(isFree) || !App.scene.isCanSwitc(true)) return false;
    // A running search and a lack of tries have their own tips; when both hold, the search is the
    // one named.
    if (info.matching || !info.count) {
      msgTip(Language.getString(info.matching ? 'crossarena44' : 'arena9'));
      return false;
    }
    if (info.tt !== Ladder.OPEN) return false;
    info.result = 0;
    // Raised before the frame opens, so that a further tap or heartbeat is turned down. The
    // frame's go and over callbacks lower it again; a way out that left it raised would block
    // later searches.
    info.matching = true;
    tasks.autoTaskState = false;
    new CrossArenaMatchFrame().show();
    return true;
  }
}
