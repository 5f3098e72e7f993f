/*
 * Shows the garden's page and stands between the board and the server. The board asks through its
 * host for swaps and purchases; the answers come back as events, one with the new state and one
 * with the steps to play. From sending a swap until its steps arrive, a flag keeps the state from
 * rebuilding the board too early. After the steps the page draws itself again and lets the finds
 * fly to the bag.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { closeWhenOver } from '#activities/closeWhenOver';
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { gate, passes } from '#core/gates/passes';
import { sumGoods } from '#core/goods/sumGoods';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, motion } from '#engine';
import { GoodsFlight } from '#hud/claims/GoodsFlight';
import { MainToolBar } from '#hud/main/MainToolBar';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { tellWon } from '#widgets/prizes/tellWon';
import { secretGarden, stagesOf } from './activities.ts';
import { EliminateDropFrame } from './EliminateDropFrame.ts';
import type { EliminateGridView } from './EliminateGridView.ts';
import type { EliminateMove } from './EliminateMsgProxy.ts';
import { EliminateRankFrame } from './EliminateRankFrame.ts';
import { EliminateStageFrame } from './EliminateStageFrame.ts';

/** Milliseconds between two finds that fly. */
const PAUSE = 90;

/** The secret garden: what lies side by side wants to be together. */
export class EliminateFrame extends ActivityPage {
  declare grid: EliminateGridView;
  declare movesLab: Label;
  /** Over the board, while there are moves left. */
  declare redPointImg: DisplayObject;
  declare buyBtn: Button;
  declare stageBtn: Button;
  declare rankBtn: Button;
  declare dropBtn: Button;
  protected override readonly time = PageTime.SALE;
  /** A swap is with the server. */
  private isWaiting = false;

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, secretGarden);
    const { grid, buyBtn, stageBtn, rankBtn, dropBtn } = this;
    grid.host = {
      mayPlay: () => passes(gate(() => !!this.record?.isProcessing, 's4')),
      swap: (one, other) => {
        // Asked again here, because the event may have ended while the two gems were changing
        // places. The swap is then undone without troubling the server.
        if (!grid.host?.mayPlay()) {
          grid.takeBack();
          return;
        }
        // The new state arrives before the move that led to it. With this set, showState leaves
        // the board alone, so that the steps can still be played on the old gems.
        this.isWaiting = true;
        CommonMsgProxy.eliminateSwap(one, other);
      },
      buy: () => CommonMsgProxy.eliminateBuy(),
      // What the server has told meanwhile may have been another board.
      idle: () => this.showState(),
    };
    this.listen(GEvent.ELIMINATE_INFO, this.showState);
    this.listen(GEvent.ELIMINATE_MOVE, this.play);
    // Nobody knows whether the last swap has arrived: the board that the server tells of is the true one.
    this.listen(KsEvent.GAME_RECONNECTION, () => {
      // Without this the page would wait for an answer that may never come, and showState would
      // not rebuild the board again.
      this.isWaiting = false;
      grid.build();
    });
    buyBtn.addEventListener(Events.TOUCH_TAP, () => grid.checkCanAddCount());
    stageBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, EliminateStageFrame));
    rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, EliminateRankFrame));
    dropBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, EliminateDropFrame));
  }

  override initData(): void {
    // Takes the first running garden, or null when none runs.
    this.funnyData = App.funny.running(secretGarden)[0] ?? null;
    this.grid.build();
  }

  protected override draw(): void {
    this.showState();
  }

  private showState(): void {
    const { eliminateInfo: info } = App.common;
    const { grid, isWaiting, movesLab, stageBtn } = this;
    setScene(this, { note: Language.getString('crossarena60'), value: info.score ?? 0 });
    movesLab.text = Language.getString('garden_moves', info.moves ?? 0);
    showPart(this.buyBtn, !!this.record?.isProcessing);
    showDot(stageBtn, stagesOf(info).claimable.length > 0);
    showDot(this.redPointImg, !!this.record?.isProcessing && (info.moves ?? 0) > 0);
    // Rebuilds only when no answer is due, nothing moves and the board differs from the state. A
    // build ends in idle, which leads back here; by then the gems match, so it does not start
    // over.
    if (!isWaiting && !grid.isBusy && !grid.isTrue) grid.build();
  }

  private play(move: EliminateMove): void {
    const { steps } = move;
    this.isWaiting = false;
    const { grid } = this;
    // The swap removed nothing. The board still holds the pair and changes it back.
    if (!steps.length) {
      grid.takeBack();
      return;
    }
    // The board is free again when this callback runs, so the numbers are drawn from the final
    // state and the finds come last.
    grid.playSteps(steps, () => {
      this.showState();
      this.collect(move);
    });
  }

  /** What was found flies to the bag, from where the gems were. The board can be played meanwhile. */
  private collect({ steps: [{ cells }], goods }: EliminateMove): void {
    // Needs at least one step, which play has made sure of. Amounts are added up first, so that
    // goods found several times make one flight.
    const found = sumGoods(goods.map(({ tid, count }) => goodsOf(tid, count)));
    tellWon(found);
    const { bagBtn } = MainToolBar.instance;
    // The prizes have been told already. Without a bag button on the stage, or with motion
    // switched off, only the flights are left out.
    if (!bagBtn?.stage || !motion.isWanted) return;
    for (const [index, { icon }] of found.entries()) {
      const flight = App.layer.stageTopLayer.addChild(new GoodsFlight());
      // The target is a function, worked out when it is called, while the start is fixed now.
      const to = () => bagBtn.localToGlobal(bagBtn.width / 2, bagBtn.height / 2);
      // Starts are dealt out over the cells of the first removal: with three cells, the fourth
      // find starts from the first cell again. The place follows from the cell's number, so it
      // does not matter that the gem is gone.
      const from = this.grid.middleOf(cells[index % cells.length]);
      // The first find leaves at once, the third after 180 ms.
      flight.start(IconManager.getGoodsIconURL(icon), from, to, index * PAUSE, () => {});
    }
  }
}
