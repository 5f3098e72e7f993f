import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { ComConst } from '#core/tables/ComConst';
import { StageManager } from '#core/time/StageManager';
import { Container, Ease, motion, now, Shape } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';

const CLOUDS = 'emblem/clouds.png';
/** The colour of the thickest clouds. */
const MIST = 0xd4e5f1;
/** So much of the middle both banks cover. */
const OVERLAP = 0.35;
/** How much higher than the stage the bank at the right is. */
const SPARE = 0.3;
/** The share of the way after which the mist between the clouds grows thick. */
const MIST_RISES = 0.45;

interface Call {
  run: Callback | null | undefined;
  owner: unknown;
}

/** Covers the stage while the map changes: clouds close from both sides, and open again. */
export class MapSwitchEffect extends Container {
  /** Milliseconds until all is covered, and until all is to be seen again. */
  private readonly outTime = 500;
  private readonly overTime = 400;
  private readonly mist = this.addChild(new Shape());
  private readonly banks = [this.addChild(new ImageIcon()), this.addChild(new ImageIcon())];
  private _playing = false;
  private phase: 'out' | 'covered' | 'over' = 'covered';
  private outCall: Call | null = null;
  private overCall: Call | null = null;
  private startTime = 0;

  constructor() {
    super();
    // Made in good time they are there when they are needed. Without them mist does alone.
    for (const bank of this.banks) bank.source = ComConst.RES_URL + CLOUDS;
  }

  get playing(): boolean {
    return this._playing;
  }

  /** How much of the stage is covered, from 0 to 1. */
  get density(): number {
    return this.mist.alpha;
  }

  /** Calls back once everything is covered. Never, when it is at work already. */
  switchout(callback: Callback, owner?: unknown): void {
    if (this._playing) return;
    this.outCall = { run: callback, owner };
    this.begin('out');
    this.play();
  }

  /** Calls back once the map is to be seen again. */
  switchover(callback?: Callback | null, owner?: unknown): void {
    this.overCall = { run: callback, owner };
    this.begin('over');
  }

  play(): void {
    this._playing = true;
    StageManager.stage.addChild(this);
    App.enterFrame.registeEnterFrame2(this.__enterFrameHandler, this);
  }

  stop(): void {
    const call = this.overCall;
    this.overCall = null;
    this.leave();
    call?.run?.call(call.owner);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.outCall = this.overCall = null;
    this.leave();
    for (const bank of this.banks) bank.dispose();
    super.dispose();
  }

  private begin(phase: 'out' | 'over'): void {
    this.phase = phase;
    this.startTime = now();
    if (phase === 'out') this.close(0);
  }

  private leave(): void {
    this._playing = false;
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrameHandler, this);
    this.removeFromParent();
  }

  private __enterFrameHandler(): void {
    const time = now() - this.startTime;
    if (this.phase === 'out') this.coverStage(time / this.outTime);
    else if (this.phase === 'over') this.showStage(time / this.overTime);
    // The window may have another size by now.
    else this.close(1);
  }

  private coverStage(part: number): void {
    this.close(Math.min(1, part));
    if (part < 1) return;
    this.phase = 'covered';
    const call = this.outCall;
    this.outCall = null;
    call?.run?.call(call.owner);
  }

  private showStage(part: number): void {
    this.close(Math.max(0, 1 - part));
    if (part >= 1) this.stop();
  }

  /** Draws both banks so far into the middle. */
  private close(part: number): void {
    const { stageWidth, stageHeight } = StageManager.stage;
    const { mist, banks } = this;
    if (mist.width !== stageWidth || mist.height !== stageHeight)
      mist.clear().fillRect(0, 0, stageWidth, stageHeight, MIST);
    mist.alpha = Math.min(1, Math.max(0, (part - MIST_RISES) / (1 - MIST_RISES)) * 1.1);
    const width = stageWidth * (0.5 + OVERLAP);
    const way = Ease.sineOut(part) * width;
    for (const [side, bank] of banks.entries()) {
      bank.visible = motion.isWanted && bank.texture !== null;
      // The same picture at both sides, but not a mirror.
      Object.assign(bank, { width, height: stageHeight * (1 + side * SPARE), scaleX: side ? -1 : 1 });
      bank.y = -side * SPARE * stageHeight;
      bank.x = side ? stageWidth + width - way : way - width;
    }
  }
}
