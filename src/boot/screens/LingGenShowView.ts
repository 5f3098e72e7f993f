/*
 * Runs the test from the wheel to the result. The owner sets hasShow and calls showActive; a tap
 * on the wheel or the pointer then puts turn on the frame clock, which adds steps to totalRation
 * until it is past maxRation. stop takes turn off the clock and starts the result, whose tween
 * calls ended at its close. isLotty stays true after the first tap, so one instance turns once.
 */
import {
  clock,
  Events,
  type Group,
  type Image,
  type Label,
  type Rectangle,
  type Scroller,
  Tween,
} from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { LinGenNoticeListView } from './LinGenNoticeListView.ts';
import { spiritShowLook } from './LingGenShowView.look.tsx';
import { framesIn, getSpeed } from './spinSpeed.ts';
import { BEST, testResult } from './spiritRoots.ts';

const RESULTS = 25;
const GROW_MS = 1000;
const REST_MS = 3000;

/** The test of a new role's spirit root: the player taps the pointer, which turns, and the result appears. */
export class LingGenShowView extends LoadingBaseUI {
  declare title: Label;
  declare contex1: Label;
  declare contex2: Label;
  declare contex3: Label;
  declare lotteryImg: Image;
  declare lotteryRoadBtn: Image;
  declare lotteryRoadIcon: Image;
  declare toptips: Label;
  declare lotteryText: Label;
  declare clickImg: Group;
  declare contex: Image;
  declare lotteryText2: Label;
  declare darkbg: Rectangle;
  declare recordScroller: Scroller;
  declare recordGroup: Group;
  declare commentLab: Label;

  /** The pointer turns, or has turned. */
  isLotty = false;
  /** The wheel may be seen. */
  hasShow = false;
  totalRation = 0;
  /** It turns no further. */
  readonly maxRation = 3593;
  frameCount = 0;
  private isTurning = false;
  private readonly noticeView = new LinGenNoticeListView();

  constructor(private readonly ended: () => void) {
    super('LingGenShowView');
    this.skinName = spiritShowLook();
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.addChild(this.noticeView);
    // Off phones the list, 100 high, takes 740 to 840 and so lies inside darkbg, which takes 720
    // to 860.
    Object.assign(this.noticeView, { horizontalCenter: 0, bottom: LoadingConst.IS_MOBILE ? 0 : 40 });
    for (const text of [this.toptips, this.lotteryText2]) {
      // The look gives both texts x 248 and no anchor; this centres them there and lets the result
      // grow about its middle.
      text.anchorX = text.width / 2;
      text.anchorY = text.height / 2;
    }
    // Moves the hint right by a quarter of its width: at 80 wide its middle goes from 248 to 268.
    this.toptips.x += this.toptips.width / 4;
  }

  override initEvent(): void {
    // The needle alone would be hard to hit.
    for (const part of [this.lotteryRoadBtn, this.lotteryImg])
      part.addEventListener(Events.TOUCH_TAP, this.__lotteryHandler, this);
  }

  /** Shows the wheel. */
  showActive(): void {
    if (!this.hasShow) return;
    this.contex.visible = false;
    this.contex.scaleX = this.contex.scaleY = 0;
    for (const part of this.introduction) part.visible = false;
    for (const part of this.wheelParts) part.visible = true;
    this.lotteryRoadBtn.touchEnabled = true;
    this.clickImg.visible = this.isLotty;
  }

  /** What others are said to have found. */
  showNameList(): void {
    this.noticeView.contents = Array.from({ length: RESULTS }, () => {
      const name = LoadingManager.instance.getNickNameBySex(Math.floor(Math.random() * 2));
      // The factor is BEST, so the grades stay below it and nobody in the list has the best one.
      return this.getItemByIndex(Math.floor(Math.random() * BEST), name);
    });
  }

  getItemByIndex(grade: number, name: string): string {
    return testResult(grade, name);
  }

  /** Sets the pointer in motion, once. */
  __lotteryHandler(): void {
    if (this.isLotty) return;
    this.isLotty = this.isTurning = true;
    this.toptips.visible = false;
    clock.onFrame(this.turn, this);
  }

  /** The pointer rests. */
  stop(): void {
    this.isTurning = false;
    clock.offFrame(this.turn, this);
    this.showToptops();
  }

  get introduction(): Label[] {
    return [this.contex1, this.contex2, this.contex3];
  }

  override dispose(): void {
    if (this.destory) return;
    clock.offFrame(this.turn, this);
    // Without this the waiting tween could still call ended after the view is gone.
    for (const part of [this.contex, this.lotteryText2]) Tween.removeTweens(part);
    super.dispose();
  }

  /** A slow device skips pictures, not time. */
  private turn(milliseconds: number): void {
    // The check of isTurning drops the frames left over after the stop; otherwise each would call
    // stop again, and ended would be called several times.
    for (let frames = framesIn(milliseconds); frames > 0 && this.isTurning; frames--) this.turnOnce();
  }

  private turnOnce(): void {
    this.frameCount++;
    // Desktop browsers draw twice for each step.
    if (!LoadingConst.IS_MOBILE && this.frameCount % 2) return;
    // Checked before the step, so the last one may carry the pointer a little past 3593. getSpeed
    // must stay above 0 until then, or the turn never ends.
    if (this.totalRation > this.maxRation) {
      this.stop();
      return;
    }
    const speed = getSpeed(this.totalRation);
    this.totalRation += speed;
    this.lotteryRoadBtn.rotation += speed;
  }

  /** The result grows, and rests for a while. */
  private showToptops(): void {
    // From here on showActive does nothing, so the wheel cannot come back over the result.
    this.hasShow = false;
    for (const part of this.wheelParts) part.visible = false;
    for (const part of [this.contex, this.lotteryText2, this.commentLab]) part.visible = true;
    const full = { scaleX: 1, scaleY: 1 };
    Tween.get(this.contex).to(full, GROW_MS);
    Tween.get(this.lotteryText2)
      .to(full, GROW_MS)
      .wait(REST_MS)
      .call(() => {
        // Reached about 4000 ms after the pointer rests: 1000 to grow and 3000 to rest.
        this.clickImg.visible = true;
        this.ended();
      });
  }

  private get wheelParts() {
    return [this.lotteryImg, this.lotteryRoadBtn, this.lotteryRoadIcon, this.lotteryText, this.toptips];
  }
}
